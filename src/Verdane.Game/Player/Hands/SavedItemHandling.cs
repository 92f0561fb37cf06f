namespace Verdane.Game.Player;

/// <summary>Handles the carried items by what the save and the backpack say of them.</summary>
public static class SavedItemHandling
{
    extension(InventoryController hands)
    {
        /// <summary>Makes sure that an owned item has its instance in the inventory. One that only another build knows has none.</summary>
        public void Carry(ItemSaveData item)
        {
            if (hands.HasItemPointer(item.Pointer) || ItemPrefabsCollection.Instance.GetItemData(item.Id) is null)
                return;
            var instance = ItemPrefabsCollection.Instance.GetItemInstance(item.Id, hands.Transform);
            instance.SetupItemData(item);
            hands.AddItem(instance);
        }

        public void SwapItem(ItemSaveData itemData, bool intoDominantHand = true)
        {
            var item = hands.GetItemByPointer(itemData.Pointer);
            item?.SetupItemData(itemData);
            hands.EquipItem(item, intoDominantHand);
        }

        public void SwapItem(WeaponTypes itemType, bool intoDominantHand = true) =>
            hands.EquipItem(hands.GetCachedNotEquippedItem(itemType), intoDominantHand);

        /// <summary>Gives the better hand back its weapon, but leaves it free for the string of a bow that the other one holds.</summary>
        public void SwapItemToDefaultType()
        {
            var hasBow = hands.OffHandItem is { ShouldEquipToOtherHand: true };
            var item = hasBow ? null : PlayerSaveController.GetItemFromEquipmentSlot(hands.defaultEquipmentSlot);
            var isForOtherHand = item is not null && hands.GetItemByPointer(item.Pointer) is { ShouldEquipToOtherHand: true };
            if (item is null || isForOtherHand)
                hands.UnequipItem(true, false);
            if (item is not null)
                hands.SwapItem(item, !isForOtherHand);
        }

        /// <summary>Drops items that the backpack holds into the world, from the hand or to where the player sees them.</summary>
        public ItemBehavior? DropItem(Item itemToDrop, int amountToDrop, bool isInView = false)
        {
            var owned = BackpackController.Instance.GetAmountOfItem(itemToDrop.itemId);
            if (owned < 1)
                return null;
            if (owned == 2 && hands.IsItemEquipped(true, itemToDrop.itemId) && hands.IsItemEquipped(false, itemToDrop.itemId))
                hands.UnequipItem(true, false);

            return ItemDrops.Drop(itemToDrop, Math.Min(amountToDrop, owned), hands.playerController, isInView);
        }

        public void UpdateItemFromSave(int itemId) =>
            (hands.CachedItems.Find(item => item.ItemId == itemId && item is FirearmBehavior) as FirearmBehavior)?.ReadReserve();
    }
}
