namespace Verdane.Game.Items;

/// <summary>The item in an equipment slot. It opens the inventory.</summary>
public sealed class EquippedUsableItemViewItem : EquippedSlotViewItem
{
    [Wired] internal Image icon;

    protected override void OnEnable()
    {
        PlayerSaveController.ChangedEquipmentSlot += SetItemInEquipmentSlot;
        SetEquipmentSlotItem(Record?.Pointer ?? -1);
    }

    protected override void OnDisable() => PlayerSaveController.ChangedEquipmentSlot -= SetItemInEquipmentSlot;

    private void SetItemInEquipmentSlot(int slot, int pointer, int previousPointer)
    {
        if (slot == equipmentSlotNumber)
            SetEquipmentSlotItem(pointer);
    }

    private void SetEquipmentSlotItem(int pointer) =>
        DisplayItem(PlayerSaveController.GetItemByPointer(pointer) is { } record ? listOfItems.GetItem(record.Id) : null);

    private void DisplayItem(Item? item)
    {
        icon.Object.SetActive(item is not null);
        icon.Sprite = item?.GetIcon();
        Show(item, IsLocked);
    }
}
