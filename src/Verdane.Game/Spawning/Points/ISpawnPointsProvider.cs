namespace Verdane.Game.Spawning;

/// <summary>Hands out places to spawn at.</summary>
public interface ISpawnPointsProvider
{
    PointWithIndexAndRotation GetSpawnPoint();
}
