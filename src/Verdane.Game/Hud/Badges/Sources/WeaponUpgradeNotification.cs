/*
 * Computes two badge counts for a weapon: the levels that the backpack's materials would pay for,
 * and 1 or 0 for a rank-up. CheckForNotification is the entry point and sets both nodes; a null
 * save gives zero on each. The backpack is read at each call, so the caller has to call again
 * after a change.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges the level-ups and the rank-up that the backpack's materials would pay for.</summary>
public sealed class WeaponUpgradeNotification : Component
{
    [Wired] internal NotificationNode levelUpNode;
    [Wired] internal NotificationNode upgradeNode;

    public void CheckForNotification(Item weapon, ItemSaveData? save)
    {
        SetLevelUpNode(weapon, save);
        SetUpgradeNode(save is not null && CanRankUp(weapon, save));
    }

    private static void SetNode(NotificationNode node, int count)
    {
        node.ClaimAll();
        node.SetNotification(count);
    }

    private static int AffordableLevels(Item weapon, ItemSaveData save)
    {
        var pattern = weapon.WeaponData.GetUpgradePatern(save.Rarity);
        var experience = MaterialExperience();
        var levelCost = pattern.ExpForLevelByRank(save.Rank, weapon.LevelRequirement);
        var levelsLeft = pattern.MaxLevelByRank(save.Rank) - save.Lvl;
        if (levelsLeft <= 0 || levelCost >= experience)
            return 0;

        // With a levelCost of 10, a MaxRank of 4 and 5 levels left, a level costs 30: 150
        // experience gives all 5, while 100 with 20 already in the save gives 120 / 30 = 4.
        var scaledCost = levelCost * (pattern.MaxRank - 1);
        if (experience >= scaledCost * levelsLeft)
            return levelsLeft;
        return scaledCost == 0 ? 0 : (experience + save.Exp) / scaledCost;
    }

    private static bool CanRankUp(Item weapon, ItemSaveData save)
    {
        var pattern = weapon.WeaponData.GetUpgradePatern(save.Rarity);
        // The required items are looked up only for a weapon at its rank's level cap and not yet
        // at the last rank.
        return save.Lvl >= pattern.MaxLevelByRank(save.Rank)
            && save.Rank != pattern.MaxRank
            && pattern.GetRequiredItemsForUpgrade(save).GetRequiredItemsToUpgrade(save.Rank) is { } required
            && BackpackController.Instance.HasAmountOfItems(required);
    }

    /// <summary>
    /// A material's price value serves as the experience it is worth.
    /// </summary>
    private static int MaterialExperience()
    {
        var backpack = BackpackController.Instance;
        return backpack.GetTakenSpaceInBackpack() < 1
            ? 0
            : backpack.GetOwnedItemsSinglyByType(ItemType.Material).Sum(item => item.Price.value);
    }

    private void SetLevelUpNode(Item weapon, ItemSaveData? save) => SetNode(levelUpNode, save is null ? 0 : AffordableLevels(weapon, save));

    private void SetUpgradeNode(bool set) => SetNode(upgradeNode, set ? 1 : 0);
}
