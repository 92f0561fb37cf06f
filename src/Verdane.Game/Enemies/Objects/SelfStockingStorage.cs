namespace Verdane.Game.Enemies;

/// <summary>Fills a chest whose spawner knows nothing of loot, and reports its spot as looted once it has been opened.</summary>
public sealed class SelfStockingStorage : NetComponent
{
    [Wired] internal NetworkedStorageItemsController storage;
    [Wired] internal ItemsRandomizer itemsRandomizer;

    protected override void OnCreate() => storage.OnOpenStatusChanged += NoteLooted;

    protected override void OnSpawned()
    {
        if (HasAuthority)
            storage.InitNetworkState(itemsRandomizer.GetRandomItems(), 0, Transform.Position, Transform.Rotation);
    }

    private void NoteLooted(bool isOpened)
    {
        if (isOpened)
            LootedSpots.Current?.Add(Transform.Position);
    }
}
