namespace Verdane.Game.World;

/// <summary>A boss's icon.</summary>
public sealed class EnemyBossMarker : ZombieMarker;
