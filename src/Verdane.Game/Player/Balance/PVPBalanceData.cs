namespace Verdane.Game.Player;

/// <summary>What every spawner area raises in a PVP room.</summary>
public sealed class PVPBalanceData
{
    public int MinEnemyLevel { get; init; } = 1;

    public int EnemyLevelRange { get; init; } = 1;

    public int MaxEnemyCountInSpawner { get; init; } = 3;
}
