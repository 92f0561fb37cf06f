using Verdane.Engine.Net;

namespace Verdane.Game.Items;

/// <summary>A container that the storage window can move items into and out of.</summary>
public interface IItemsSetter
{
    /// <summary>Its items may change under the window, as those of a chest do when its authority arrives with a newer state.</summary>
    event Action? OnItemsChanged
    {
        add { }
        remove { }
    }

    /// <summary>False while this peer may only look.</summary>
    bool IsEditable => true;

    /// <summary>What the room shares of it, if anything.</summary>
    NetId SharedId => NetId.None;

    /// <summary>The friend who took something out last, if one did.</summary>
    string? LastVisitor => null;

    /// <summary>A new list; changing it does not change the container.</summary>
    List<ItemSaveData> GetItems();

    /// <summary>-1 when the window shows no slot counter.</summary>
    int GetMaxItemSlots() => -1;

    int GetSlotsTaken() => -1;

    /// <summary>Whether it could hold such an item at all, however much room it has.</summary>
    bool CanHold(ItemSaveData record) => true;

    /// <summary>Whether an item is left where it is when everything is taken out at once.</summary>
    /// <param name="ofOneKind">Whether that is everything of one category.</param>
    bool KeepsBack(ItemSaveData record, bool ofOneKind) => false;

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
