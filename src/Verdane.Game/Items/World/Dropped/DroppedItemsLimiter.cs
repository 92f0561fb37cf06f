namespace Verdane.Game.Items;

/// <summary>Keeps dropped items from piling up: beyond the limit, the oldest goes. Each friend who leaves may have dropped as many.</summary>
public sealed class DroppedItemsLimiter : SceneSingleton<DroppedItemsLimiter>
{
    internal int maxDroppedItemsAmount = 15;

    private readonly List<(ItemBehavior Item, PlayerId Dropper)> droppedItems = [];

    public void OnItemDropped(ItemBehavior item) => Add(item, PlayerId.None);

    /// <summary>A friend has left it lying about, and this game looks after it from now on.</summary>
    public void OnItemInherited(ItemBehavior item, PlayerId dropper) => Add(item, dropper);

    public void OnItemGrabbed(ItemBehavior item) => droppedItems.RemoveAll(dropped => dropped.Item == item);

    private void Add(ItemBehavior item, PlayerId dropper)
    {
        if (!droppedItems.Exists(dropped => dropped.Item == item))
            droppedItems.Add((item, dropper));
        if (droppedItems.Count(dropped => dropped.Dropper == dropper) <= maxDroppedItemsAmount)
            return;
        var place = droppedItems.FindIndex(dropped => dropped.Dropper == dropper);
        var oldest = droppedItems[place].Item;
        droppedItems.RemoveAt(place);

        // What somebody has in hand lies about no more.
        if (oldest.Exists() && oldest.GetInParents<NetworkItemController>() is not ({ IsProxy: true } or { IsGrabbed: true }))
            oldest.Get<ItemDestroyer>()?.DestroyItem();
    }
}
