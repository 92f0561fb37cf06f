namespace Verdane.Game.Items;

/// <summary>Counts an item towards the limit on dropped items.</summary>
public sealed class LimitedItemDropper : Component, IDroppableItem
{
    [Wired] internal ItemBehavior behavior;

    public void OnItemDrop(bool fromInventory, int droppedAmount) => OnItemRelease();

    public void OnItemRelease() => DroppedItemsLimiter.Instance.OnItemDropped(behavior);
}
