/*
 * Keeps a container's contents as records in the save list that a subclass supplies through
 * Records, so adding and removing edit the save directly.
 */
namespace Verdane.Game.Items;

/// <summary>A container whose records live in the save. Only stackable items of one rarity share an entry.</summary>
public abstract class SavedStorage : Component
{
    [Wired] internal ItemsCollection listOfItems;

    protected abstract List<ItemSaveData> Records { get; }

    /// <summary>
    /// The list is new but the records are shared: a caller may filter the list, while changing a
    /// record changes the save.
    /// </summary>
    public List<ItemSaveData> GetItems() => [.. Records];

    public bool AddItem(ObjectAmountStruct<ItemSaveData> itemSaveData)
    {
        if (FindStackFor(itemSaveData.obj) is { } stack)
        {
            stack.Amount += itemSaveData.amount;
            return true;
        }

        // The incoming record still belongs to its source, which subtracts the moved units from it
        // afterwards.
        var copy = ItemSaveData.Copy(itemSaveData.obj);
        copy.Amount = itemSaveData.amount;
        Records.Add(copy);
        return true;
    }

    public void RemoveItem(ObjectAmountStruct<ItemSaveData> itemSaveData)
    {
        // Taking 3 of 5 leaves 2; taking 5 or more drops the record.
        if (itemSaveData.amount < itemSaveData.obj.Amount)
            itemSaveData.obj.Amount -= itemSaveData.amount;
        else
            Records.Remove(itemSaveData.obj);
    }

    protected ItemSaveData? FindStackFor(ItemSaveData incoming) => listOfItems.GetItem(incoming.Id) is { Stackable: true }
        ? Records.Find(record => record.Id == incoming.Id && record.Rarity == incoming.Rarity)
        : null;
}
