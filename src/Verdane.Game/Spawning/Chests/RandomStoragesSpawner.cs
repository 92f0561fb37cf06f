/*
 * On the peer with authority in a PVP room, a tick that finds the interval over and fewer chests
 * than allowed draws a free point and spawns a chest there. The chests sit in a synced array whose
 * slots read null once a chest is gone, so the count falls by itself and makes room for the next.
 * Each chest carries the index of its point, which later draws compare to keep two chests off one
 * place.
 */
namespace Verdane.Game.Spawning;

/// <summary>Keeps a few loot chests about the map of a PVP room, appearing where nobody stands.</summary>
public sealed partial class RandomStoragesSpawner : NetComponent
{
    private const int PointDraws = 15;

    [Wired] internal ItemsRandomizer itemsRandomizer;
    [Wired] internal Template storagePrefab;
    internal int maxNumberOfStorages = 5;
    internal float spawnChestInterval = 2;
    internal bool canSpawnIfPlayerIsNear;
    internal float minDistanceFromPlayer = 20;

    private float nextPossibleSpawnTime;
    private bool isPVP;

    [Wired] public ISpawnPointsProvider SpawnPointsProvider { get; init; }

    /// <summary>A chest that has despawned reads as an empty slot.</summary>
    [Synced(Capacity = 100)] public partial NetArray<NetworkedStorageItemsController?> SpawnedStorages { get; }

    public int CurrentSpawnedStoragesCount
    {
        get
        {
            var count = 0;
            foreach (var storage in SpawnedStorages)
                count += storage is null ? 0 : 1;

            return count;
        }
    }

    protected override void OnSpawned() => isPVP = RoomSettingsController.Instance.IsRoomPVP;

    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
            SpawnedStorages.KeepOnly(this, static (spawner, storage) => storage.NetObject.Object.Template == spawner.storagePrefab);
    }

    protected override void OnTick()
    {
        if (!isPVP || !HasAuthority || Time.Now < nextPossibleSpawnTime || CurrentSpawnedStoragesCount >= maxNumberOfStorages)
            return;

        // The clock moves on before the draw, so a tick that finds no point also waits out the
        // interval instead of drawing again on the next one.
        nextPossibleSpawnTime = Time.Now + spawnChestInterval;
        if (GetSpawnPosition() is { } point)
            AddNetworkedStorage(Runner.SpawnStorage(storagePrefab, itemsRandomizer, point));
    }

    /// <summary>
    /// Needs an empty slot, which the count check in OnTick ensures as long as maxNumberOfStorages
    /// is no more than the array's capacity of 100.
    /// </summary>
    private void AddNetworkedStorage(NetworkedStorageItemsController storage) => SpawnedStorages[SpawnedStorages.IndexOf(null)] = storage;

    private PointWithIndexAndRotation? GetSpawnPosition()
    {
        for (var attempt = 0; attempt < PointDraws; attempt++)
        {
            var point = SpawnPointsProvider.GetSpawnPoint();
            var isWatched = !canSpawnIfPlayerIsNear && NetworkPool.Instance.PlayerControllers.AnyWithin(minDistanceFromPlayer, point.Point);
            // An empty slot yields null here, which equals no index, so it blocks no point.
            if (!isWatched && !SpawnedStorages.Any(storage => storage?.SpawnPointIndex == point.Index))
                return point;
        }

        return null;
    }
}
