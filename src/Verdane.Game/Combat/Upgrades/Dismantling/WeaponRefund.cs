namespace Verdane.Game.Combat;

/// <summary>What undoing a weapon's upgrades gives back, or what the weapon sells for if it has none.</summary>
public sealed class WeaponRefund(ItemSaveData save, Item weapon)
{
    public const float MaterialRefundFactor = 0.61f;
    public const float GoldRefundFactor = 0.6f;

    private UpgradePattern Pattern => weapon.PatternFor(save.Rarity);

    private IEnumerable<int> CompletedRanks => Enumerable.Range(0, save.Rank);

    public static bool IsWeaponRefundable(ItemSaveData? item) => item is { Lvl: >= 1 } or { Rank: > 0 };

    public int GetTotalXPToRefund() =>
        CompletedRanks.Sum(rank => ExpPerLevel(rank) * Pattern.MaxLevelByRank(rank)) + ExpPerLevel(save.Rank) * save.Lvl + save.Exp;

    /// <summary>One entry for each unit, the dearest that fit first.</summary>
    public List<Item> CalculateRefundedMaterials(IEnumerable<Item> pool)
    {
        var candidates = ChooseAvailableItems(pool).OrderByDescending(item => item.Price.value).ToList();
        var refund = new List<Item>();
        var value = (int)(GetTotalXPToRefund() * MaterialRefundFactor);
        while (candidates.Find(item => item.Price.value < value) is { } material)
        {
            refund.Add(material);
            value -= material.Price.value;
        }

        return refund;
    }

    public IEnumerable<Item> CalculateRefundedSchematics() => CompletedRanks
        .SelectMany(rank => Pattern.GetRequiredItemsForUpgrade(save).GetRequiredItemsToUpgrade(rank) ?? [])
        .Select(entry => entry.obj);

    /// <summary>Never more than the upgrades have cost, or levelling and dismantling by turns would make gold.</summary>
    public int CalculateRefundedGold()
    {
        if (!IsWeaponRefundable(save))
            return (int)(weapon.Price.value * GoldRefundFactor);

        var ranks =
            CompletedRanks.Sum(rank => Pattern.UpgradeCost(weapon, rank, Pattern.MaxLevelByRank(rank)) * Pattern.MaxLevelByRank(rank));
        var refund = (int)MathF.Round((ranks + Pattern.UpgradeCost(save, weapon) * save.Lvl) * GoldRefundFactor);
        var spent = CompletedRanks.Sum(rank => GoldSpent(rank, Pattern.MaxLevelByRank(rank) + 1)) + GoldSpent(save.Rank, save.Lvl);
        return Math.Min(refund, spent);
    }

    private static IEnumerable<Item> ChooseAvailableItems(IEnumerable<Item> pool) => pool.Where(item => item.Price.value > 0);

    /// <summary>The step after a rank's last level is the one to the next rank.</summary>
    private int GoldSpent(int rank, int steps) => Enumerable.Range(0, steps).Sum(level => Pattern.UpgradeCost(weapon, rank, level));

    private int ExpPerLevel(int rank) => Pattern.ExpForLevelByRank(rank, weapon.LevelRequirement);
}
