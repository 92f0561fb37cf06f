namespace Verdane.Game.Items;

/// <summary>Puts a newly found item into the empty equipment slot that last held an item of its type.</summary>
public sealed class ItemTypeEquipmentSlotsController : Component
{
    [Wired] internal ItemTypesCollection oneSlotItemTypes;

    protected override void OnStart() => BackpackController.Instance.OnItemAdd += OnItemAdd;

    protected override void OnDestroy() => BackpackController.Current?.OnItemAdd -= OnItemAdd;

    private void OnItemAdd(Item item, int amount, RarityType rarity, RewardModifiers rewardModifiers)
    {
        if (!oneSlotItemTypes.ItemTypes.Contains(item.itemType))
            return;

        var slot = PlayerSaveController.CurrentPlayerSave.PreviousItemsInSlots
            .Find(entry => entry.data >= 0 && ItemPrefabsCollection.Instance.GetItemData(entry.data)?.itemType == item.itemType);
        var pointer = PlayerSaveController.GetItemPointer(item.itemId, rarity);

        // One more of what hangs elsewhere already is found there.
        if (slot is not null && PlayerSaveController.GetItemFromEquipmentSlot(slot.identificator) is null
            && !PlayerSaveController.IsItemInEquipmentSlot(pointer))
        {
            PlayerSaveController.SetItemToEquipmentSlot(slot.identificator, pointer);
        }
    }
}
