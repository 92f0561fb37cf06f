namespace Verdane.Game.Spawning;

/// <summary>One kind of item that a collectible spawner keeps lying about.</summary>
public sealed class ItemSpawnData
{
    [Wired] internal Template itemToSpawn;
    internal MinMax<int> amountToSpawnRange;

    internal int AmountToSpawn { get; set; }

    internal List<CollectibleSpawnerCache> Spawned { get; } = [];
}
