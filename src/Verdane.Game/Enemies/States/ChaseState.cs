/*
 * Drives the agent along a path to the target, with a gait and a repeated chase sound. OnEnter
 * stops healing and sets up the agent, Tick refreshes the path before moving, and OnExit clears
 * the animation. A derived chase changes the sound and the gait through ChaseSound and
 * SetAnimatorMovement.
 */
namespace Verdane.Game.Enemies;

/// <summary>Goes after the target until it is within reach.</summary>
public class ChaseState : EnemyState
{
    [Wired] internal HealthRegenController regenController;
    [Wired] internal EnemySoundPlayer soundPlayer;
    internal float movementSpeed;
    internal float targetUpdateTime = 1;
    internal MinMax<float> chaseSoundIntervalRange = (2, 4);

    private float chaseSoundInterval;
    private float currentChaseInterval;

    /// <summary>
    /// A target too close to walk to is still chased if it is behind a wall, but not once it counts
    /// as approached.
    /// </summary>
    public override bool IsTransitionConditionMeet =>
        Target is { TargetTransform.Position: var point }
        && (!Agent.IsDestinationTooCloseToMove(point) || Enemy.enemyAttack.IsBehindWall(point))
        && !Enemy.enemyAttack.HasApproachedTarget(point);

    protected virtual EnemySoundType ChaseSound => EnemySoundType.chaseWalk;

    public override void OnStartStateMachine() => Aggro.OnFirstEnemyEncounter += () => soundPlayer.PlayClip(EnemySoundType.aggro, true);

    public override void OnEnter()
    {
        regenController.StopRegen();
        Agent.MinimumTimeWithoutTargetUpdate = targetUpdateTime;
        Agent.SetAutoChase(Target);
        Agent.SetAgentSpeed(movementSpeed);
    }

    public override void Tick()
    {
        Agent.UpdateAgent();
        // With no path, the authority shows the enemy standing, while other peers show it moving.
        SetAnimatorMovement(Agent.HasPath ? Agent.HasWayToGo : !HasAuthority);
        if (Target is { } target)
            Agent.UpdatePlayerTargetTransform(target);

        Agent.ChangePathToTarget();
        Agent.Move(isChasing: true);
        currentChaseInterval -= Time.Delta;
        if (currentChaseInterval <= 0)
        {
            soundPlayer.PlayClip(ChaseSound);
            // The clip's length is added so that the pause begins after it: an interval of 3 and a
            // clip of 1.5 seconds put 4.5 seconds between starts.
            currentChaseInterval = chaseSoundInterval + soundPlayer.CurrentClipLength;
        }
    }

    public override void OnExit()
    {
        SetAnimatorMovement(false);
        currentChaseInterval = chaseSoundInterval;
    }

    protected virtual void SetAnimatorMovement(bool isMoving)
    {
        Animator.IsChasing = isMoving;
        Animator.IsMoving = isMoving;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Drawn once, so each enemy keeps its own rhythm through later chases.
        currentChaseInterval = chaseSoundInterval = Rng.Range(chaseSoundIntervalRange.Min, chaseSoundIntervalRange.Max);
    }
}
