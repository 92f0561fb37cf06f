/*
 * Keeps an animal running from its target, choosing a new point each time it reaches the last.
 * OnEnter subscribes to the agent and aggro events and picks the first point, and OnExit must
 * unsubscribe both, or each further flight would add another handler. Destinations are chosen only
 * on the authority.
 */
namespace Verdane.Game.Enemies;

/// <summary>An animal runs from whoever it has noticed, and past them when it is cornered.</summary>
public sealed class FleeState : EnemyState
{
    [Wired] internal EnemySoundPlayer soundPlayer;
    [Wired] internal AudioEffectReciever audioReciever;
    internal MinMax<float> fleeDistanceFromPlayer = (5, 15);
    internal MinMax<float> fleeToPlayerOffsetNormalized = (0.2f, 0.45f);
    internal float idleTimeAfterLoseAggro = 15;
    internal float movementSpeed = 4;
    internal MinMax<float> fleeSoundInterval = (3, 6);

    private float nextSoundTime;

    /// <summary>
    /// A noise alone is enough to enter, but a destination is chosen only when there is a target to
    /// run from.
    /// </summary>
    public override bool IsTransitionConditionMeet => audioReciever.IsAudioDetected || Aggro.HasTarget;

    public override void OnEnter()
    {
        Agent.OnDestinationReached += SetFleeDestination;
        Aggro.OnLoseAggro += CatchBreath;
        Agent.EnableObstacle(false);
        Agent.ResetPath();
        Agent.SetAgentSpeed(movementSpeed);
        SetAnimatorMovement(true);
        SetFleeDestination(Agent);
    }

    public override void Tick()
    {
        // A failed destination is taken as being cornered. The distance range then starts at 0
        // instead of 5, so nearer points are allowed too.
        if (HasAuthority && Target is { } target && Agent.CheckIfDestinationHadError())
            Agent.DashPast(target.TargetTransform.Position, (0, fleeDistanceFromPlayer.Max), fleeToPlayerOffsetNormalized);

        Agent.UpdateDestination();
        Agent.UpdateAgent();
        // A pending route counts as moving, so the gait does not drop out while a path is being
        // worked out.
        SetAnimatorMovement(!HasAuthority || Agent.HasWayToGo || Agent.agent.IsRoutePending);
        Agent.Move(isChasing: false);
        // The time survives leaving the state, so a quick return does not cry again early. After a
        // cry at 20, the next comes between 23 and 26.
        if (Time.Now > nextSoundTime)
        {
            soundPlayer.PlayClip(EnemySoundType.flee);
            nextSoundTime = Time.Now + Rng.Range(fleeSoundInterval.Min, fleeSoundInterval.Max);
        }
    }

    public override void OnExit()
    {
        Agent.ResetPath();
        SetAnimatorMovement(false);
        Agent.OnDestinationReached -= SetFleeDestination;
        Aggro.OnLoseAggro -= CatchBreath;
    }

    private void SetFleeDestination(AgentController agent)
    {
        if (HasAuthority && Target is { } target)
            agent.FleeFrom(target.TargetTransform.Position, fleeDistanceFromPlayer, fleeToPlayerOffsetNormalized);
    }

    /// <summary>
    /// PatrolState waits for this time: a target lost at 40 means no patrol before 55.
    /// </summary>
    private void CatchBreath() => Agent.MinPatrolTime = Time.Now + idleTimeAfterLoseAggro;

    private void SetAnimatorMovement(bool isMoving)
    {
        Animator.IsRunning = isMoving;
        Animator.IsMoving = isMoving;
        Animator.IsChasing = isMoving;
    }
}
