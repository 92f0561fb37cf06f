/*
 * Plays a random idle action for a set time while no target is known, then waits before the next.
 * The authority picks the action and keeps both times.
 */
namespace Verdane.Game.Enemies;

/// <summary>Passes the time with one of the enemy's idle actions.</summary>
public sealed class RandomIdleAction : EnemyState
{
    internal float actionsTime = 10;
    internal float actionInterval = 10;

    private float minStartActionTime;
    private float actionEndTime;

    /// <summary>
    /// A running action keeps this true even if a target appears; only starting one needs calm.
    /// </summary>
    public override bool IsTransitionConditionMeet => Time.Now < actionEndTime || (!Aggro.HasTarget && Time.Now >= minStartActionTime);

    public override void OnStartStateMachine() => Aggro.OnLoseAggro += PostponeNextAction;

    public override void OnEnter()
    {
        Agent.EnableObstacle(true);
        if (!HasAuthority)
            return;

        Animator.RandomCustomIdleAction();
        PostponeNextAction();
        actionEndTime = Time.Now + actionsTime;
    }

    public override void OnExit()
    {
        // Closes the window of an interrupted action, which would otherwise keep the condition
        // true.
        actionEndTime = 0;
        Animator.EndCustomIdleAction();
    }

    /// <summary>
    /// By default an action begun at 100 ends at 110, and the next may start from 120.
    /// </summary>
    private void PostponeNextAction() => minStartActionTime = Time.Now + actionsTime + actionInterval;
}
