/*
 * Walks an enemy without a target to a patrol point, or runs it when it starts far from its spawn
 * point. The shared flag isPatroling keeps the condition true on the way, and ClearPatrolState
 * drops it on arrival or exit. HeadHome sets it when aggro is lost, so the next entry knows that
 * it follows a chase.
 */
namespace Verdane.Game.Enemies;

/// <summary>Wanders a few steps about the spawner's centre, or runs back there after a long chase.</summary>
public sealed class PatrolState : EnemyState
{
    [Wired] internal HealthRegenController regenController;
    [Wired] internal EnemySoundPlayer soundPlayer;
    internal float movementSpeed;

    /// <summary>Its speed when it starts further than <see cref="runningPatrolDistance"/> from home.</summary>
    internal float runningSpeed;
    internal float targetUpdateTime = 1;
    internal float runningPatrolDistance = 20;

    private bool isPatroling;

    /// <summary>
    /// A patrol under way no longer needs CanPatrol, but a target or a later MinPatrolTime still
    /// ends it.
    /// </summary>
    public override bool IsTransitionConditionMeet =>
        (isPatroling || Agent.CanPatrol) && Time.Now >= Agent.MinPatrolTime && !Aggro.HasTarget;

    public override void OnStartStateMachine() => Aggro.OnLoseAggro += HeadHome;

    public override void OnEnter()
    {
        // Measured once on entry, so the pace holds for the whole trip: at the default 20, an
        // enemy 25 away runs and one 15 away walks.
        var isFarFromHome = Vector3.Distance(Transform.Position, Agent.SpawnPoint) > runningPatrolDistance;
        Agent.OnDestinationReached += ClearPatrolState;
        Agent.ResetPath();
        Agent.EnableObstacle(false);
        regenController.StartHealthRegeneration();
        Agent.MinimumTimeWithoutTargetUpdate = targetUpdateTime;
        Agent.SetAgentSpeed(isFarFromHome ? runningSpeed : movementSpeed);
        Animator.IsMoving = true;
        // The flag is true here only if HeadHome set it, and then a new target is forced at once.
        // It must be tested before it is set below, or every patrol would force one.
        if (isPatroling && HasAuthority)
        {
            Agent.AssignPatrolTarget(force: true);
            Agent.UpdatePathDestination();
        }

        isPatroling = true;
        Animator.IsRunning = isFarFromHome;
    }

    public override void Tick()
    {
        soundPlayer.MoanNowAndThen();
        if (HasAuthority)
            Agent.AssignPatrolTarget(force: false);

        Agent.UpdateDestination();
        Agent.UpdateAgent();
        Animator.IsMoving = Agent.ShouldPlayGait;
        Agent.Move(isChasing: false);
    }

    public override void OnExit()
    {
        // Runs the arrival handler by hand, so a patrol broken off early also unsubscribes and
        // gives up its running speed.
        ClearPatrolState(Agent);
        Agent.EnableObstacle(true);
    }

    protected override void OnEnable() => isPatroling = false;

    private void HeadHome()
    {
        Agent.SetCanPatrol();
        isPatroling = true;
    }

    private void ClearPatrolState(AgentController agent)
    {
        agent.OnDestinationReached -= ClearPatrolState;
        agent.SetAgentSpeed(movementSpeed);
        Animator.IsMoving = false;
        Animator.IsRunning = false;
        isPatroling = false;
    }
}
