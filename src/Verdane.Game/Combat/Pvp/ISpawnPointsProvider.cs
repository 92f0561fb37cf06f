namespace Verdane.Game.Combat;

/// <summary>Hands out places to spawn at.</summary>
public interface ISpawnPointsProvider
{
    PointWithIndexAndRotation GetSpawnPoint();
}
