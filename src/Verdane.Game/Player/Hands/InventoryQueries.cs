/*
 * Answers from three sources: the two hand properties of PlayerHands and the CachedItems list. An
 * item is matched as an instance, by its kind (item id) or by its pointer, which tells owned items
 * of one kind apart. Most lookups by number end in GetCachedItem, and a search that finds nothing
 * gives null, which EquipItem accepts.
 */
namespace Verdane.Game.Player;

/// <summary>Questions about what a player holds and carries. None of them changes anything.</summary>
public static class InventoryQueries
{
    extension(InventoryController hands)
    {
        public bool IsHoldingDroppable => hands.DominantHandItem is { } item && item.ItemData.Has(ItemAttribute.Droppable);

        // An item of type EmptyHands counts as holding nothing.
        public bool IsHoldingAnything =>
            hands.DominantHandItem is { AdditionalType: not WeaponTypes.EmptyHands } || hands.IsHoldingAnythingInOffhand;

        public bool IsHoldingAnythingInOffhand => hands.OffHandItem is { AdditionalType: not WeaponTypes.EmptyHands };

        public bool IsHoldingWeapon => IsWeapon(hands.DominantHandItem) || hands.IsHoldingWeaponOffhand;

        public bool IsHoldingWeaponOffhand => IsWeapon(hands.OffHandItem);

        public bool IsSelectedWeaponFirearm => hands.DominantHandItem is FirearmBehavior || hands.OffHandItem is FirearmBehavior;

        // Compares instances, so a second item of the same kind that is only carried does not
        // count.
        public bool IsItemEquipped(ItemBehavior item) => item == hands.DominantHandItem || item == hands.OffHandItem;

        // An item without save data gives null here, which equals no pointer.
        public bool IsItemEquipped(int pointer) =>
            hands.DominantHandItem?.ItemSaveData?.Pointer == pointer || hands.OffHandItem?.ItemSaveData?.Pointer == pointer;

        public bool IsItemEquipped(bool isDominantHand, int itemId) => hands.ItemIn(isDominantHand)?.ItemId == itemId;

        public bool IsItemPointerEquipped(int pointer) => hands.IsItemEquipped(pointer);

        public bool HasItemPointer(int pointer) => hands.GetItemByPointer(pointer) is not null;

        public bool HasItemId(int itemId) => hands.GetCachedItem(itemId, ItemIdentificationType.ID) is not null;

        public ItemBehavior? GetItemByPointer(int pointer) => hands.GetCachedItem(pointer, ItemIdentificationType.Pointer);

        // If both hands hold this kind, the dominant hand's item is returned.
        public ItemBehavior? GetEquippedItem(int itemId) =>
            hands.IsItemEquipped(true, itemId) ? hands.DominantHandItem : hands.IsItemEquipped(false, itemId) ? hands.OffHandItem : null;

        // Returns the first match in list order. With several items of one kind, an ID search
        // therefore gives the one added earliest, whether held or not.
        public ItemBehavior? GetCachedItem(int value, ItemIdentificationType valueType)
        {
            foreach (var item in hands.CachedItems)
            {
                if (item.ItemSaveData is { } saveData)
                {
                    if (CompareItemIdentification(saveData, value, valueType))
                        return item;
                }
                else if (valueType == ItemIdentificationType.Pointer)
                {
                    // Without save data an item has no pointer to compare, so it is logged and the
                    // search goes on. An ID search can still match it by its own ItemId.
                    Log.Error($"Item {item.Object.Name} in cachedItems has no saveData", item);
                }
                else if (item.ItemId == value)
                {
                    return item;
                }
            }

            return null;
        }

        /// <summary>An item of this kind that a hand has, or could have: the other hand may hold one as well.</summary>
        public ItemBehavior? GetItemFor(bool dominantHand, int itemId) => hands.IsItemEquipped(dominantHand, itemId)
            ? hands.ItemIn(dominantHand)
            : hands.CachedItems.Find(item => item.ItemId == itemId && item != hands.ItemIn(!dominantHand));

        // Looks past both hands: if the only item of this type is already held, the result is
        // null.
        public ItemBehavior? GetCachedNotEquippedItem(WeaponTypes itemType) =>
            hands.CachedItems.Find(item => item.AdditionalType == itemType && !hands.IsItemEquipped(item));
    }

    /// <summary>
    /// For save data with Id 7 and Pointer 3, the value 3 matches as a Pointer but not as an ID.
    /// </summary>
    private static bool CompareItemIdentification(ItemSaveData saveData, int value, ItemIdentificationType valueType) =>
        value == (valueType == ItemIdentificationType.ID ? saveData.Id : saveData.Pointer);

    private static bool IsWeapon(ItemBehavior? item) => item?.ItemData.itemType == ItemType.Weapon;
}
