/*
 * Fills the stats view and the rank squares for one weapon. The slot and pointer overloads both
 * look up a save entry and pass it to DisplayItemStats, which also needs the matching entry in
 * weaponList.
 */
namespace Verdane.Game.UI;

/// <summary>Shows the stats of the weapon in an equipment slot, or of any owned weapon.</summary>
public sealed class WeaponStats : Component
{
    internal EquippedWeaponViewItem? equippedView;
    [Wired] internal StatsView statsView;
    [Wired] internal ItemsCollection weaponList;
    internal UpgradeSquaresManager? rankSquares;

    public void DisplayItemInfo()
    {
        if (equippedView is not null)
            DisplayItemStats(PlayerSaveController.GetItemFromEquipmentSlot(equippedView.equipmentSlotNumber));
    }

    public void DisplayItemInfo(int itemPointer) => DisplayItemStats(PlayerSaveController.GetItemByPointer(itemPointer));

    public void DisplayItemStats(ItemSaveData? itemSaveData)
    {
        // With no save entry, or an id that weaponList lacks, the previous stats and squares stay
        // as they were.
        if (itemSaveData is null || !weaponList.GetItem(itemSaveData.Id, out var item))
            return;

        statsView.DisplayStats(itemSaveData, item);
        rankSquares?.activateSquares(itemSaveData.Rank);
    }

    protected override void OnEnable() => DisplayItemInfo();
}
