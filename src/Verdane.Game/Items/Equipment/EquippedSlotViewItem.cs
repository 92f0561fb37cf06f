namespace Verdane.Game.Items;

/// <summary>A tile that shows one equipment slot.</summary>
public abstract class EquippedSlotViewItem : EquippedViewItem
{
    [Wired] internal ItemsCollection listOfItems;
    internal int equipmentSlotNumber = -1;

    public int EquipmentSlotNumber => equipmentSlotNumber;

    public bool IsLocked => !PlayerSaveController.HasEquipmentSlot(equipmentSlotNumber);

    public Item? ShownItem => Record is { } record ? listOfItems.GetItem(record.Id) : null;

    protected ItemSaveData? Record => PlayerSaveController.GetItemFromEquipmentSlot(equipmentSlotNumber);

    /// <summary>The kind of weapon that the slot is meant for, if any.</summary>
    protected virtual WeaponTypes? CategoryWhenEmpty => null;

    /// <summary>Any item can go into any slot, so what the slot holds decides which view opens.</summary>
    public override void OnClickedItem()
    {
        if (IsLocked)
            return;

        var pointer = Record?.Pointer ?? -1;
        var category = ShownItem switch
        {
            null => CategoryWhenEmpty,
            { itemType: ItemType.Weapon } weapon => weapon.additionalType,
            _ => null,
        };
        if (category is { } weapons)
            ClickCallback?.Invoke(MenuViewDescriptor.ShopWeaponsView, (int)weapons, pointer);
        else
            ClickCallback?.Invoke(MenuViewDescriptor.ShopUsableItemsView, equipmentSlotNumber, pointer);
    }
}
