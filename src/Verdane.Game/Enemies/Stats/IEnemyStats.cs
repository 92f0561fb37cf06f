namespace Verdane.Game.Enemies;

/// <summary>What an attack needs to know of the enemy that makes it.</summary>
public interface IEnemyStats
{
    int AttackDamage { get; }

    /// <summary>Seconds from a blow until the next may begin.</summary>
    float MaxAttackTime { get; }

    float AttackRange { get; }
}
