namespace Verdane.Game.World;

/// <summary>The chest lies on the ground, also for a player who joins after its fall.</summary>
public sealed class AirdropLandedStage : RandomEventStage
{
    [Wired] internal INetworkedStorageProvider networkedStorageProvider;

    public override void Activate(PointWithIndexAndRotation point)
    {
        if (networkedStorageProvider.NetworkedStorageItemsController?.GetInParents<AirDropController>() is not { } chest)
            return;

        chest.Transform.Pose = new Pose(point.Point, point.Rotation);
        chest.RunAnimationDrop();
    }
}
