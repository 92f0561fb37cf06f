namespace Verdane.Game.Spawning;

/// <summary>A place for one item, and what may lie there.</summary>
public sealed record SpawnPointData(Transform PointToSpawn, SpawnPointItemsList Pool);
