/*
 * Clears what the player owns through two stores. Typed items go through BackpackController, whole
 * stack by whole stack, and usable items go through PlayerSaveController, which also holds the
 * equipment slots. The two RemoveAllItems overloads therefore work on different data.
 */
namespace Verdane.Development;

/// <summary>Empties the backpack and the equipment slots, and opens more slots.</summary>
public static class DevBackpackTools
{
    public static void RemoveAllMaterialsAndShematics()
    {
        RemoveAllItems(ItemType.Material);
        RemoveAllItems(ItemType.Schematic);
        DevReport.Say("All materials and schematics are gone.");
    }

    public static void RemoveAllItems(ItemType type)
    {
        // ToArray finishes the query first, so removing items cannot disturb the loop.
        foreach (var owned in BackpackController.Instance.GetOwnedItems(type).ToArray())
            BackpackController.Instance.RemoveItem(owned, owned.itemSave.Amount);
    }

    /// <summary>Special items stay, as a character cannot do without them.</summary>
    public static void RemoveAllItems()
    {
        foreach (var item in PlayerSaveController.GetAllUsableItems().Where(item => !item.IsSpecial).ToArray())
            PlayerSaveController.RemoveUsableItem(item.Pointer);
        DevReport.Say("Dev: Removed all usable items");
    }

    public static void AddEquipmentSlot()
    {
        // With slots 0 and 1 open, the loop stops at 2 and the report says slot 3.
        var free = 0;
        while (PlayerSaveController.HasEquipmentSlot(free))
            free++;
        PlayerSaveController.UnlockEquipmentSlot(free);
        DevReport.Say($"Equipment slot {free + 1} is open.");
    }
}
