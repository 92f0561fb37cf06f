namespace Verdane.Game.AppearanceShops;

/// <summary>The panel of things to do with the inventory's selected item.</summary>
public interface IItemInventoryViewSettable
{
    /// <summary>The player wants the item in a slot, or out of it.</summary>
    event Action<bool>? OnEquip;

    void SetItem(Item? item, ItemSaveData? itemSave);
}
