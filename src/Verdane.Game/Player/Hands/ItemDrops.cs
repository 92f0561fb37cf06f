namespace Verdane.Game.Player;

/// <summary>Puts an item that a player lets fall into the world: for everybody if it is shared after a drop, else for this peer.</summary>
internal static class ItemDrops
{
    private const float GroundSearchDistance = 10;

    private static readonly Vector3 PlaceOnGroundOffset = new(0, 0, 1.5f);
    private static readonly Vector3 DropFromHandOffset = new(0, -0.11f, 0);

    public static ItemBehavior? Drop(Item item, int amount, PlayerController player)
    {
        var pose = GetDropPositionToPlayerHand(item, player);
        var instance = item.Has(ItemAttribute.NetworkedAfterDrop) ? DropShared(item, amount, pose) : DropLocal(item, amount, pose);
        instance?.ItemPhysics.SetGravity(true);
        return instance;
    }

    /// <summary>What can be grabbed falls from the hand; the rest is set down on the ground ahead.</summary>
    private static Pose GetDropPositionToPlayerHand(Item item, PlayerController player)
    {
        var ahead = player.MovementTransformRoot.Pose * PlaceOnGroundOffset;
        if (!item.Has(ItemAttribute.Grabbable) && WalkWorld.TryNearest(ahead, GroundSearchDistance, out var spot))
        {
            // The walk mesh may lie a little under the ground.
            return Probe.CastRay(spot + Vector3.Up * 0.5f, Vector3.Down, out var ground, 2, LayerMask.All, triggers: false)
                ? new Pose(ground.Point, Quaternion.Between(player.MovementTransformRoot.Up, ground.Normal))
                : new Pose(spot);
        }

        var hand = player.DominantHand.handTransform;
        return new Pose(hand.Position + DropFromHandOffset, hand.Rotation);
    }

    private static ItemBehavior? DropShared(Item item, int amount, Pose pose)
    {
        var container = ItemPrefabsCollection.Instance.InstantiateContainerForObject(item.itemId, amount, pose);
        container.OnItemDrop(amount);
        AutoSaveController.SaveExchange();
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
