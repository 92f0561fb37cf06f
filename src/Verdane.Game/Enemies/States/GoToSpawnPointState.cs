/*
 * Sends the enemy back to its spawn point, immortal and healing fast, and refuses aggro until it
 * is there. OnEnter saves the agent and health values it overrides, and Restore puts them back
 * from OnExit or OnDisable. IsComingToSpawn holds the state from entry until Tick sees the route
 * end, then is cleared before the arrival is announced.
 */
namespace Verdane.Game.Enemies;

/// <summary>An enemy that was lured too far runs home, healing, and cannot be hurt or provoked on the way.</summary>
public sealed class GoToSpawnPointState : EnemyState
{
    private const float StoppingDistance = 0.1f;
    private const float FullHealsPerSecond = 2;
    private const float HealingStep = 0.1f;
    private const float SeatRadius = 1.5f;

    internal float movementSpeed;

    /// <summary>For those who have a seat to go back to: they return after every fight, however near they are.</summary>
    internal bool returnsWhenCalm;

    /// <summary>
    /// Holds the overridden values only while the override lasts. Null means there is nothing to
    /// restore.
    /// </summary>
    private (float StopDistance, float RegenPerSecond, float RegenSteps)? saved;
    private bool hasBeenRoused;

    public bool IsComingToSpawn { get; private set; }

    /// <summary>
    /// The first test keeps the run going once the enemy is no longer far away. A calm enemy with a
    /// seat returns if it was roused, or if it stands more than 1.5 from the spawn point.
    /// </summary>
    public override bool IsTransitionConditionMeet =>
        IsComingToSpawn
        || Agent.IsSpawnPointFarEnough()
        || (returnsWhenCalm && !Aggro.HasTarget && (hasBeenRoused || Vector3.Distance(Transform.Position, Agent.SpawnPoint) > SeatRadius));

    public override void OnStartStateMachine() => Aggro.OnFirstEnemyEncounter += () => hasBeenRoused = true;

    public override void OnEnter()
    {
        var health = Enemy.EnemyStats;
        // Must be read before the lines below change the values. Entering twice without Restore in
        // between would save the overrides as if they were normal.
        saved = (Agent.agent.StopDistance, health.RegenPerSecond, health.RegenSteps);
        Agent.agent.StopDistance = StoppingDistance;
        health.StartHealthRegen();
        health.IsRegenUnstoppable = true;
        // Scales with the enemy's size: a MaxHp of 100 gives 200 per second.
        health.RegenPerSecond = FullHealsPerSecond * health.MaxHp;
        health.RegenSteps = HealingStep;
        health.IsImmortal = true;
        Agent.EnableObstacle(false);
        Agent.SetAgentSpeed(movementSpeed);
        Agent.ResetPath();
        IsComingToSpawn = true;
        Animator.IsSteppingBack = true;
        SetAnimatorMovement(true);
        Agent.GoToSpawnPoint();
        Aggro.canBeAggroed = false;
        if (HasAuthority)
            Aggro.LoseAggro();
    }

    public override void Tick()
    {
        Agent.UpdateDestination();
        Agent.UpdateAgent();
        SetAnimatorMovement(Agent.ShouldPlayGait);
        Agent.Move(isChasing: false);
        // A route that ends short of the spawn point counts as arrival too, otherwise an enemy
        // that cannot get there would stay immortal in this state.
        var isRouteOver = Agent.HasPath && !Agent.agent.IsRoutePending && !Agent.HasWayToGo;
        if (IsComingToSpawn && (isRouteOver || Agent.IsSpawnPointCloseEnough()))
        {
            // Clearing both lets the condition turn false, and makes the announcement come once
            // for each return.
            IsComingToSpawn = hasBeenRoused = false;
            Agent.AnnouncePathToSpawnEnded();
        }
    }

    public override void OnExit()
    {
        Animator.IsSteppingBack = false;
        SetAnimatorMovement(false);
        Restore();
    }

    /// <summary>A spawner may remove the enemy as it arrives, and its next life must not start immortal.</summary>
    protected override void OnDisable()
    {
        hasBeenRoused = false;
        Restore();
    }

    /// <summary>
    /// Whichever of OnExit and OnDisable comes second finds saved empty and changes nothing, so
    /// values set in the meantime are kept.
    /// </summary>
    private void Restore()
    {
        if (saved is not { } before)
            return;

        var health = Enemy.EnemyStats;
        (Agent.agent.StopDistance, health.RegenPerSecond, health.RegenSteps) = before;
        health.IsRegenUnstoppable = false;
        health.IsImmortal = false;
        Aggro.canBeAggroed = true;
        IsComingToSpawn = false;
        saved = null;
    }

    private void SetAnimatorMovement(bool isMoving)
    {
        Animator.IsMoving = isMoving;
        Animator.IsRunning = isMoving;
    }
}
