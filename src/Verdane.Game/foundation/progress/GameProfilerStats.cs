namespace Verdane.Game.Foundation;

/// <summary>The counters that a profiler build shows. This build has no profiler to show them, so they stay at 0.</summary>
public sealed class GameProfilerStats : SceneSingleton<GameProfilerStats>, IAutoCreateSingleton
{
    public static readonly string[] CounterNames =
        ["Enemy Count", "Animal Count", "Not Animal Count", "Active Rig Builders", "Active Rig Layers"];

    public int ZombiesCount => 0;

    public int AnimalsCount => 0;

    public int ActiveRigBuilders => 0;

    public int ActiveRigLayers => 0;

    public void AddEnemyCount(EnemyStats enemy, bool isAdding) { }
}
