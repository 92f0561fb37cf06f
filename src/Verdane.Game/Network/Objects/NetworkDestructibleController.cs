/*
 * Passes a break of the contained item from the peer where it happened to the others. ItemSetuped
 * leads to Watch, which subscribes to the item's DestructibleController; its Destructed event
 * reaches OnDestructed, which sends RPC_Destruct, and that poses and breaks the item wherever it
 * is still whole. Both paths share shouldSynchronizeDestruction, which lets one break through
 * until OnDisable resets it. IsDestructed serves peers that set the item up afterwards.
 */
namespace Verdane.Game.Network;

/// <summary>Breaks a container's item on every peer alike, and shows it broken to those who come later.</summary>
public sealed partial class NetworkDestructibleController : NetComponent
{
    [Wired] internal NetworkItemController networkItemController;

    private DestructibleController? destructibleController;

    /// <summary>True until this peer has sent the break or heard of it.</summary>
    private bool shouldSynchronizeDestruction = true;

    [Synced] public partial bool IsDestructed { get; set; }

    [RemoteCall(CallFrom.Anyone, CallTo.All)]
    public void RPC_Destruct(Vector3 collisionPoint, Vector3 splashMainDirection, Vector3 position, Quaternion rotation)
    {
        if (!shouldSynchronizeDestruction || destructibleController is null)
            return;

        // Cleared before TryDestruct, so that a Destructed event raised by that call does not make
        // OnDestructed send the break out again.
        shouldSynchronizeDestruction = false;
        destructibleController.Transform.Pose = new Pose(position, rotation);
        destructibleController.TryDestruct(collisionPoint, splashMainDirection);
    }

    protected override void OnEnable() => networkItemController.ItemSetuped += OnItemSetuped;

    protected override void OnDisable()
    {
        networkItemController.ItemSetuped -= OnItemSetuped;
        Watch(null);
        shouldSynchronizeDestruction = true;
    }

    private void OnItemSetuped()
    {
        Watch(GetInChildren<DestructibleController>());
        if (IsDestructed)
            destructibleController?.SetObjectsActive(false);
    }

    private void Watch(DestructibleController? destructible)
    {
        destructibleController?.Destructed -= OnDestructed;
        destructibleController = destructible;
        destructibleController?.Destructed += OnDestructed;
    }

    private void OnDestructed(Vector3 collisionPoint, Vector3 splashMainDirection, Vector3 position, Quaternion rotation)
    {
        // Recorded before the flag is checked: an authority that breaks the item on hearing
        // RPC_Destruct has already cleared the flag, and would return below without recording it.
        if (HasAuthority)
            IsDestructed = true;
        if (!shouldSynchronizeDestruction)
            return;

        shouldSynchronizeDestruction = false;
        RPC_Destruct(collisionPoint, splashMainDirection, position, rotation);
    }
}
