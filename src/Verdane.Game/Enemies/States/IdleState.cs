/*
 * Rests an enemy that has no target: OnEnter drops its path, makes it an obstacle, clears movement
 * flags left by the state before and starts healing. Leaving does not stop the healing; ChaseState
 * does that when it is entered.
 */
namespace Verdane.Game.Enemies;

/// <summary>Stands, moans and heals.</summary>
public sealed class IdleState : EnemyState
{
    [Wired] internal EnemySoundPlayer soundPlayer;
    [Wired] internal HealthRegenController regenController;

    public override bool IsTransitionConditionMeet => !Aggro.HasTarget;

    public override void OnEnter()
    {
        Agent.ResetPath();
        Agent.EnableObstacle(true);
        Animator.IsSteppingBack = false;
        Animator.IsChasing = false;
        Animator.IsRunning = false;
        Animator.IsMoving = false;
        soundPlayer.PostponeMoan();
        regenController.StartHealthRegeneration();
    }

    public override void Tick()
    {
        Agent.UpdateIdleTime();
        soundPlayer.MoanNowAndThen();
    }
}
