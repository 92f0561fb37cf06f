/*
 * Spawns a chest and, in the callback given to the runner, writes its loot and its point into the
 * new copy.
 */
namespace Verdane.Game.Spawning;

/// <summary>Spawning a chest that everyone in the room can loot.</summary>
internal static class StorageSpawning
{
    public static NetworkedStorageItemsController SpawnStorage(
        this NetRunner runner, Template chest, ItemsRandomizer loot, PointWithIndexAndRotation place)
    {
        var spawned = runner.Spawn(chest, place.Point, place.Rotation, copy =>
            StorageOf(copy).InitNetworkState(loot.GetRandomItems(), place.Index, place.Point, place.Rotation));
        return StorageOf(spawned);
    }

    /// <summary>
    /// The storage may sit below the chest's root. A template without one throws here, so callers
    /// never get null.
    /// </summary>
    private static NetworkedStorageItemsController StorageOf(NetObject chest) =>
        chest.GetInChildren<NetworkedStorageItemsController>() ?? throw new InvalidOperationException($"{chest.Object} has no storage.");
}
