namespace Verdane.Game.Items;

/// <summary>A container that the storage window can move items into and out of.</summary>
public interface IItemsSetter
{
    /// <summary>False while this peer may only look.</summary>
    bool IsEditable => true;

    /// <summary>A new list; changing it does not change the container.</summary>
    List<ItemSaveData> GetItems();

    /// <summary>-1 when the window shows no slot counter.</summary>
    int GetMaxItemSlots() => -1;

    int GetSlotsTaken() => -1;

    /// <summary>The caller has asked <see cref="GetFreeCapacity"/> first. False when there is no place for the item all the same.</summary>
    bool AddItem(ObjectAmountStruct<ItemSaveData> itemSaveData);

    /// <summary>The record is one that <see cref="GetItems"/> gave.</summary>
    void RemoveItem(ObjectAmountStruct<ItemSaveData> itemSaveData);

    /// <summary>
    /// What may still enter, when <paramref name="itemsToRemoveCount"/> entries have been chosen for the same move already.
    /// </summary>
    StorageCapacity GetFreeCapacity(int itemsThatDontTakeSpaceMaxCount, ItemSaveData itemToMove, int itemsToRemoveCount);

    /// <summary>Tells the player that nothing more fits.</summary>
    void OnStorageFull();
}
