/*
 * Reads its item from the save by slot number and lets the subclass draw it in UpdateViewItem,
 * once on enabling and again whenever that slot changes. The tile listens only while it is
 * enabled, and the drawing on enabling makes up for changes missed in between.
 */
namespace Verdane.Game.AppearanceShops;

/// <summary>A tile that follows one equipment slot.</summary>
public abstract class EquippedSlotViewItem : EquippedViewItem
{
    [Wired] internal ItemsCollection listOfItems;
    internal int equipmentSlotNumber = -1;

    public int EquipmentSlotNumber => equipmentSlotNumber;

    public bool IsLocked => !PlayerSaveController.HasEquipmentSlot(equipmentSlotNumber);

    public Item? ShownItem => Record is { } record ? listOfItems.GetItem(record.Id) : null;

    protected ItemSaveData? Record => PlayerSaveController.GetItemFromEquipmentSlot(equipmentSlotNumber);

    protected abstract void UpdateViewItem();

    protected override void OnEnable()
    {
        PlayerSaveController.ChangedEquipmentSlot += CheckChangedEquipmentSlot;
        UpdateViewItem();
    }

    protected override void OnDisable() => PlayerSaveController.ChangedEquipmentSlot -= CheckChangedEquipmentSlot;

    private void CheckChangedEquipmentSlot(int slot, int pointer, int previousPointer)
    {
        if (slot == equipmentSlotNumber)
            UpdateViewItem();
    }
}
