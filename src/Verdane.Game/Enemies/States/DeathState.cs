/*
 * Is entered when the stats stop counting the enemy as alive, and calls Enemy.Die.
 */
namespace Verdane.Game.Enemies;

/// <summary>Starts the death sequence.</summary>
public sealed class DeathState : EnemyState
{
    public override bool IsTransitionConditionMeet => !Enemy.EnemyStats.IsAlive;

    public override void OnEnter() => Enemy.Die(NPCAnimator.AnyDeath);
}
