namespace Verdane.Game.Items;

/// <summary>The captions of the buttons that put an item into a slot.</summary>
public static class SlotCaptions
{
    private const string InSlotKey = "Inventory_InSlot";

    /// <summary>Names the slot that holds the item, or else says what the button does.</summary>
    public static void ShowSlotOf(this Label caption, ItemSaveData item, string keyWithoutSlot)
    {
        var slot = PlayerSaveController.GetEquipmentSlotNrOfItem(item.Pointer);
        caption.Text = slot < 0 ? LocalizationController.Text(keyWithoutSlot) : LocalizationController.Text(InSlotKey, slot + 1);
    }
}
