/*
 * Prices the quest by the cheapest level-up among the weapons owned.
 */
namespace Verdane.Game.Quests;

/// <summary>A daily quest to raise a weapon's level.</summary>
public sealed class WeaponLevelUpDailyQuest : PurchaseDailyQuest
{
    [Wired] internal ItemsCollection weaponList;

    /// <summary>
    /// Min skips nulls and gives null if nothing else is left, so the quest is then not offered.
    /// </summary>
    protected override int? LowestCost => PlayerSaveController.GetAllUsableItems().Min(NextLevelCost);

    private int? NextLevelCost(ItemSaveData owned)
    {
        if (weaponList.GetItem(owned.Id) is not { Type: ItemType.Weapon } weapon)
            return null;

        var pattern = weapon.WeaponData.GetUpgradePatern(owned.Rarity);
        // A weapon at the highest level for its rank has no price.
        return owned.Lvl < pattern.MaxLevelByRank(owned.Rank) ? pattern.UpgradeCost(owned, weapon) : null;
    }
}
