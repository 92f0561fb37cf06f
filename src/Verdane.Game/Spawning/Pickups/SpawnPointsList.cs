namespace Verdane.Game.Spawning;

/// <summary>The places for items in one room or on one piece of furniture.</summary>
public sealed class SpawnPointsList : Component
{
    internal List<SpawnPointData> spawnPoints = [];

    public IReadOnlyList<SpawnPointData> SpawnPoints => spawnPoints;
}
