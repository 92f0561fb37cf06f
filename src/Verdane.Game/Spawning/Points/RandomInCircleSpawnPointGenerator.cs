namespace Verdane.Game.Spawning;

/// <summary>Places strewn over a circle when the scene is built.</summary>
public sealed class RandomInCircleSpawnPointGenerator : Component, ISpawnPointsContainer
{
    internal List<PositionWithRotation> spawnPoints = [];

    public IReadOnlyList<PositionWithRotation> SpawnPoints => spawnPoints;
}
