namespace Verdane.Game.Spawning;

/// <summary>Fills a chest whose spawner knows nothing of loot, and tells when it is opened.</summary>
public sealed class SelfStockingStorage : NetComponent
{
    [Wired] internal NetworkedStorageItemsController storage;
    [Wired] internal ItemsRandomizer itemsRandomizer;

    /// <summary>On every peer, with the spot.</summary>
    public static event Action<Vector3>? Opened;

    protected override void OnCreate() => storage.OnOpenStatusChanged += AnnounceOpening;

    protected override void OnSpawned()
    {
        if (HasAuthority)
            storage.InitNetworkState(itemsRandomizer.GetRandomItems(), 0, Transform.Position, Transform.Rotation);
    }

    private void AnnounceOpening(bool isOpened)
    {
        if (isOpened)
            Opened?.Invoke(Transform.Position);
    }
}
