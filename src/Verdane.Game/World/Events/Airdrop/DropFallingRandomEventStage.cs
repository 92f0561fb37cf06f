/*
 * Lowers the chest onto the storage's cached position as the stage's percentage grows, and lands
 * it when the stage ends. While there is no chest, its steps do nothing.
 */
namespace Verdane.Game.World;

/// <summary>The chest sinks from the sky.</summary>
public sealed class DropFallingRandomEventStage : RandomEventStage
{
    [Wired] internal INetworkedStorageProvider networkedStorageProvider;
    internal float maxHeight = 200;

    private AirDropController? Chest => networkedStorageProvider.NetworkedStorageItemsController?.GetInParents<AirDropController>();

    public override void Activate(PointWithIndexAndRotation point)
    {
        Chest?.RunAnimationFlight();
        Chest?.Transform.Rotation = point.Rotation;
    }

    public override void Process(float percentage)
    {
        // With maxHeight 200 the chest hangs 200 above its place at 0, 50 above it at 0.75, and
        // lies on it at 1.
        if (networkedStorageProvider.NetworkedStorageItemsController is { } storage)
            Chest?.Transform.Position = storage.CachedPosition + Vector3.Up * maxHeight * (1 - percentage);
    }

    public override void Deactivate()
    {
        // The stage's time excludes its end, so the last stretch to the ground is covered here.
        Process(1);
        Chest?.RunAnimationDrop();
    }
}
