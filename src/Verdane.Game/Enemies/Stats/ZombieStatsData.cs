namespace Verdane.Game.Enemies;

/// <summary>The balance of one kind of enemy at one level.</summary>
public readonly record struct ZombieStatsData(
    int maxHp,
    bool regeneratesHp,
    float regenPerSec,
    float regenDelay,
    float headshotMultiplier,
    float attackSpeed,
    float walkingSpeed,
    float runningSpeed,
    float attackDamage);
