namespace Verdane.Game.Spawning;

/// <summary>Gives a collectible spawner its points.</summary>
public abstract class SpawnPointGenerator : Component
{
    public abstract List<Vector3> GenerateSpawnPoints(RandomCollectibleSpawner spawner);
}
