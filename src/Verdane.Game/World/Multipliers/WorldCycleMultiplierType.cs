namespace Verdane.Game.World;

/// <summary>What a runtime multiplier scales.</summary>
public enum WorldCycleMultiplierType
{
    EnemiesStats = 0,
    EnemiesReward = 1,
    EnemiesWeights = 2,
    EnemiesAggroRange = 3,
}
