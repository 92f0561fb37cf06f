namespace Verdane.Game.Enemies;

/// <summary>The seconds for which a kill keeps its place empty, with up to so many players in the area.</summary>
public readonly record struct PlayerToSpawnInterval(int playersCount, float spawnInterval);
