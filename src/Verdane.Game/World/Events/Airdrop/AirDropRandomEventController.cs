namespace Verdane.Game.World;

/// <summary>A plane drops a chest. The event lasts until the chest is gone.</summary>
public sealed partial class AirDropRandomEventController : RandomEventController, INetworkedStorageProvider
{
    [Wired] internal ItemsRandomizer itemsRandomizer;
    [Wired] internal Template storagePrefab;

    [Synced] public partial NetworkedStorageItemsController? NetworkedStorageItemsController { get; set; }

    protected override void OnActivated(PointWithIndexAndRotation point)
    {
        // Whoever takes the map over while loading it finds the chest on its way.
        if (HasAuthority)
            NetworkedStorageItemsController ??= Runner.SpawnStorage(storagePrefab, itemsRandomizer, point);
    }

    protected override void OnDeactivated()
    {
        if (NetworkedStorageItemsController is { HasAuthority: true } chest)
            chest.NetObject.Despawn();
    }

    /// <summary>An event that waits for the end of somebody else's chest would go on for good, and the next would bring none.</summary>
    protected override void OnAuthorityChanged()
    {
        if (HasAuthority && NetworkedStorageItemsController is { } chest && chest.NetObject.Object.Template != storagePrefab)
            NetworkedStorageItemsController = null;
    }

    protected override void OnTick()
    {
        if (HasAuthority && Timer.IsSet && NetworkedStorageItemsController is null)
            Deactivate();
    }
}
