namespace Verdane.Game.Items;

/// <summary>The panel of things to do with the inventory's selected item.</summary>
public interface IItemInventoryViewSettable
{
    /// <summary>The player wants the item in a slot, or out of it.</summary>
    event Action<bool>? OnEquip;

    /// <summary>The player ate or drank some of the item.</summary>
    event Action? OnConsumed;

    void SetItem(Item? item, ItemSaveData? itemSave);
}
