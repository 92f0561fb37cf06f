namespace Verdane.Game.Enemies;

/// <summary>Fills a chest whose spawner knows nothing of loot.</summary>
public sealed class SelfStockingStorage : NetComponent
{
    [Wired] internal NetworkedStorageItemsController storage;
    [Wired] internal ItemsRandomizer itemsRandomizer;

    protected override void OnSpawned()
    {
        if (HasAuthority)
            storage.InitNetworkState(itemsRandomizer.GetRandomItems(), 0, Transform.Position, Transform.Rotation);
    }
}
