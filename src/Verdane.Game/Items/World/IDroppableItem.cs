namespace Verdane.Game.Items;

/// <summary>A part of an item that is told when the item is dropped or let go.</summary>
public interface IDroppableItem
{
    bool CanBeDropped() => true;

    void OnItemDrop(bool fromInventory, int droppedAmount)
    {
    }

    void OnItemRelease()
    {
    }
}
