namespace Verdane.Game.Spawning;

/// <summary>A fixed set of places.</summary>
public interface ISpawnPointsContainer
{
    IReadOnlyList<PositionWithRotation> SpawnPoints { get; }
}
