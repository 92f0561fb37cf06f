using System.Text.Json.Serialization;

namespace Verdane.Game.Save;

/// <summary>A stored list of items: a backpack, a stash or a shared storage.</summary>
public sealed class InventorySave : IJsonOnDeserialized
{
    [Stored("usableItems")] public List<ItemSaveData> usableItems = [];

    /// <summary>Adds the record, or only its amount when the list has the item already.</summary>
    public void AddItem(ItemSaveData itemSaveData)
    {
        if (usableItems.Find(item => item.Id == itemSaveData.Id) is { } stack)
            stack.Amount += itemSaveData.Amount;
        else
            usableItems.Add(itemSaveData);
    }

    /// <summary>A save has several lists, and only the one with the highest pointer moves the counter.</summary>
    void IJsonOnDeserialized.OnDeserialized() =>
        ItemSaveData.SetNextPointer = Math.Max(ItemSaveData.NextPointer, usableItems.Select(item => item.Pointer).Append(0).Max() + 1);
}
