namespace Verdane.Game.Player;

/// <summary>Puts an item that a player lets fall into the world: for everybody if it is shared after a drop, else for this peer.</summary>
internal static class ItemDrops
{
    public static ItemBehavior? Drop(Item item, int amount, Pose pose)
    {
        var instance = item.Has(ItemAttribute.NetworkedAfterDrop) ? DropShared(item, amount, pose) : DropLocal(item, amount, pose);
        instance?.ItemPhysics.SetGravity(true);
        return instance;
    }

    private static ItemBehavior? DropShared(Item item, int amount, Pose pose)
    {
        var container = ItemPrefabsCollection.Instance.InstantiateContainerForObject(item.itemId, amount);
        container.SetupItem(item, pose.Position, pose.Rotation);
        container.OnItemDrop(amount);
        return container.InstantiatedItem;
    }

    private static ItemBehavior DropLocal(Item item, int amount, Pose pose)
    {
        var instance = ItemPrefabsCollection.Instance.GetItemInstance(item.itemId);
        instance.Transform.Pose = pose;
        foreach (var droppable in instance.Object.GetAll<IDroppableItem>())
            droppable.OnItemDrop(true, amount);
        return instance;
    }
}
