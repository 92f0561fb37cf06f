namespace Verdane.Game.Items;

/// <summary>The backpack, as one side of the storage window.</summary>
public sealed class InventoryStorageItemsController : Component, IItemsSetter
{
    public static event Action? OnStorageFullEvent;

    private static BackpackController Backpack => BackpackController.Instance;

    public List<ItemSaveData> GetItems() => [.. PlayerSaveController.GetAllUsableItems()];

    /// <summary>
    /// What the player goes armed with stays with them, while spare weapons go with the rest. Rounds for an equipped gun leave it only from
    /// under their own tab.
    /// </summary>
    public bool KeepsBack(ItemSaveData record, bool ofOneKind) =>
        PlayerSaveController.IsItemInEquipmentSlot(record.Pointer) || PlayerSaveController.IsImprovementEquipped(record.Pointer)
        || (!ofOneKind && FeedsEquippedGun(record));

    public bool AddItem(ObjectAmountStruct<ItemSaveData> itemSaveData) => Backpack.PutBack(itemSaveData.obj, itemSaveData.amount);

    public void RemoveItem(ObjectAmountStruct<ItemSaveData> itemSaveData) =>
        Backpack.RemoveItemButKeepUses(itemSaveData.obj, itemSaveData.amount);

    public StorageCapacity GetFreeCapacity(int itemsThatDontTakeSpaceMaxCount, ItemSaveData itemToMove, int itemsToRemoveCount) => new(
        StorageCapacity.Unlimited,
        Backpack.IsBackpackLimitOn ? Backpack.FreeSpace : StorageCapacity.Unlimited,
        itemsThatDontTakeSpaceMaxCount,
        StorageCapacity.Unlimited,
        BackpackController.TypesThatTakeSpace);

    public void OnStorageFull() => OnStorageFullEvent?.Invoke();

    private static bool FeedsEquippedGun(ItemSaveData record) => CatalogueItem(record) is { Type: ItemType.Ammo } rounds
        && PlayerSaveController.GetAllItemsInEquipmentSlots().Exists(held =>
            CatalogueItem(held) is { Type: ItemType.Weapon } gun && gun.AdditionalType == rounds.AdditionalType);

    private static Item? CatalogueItem(ItemSaveData record) => ItemPrefabsCollection.Instance.GetItemData(record.Id);
}
