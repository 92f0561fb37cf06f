namespace Verdane.Game.Player;

/// <summary>Puts an item that a player lets fall into the world: for everybody if it is shared after a drop, else for this peer.</summary>
internal static class ItemDrops
{
    private const float GroundSearchDistance = 10;
    private const float DistanceOnGround = 1.5f;
    private const float HeightOfFall = 0.9f;
    private const float RoomBeforeWall = 0.3f;

    private static readonly Vector3 DropFromHandOffset = new(0, -0.11f, 0);

    /// <param name="item">What can be grabbed falls; the rest is set down on the ground ahead.</param>
    /// <param name="amount">How many the one that falls stands for.</param>
    /// <param name="player">Whose it was.</param>
    /// <param name="isInView">Has it fall where its player sees it. From the hand it may well fall between their feet.</param>
    public static ItemBehavior? Drop(Item item, int amount, PlayerController player, bool isInView)
    {
        var pose = !item.Has(ItemAttribute.Grabbable) && FindGroundAhead(player) is { } ground ? ground
            : isInView ? FindPlaceInView(player)
            : GetDropPositionToPlayerHand(player.DominantHand.handTransform);
        var instance = item.Has(ItemAttribute.NetworkedAfterDrop) ? DropShared(item, amount, pose) : DropLocal(item, amount, pose);
        instance?.ItemPhysics.SetGravity(true);
        return instance;
    }

    private static Pose GetDropPositionToPlayerHand(Transform hand) => new(hand.Position + DropFromHandOffset, hand.Rotation);

    private static Pose? FindGroundAhead(PlayerController player)
    {
        var ahead = player.MovementTransformRoot.Position + player.Forward.Flat.Normalized * DistanceOnGround;
        if (!WalkWorld.TryNearest(ahead, GroundSearchDistance, out var spot))
            return null;

        // The walk mesh may lie a little under the ground.
        return Probe.CastRay(spot + Vector3.Up * 0.5f, Vector3.Down, out var ground, 2, LayerMask.All, triggers: false)
            ? new Pose(ground.Point, Quaternion.Between(player.MovementTransformRoot.Up, ground.Normal))
            : new Pose(spot);
    }

    private static Pose FindPlaceInView(PlayerController player)
    {
        var (start, way) = (player.MovementTransformRoot.Position + Vector3.Up * HeightOfFall, player.Forward.Flat.Normalized);
        var distance = player.Inventory.distanceInView;
        var solid = LayersConverter.GetLayerMask(LayerType.Default, LayerType.WorldCollision, LayerType.WorldCollisionTerrain);
        if (Probe.CastRay(start, way, out var wall, distance + RoomBeforeWall, solid, triggers: false))
            distance = MathF.Max(0, wall.Distance - RoomBeforeWall);
        return new Pose(start + way * distance, Quaternion.Look(way));
    }

    private static ItemBehavior? DropShared(Item item, int amount, Pose pose)
    {
        ItemBehavior? dropped = null;
        RoomExchange.Make(() =>
        {
            var container = ItemPrefabsCollection.Instance.InstantiateContainerForObject(item.itemId, amount, pose);
            container.OnItemDrop(amount);
            dropped = container.InstantiatedItem;
            return container.NetObject.Id;
        });
        return dropped;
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
