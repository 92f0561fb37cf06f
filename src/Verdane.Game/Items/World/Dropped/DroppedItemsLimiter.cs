namespace Verdane.Game.Items;

/// <summary>Keeps dropped items from piling up: beyond the limit, the oldest goes.</summary>
public sealed class DroppedItemsLimiter : SceneSingleton<DroppedItemsLimiter>
{
    internal int maxDroppedItemsAmount = 15;

    private readonly List<ItemBehavior> droppedItems = [];

    public void OnItemDropped(ItemBehavior item)
    {
        if (!droppedItems.Contains(item))
            droppedItems.Add(item);
        if (droppedItems.Count <= maxDroppedItemsAmount)
            return;
        var oldest = droppedItems[0];
        droppedItems.RemoveAt(0);

        // What somebody has in hand lies about no more.
        if (oldest.Exists() && oldest.GetInParents<NetworkItemController>() is not ({ IsProxy: true } or { IsGrabbed: true }))
            oldest.Get<ItemDestroyer>()?.DestroyItem();
    }

    public void OnItemGrabbed(ItemBehavior item) => droppedItems.Remove(item);
}
