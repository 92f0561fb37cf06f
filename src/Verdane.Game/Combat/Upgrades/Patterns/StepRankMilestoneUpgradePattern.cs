/*
 * Derives damage, price and required items from a weapon's rank and level. GetLevelMultiplier is
 * the base of both the bonus and the upgrade cost: it turns additionalMultiplier into the gain of
 * a single level, and GetRankMultiplier sums that over a rank. maxLevelByRank and
 * upgradeItemsPerRank need at least one entry before they are read, because their lookups clamp to
 * the last index.
 */
namespace Verdane.Game.Combat;

/// <summary>Levels raise the damage in equal steps, and each rank is a milestone. The levels of the last rank count double.</summary>
public sealed class StepRankMilestoneUpgradePattern : UpgradePattern
{
    [Wired] internal WeaponUpgradeRequiredItems itemsRequiredToLevelUp;
    [Wired] internal WeaponUpgradeRequiredItems itemsRequiredToUpgrade;
    internal int maxRank;

    /// <summary>One entry for each rank from 0 to <see cref="maxRank"/>.</summary>
    internal int[] maxLevelByRank = [];
    internal float priceMultiplier = 1;
    internal float ammoPriceMultiplier = 1;
    internal List<Item> possibleItemsToLevelUp = [];
    internal List<Item> upgradeItemsPerRank = [];
    internal float baseDamageMultiplier = 1;

    /// <summary>The extra damage that is spread over all ranks.</summary>
    internal float additionalMultiplier = 1;

    public override int MaxRank => maxRank;

    public override float AmmoPriceMultiplier => ammoPriceMultiplier;

    /// <summary>Screens preview the rank after the last; it counts as the last.</summary>
    public override int MaxLevelByRank(int rank) => maxLevelByRank[Math.Min(rank, maxLevelByRank.Length - 1)];

    public override int ExpForLevelByRank(int rank, int weaponRequiredLevel) => 1;

    /// <summary>
    /// Null until the rank's last level is reached, which makes GetPossibleToUtilizedItems fall
    /// back on the level-up items.
    /// </summary>
    public override List<Item>? GetRequiredItems(ItemSaveData itemSave) =>
        ShouldRankUp(itemSave) ? GetRequiredItemsForRankup(itemSave.Rank + 1) : null;

    public override List<Item> GetPossibleToUtilizedItems(ItemSaveData itemSave) => GetRequiredItems(itemSave) ?? possibleItemsToLevelUp;

    public override WeaponUpgradeRequiredItems GetRequiredItemsForUpgrade(ItemSaveData itemSave) => itemsRequiredToUpgrade;

    public override WeaponUpgradeRequiredItems GetRequiredItemsForLevelUp(ItemSaveData itemSave) => itemsRequiredToLevelUp;

    public override WeaponUpgradeData CalculateTotalUpgradeBonus(int rank, int currentLvl)
    {
        var multiplier = 1f;
        for (var completed = 0; completed < rank; completed++)
            multiplier += GetRankMultiplier(completed);

        for (var level = 0; level < currentLvl; level++)
            multiplier += GetLevelMultiplier(rank);

        return new WeaponUpgradeData(multiplier * baseDamageMultiplier, 0);
    }

    public override int UpgradeCost(Item itemData, int rank, int level)
    {
        // At the rank's last level the next step is a rank, priced like all of its levels
        // together. With 10 levels that is about ten times the price of one.
        var gain = level == MaxLevelByRank(rank) ? GetRankMultiplier(rank) : GetLevelMultiplier(rank);
        return (int)(baseDamageMultiplier * (gain * priceMultiplier * itemData.WeaponData.BaseDps));
    }

    public override float GetItemPrice(Item itemData)
    {
        // The price follows the mean of the damage without and with additionalMultiplier: for a
        // dps of 100 and an additionalMultiplier of 1 that is (100 + 200) * 0.5 = 150, times
        // priceMultiplier.
        var dps = baseDamageMultiplier * itemData.WeaponData.BaseDps;
        return MathF.Round(priceMultiplier * ((dps + dps * (additionalMultiplier + 1)) * 0.5f));
    }

    public bool ShouldRankUp(ItemSaveData itemSave) => ShouldRankUp(itemSave.Rank, itemSave.Lvl);

    public bool ShouldRankUp(int rank, int lvl) => lvl >= MaxLevelByRank(rank);

    public List<Item> GetRequiredItemsForRankup(int rank) => [upgradeItemsPerRank[Math.Min(rank, upgradeItemsPerRank.Count - 1)]];

    public float GetLevelMultiplier(int rank)
    {
        // With additionalMultiplier 1, maxRank 3 and 10 levels in the rank, a level gives 1 / (10
        // * 4 * 2) = 0.0125, or 0.025 at rank 3. The + 1 counts rank 0.
        var step = additionalMultiplier / (MaxLevelByRank(rank) * (maxRank + 1) * 2);
        return rank == maxRank ? step * 2 : step;
    }

    public float GetRankMultiplier(int rank) => GetLevelMultiplier(rank) * MaxLevelByRank(rank);
}
