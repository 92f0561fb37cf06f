/*
 * Draws one place from the container, which must not be empty, and passes its index along so that
 * callers can tell places apart.
 */
namespace Verdane.Game.Spawning;

/// <summary>Draws spawn points at random from a container.</summary>
public sealed class RandomSpawnPoints : Component, ISpawnPointsProvider
{
    [Wired] internal ISpawnPointsContainer spawnPointsContainer;

    public PointWithIndexAndRotation GetSpawnPoint()
    {
        var points = spawnPointsContainer.SpawnPoints;
        var index = Rng.Range(0, points.Count);
        return new PointWithIndexAndRotation(index, points[index].Position, points[index].Rotation);
    }
}
