/*
 * Destinations pass through a single slot: ChangePath sets CurrentTarget where this peer chooses,
 * or just the local path where it does not, and the point waits in newDestination until
 * UpdatePathDestination, which UpdateAgent calls, finds the agent on the mesh. UpdateAgent and
 * Move have to be called from outside, since OnFrame serves only enemies moved by their clips.
 * EnableChangeAgentUpdates divides the two modes: when true the object takes its place from the
 * agent, when false it is merely pulled along if it lags too far. Agent and obstacle are switched
 * together, one standing in for the other.
 */
namespace Verdane.Game.Enemies;

/// <summary>
/// Walks an enemy over the mesh: queues its destinations, turns it, reports its arrival, and makes an obstacle of it while it stands.
/// </summary>
public sealed class AgentController : Component
{
    /// <summary>
    /// Squared, so points up to about 0.45 apart count as the same place.
    /// </summary>
    private const float MinSquaredDistanceBetweenPoints = 0.2f;
    /// <summary>
    /// Squared: the spawn point is far enough once it is more than 50 away.
    /// </summary>
    private const float MinSquaredDistanceToGoToSpawnPoint = 2500;

    /// <summary>It turns back before that, whoever it is after.</summary>
    private const float LongestRun = 75;

    /// <summary>How far from the walk mesh an enemy may sit, or have been pushed.</summary>
    private const float LongestStepAside = 3;

    private const float PatrolDistanceMultiplierToSamplePos = 2;
    private const float AgentPositionCorectionMultiplier = 0.9f;
    private const float RotationSpeedInAngles = 180;
    private const float PatrolRadiusMultiplier = 1.65f;
    private const float FleeSampleMultiplier = 1.2f;
    private const float NegligibleSquaredLength = 1e-10f;
    private const float StandingSquaredSpeed = 0.001f;
    private const int LowestPriority = 99;

    [Wired] internal WalkAgent agent;
    [Wired] internal WalkObstacle obstacle;
    [Wired] internal GroundFollower agentModel;
    internal float patrolDistance = 3;
    internal float maxIdleTime = 5;
    internal float stoppingDistanceBuffer = 0.45f;
    internal float minimumTimeWithoutAggroTargetUpdate = 0.1f;
    internal float disableAgentDelay = 0.3f;

    private Vector3 currentTarget;
    /// <summary>
    /// Null when nothing waits. A newer destination overwrites one that has not been sent yet.
    /// </summary>
    private Vector3? newDestination;
    private float timeWithoutTargetUpdate;
    private float idleTime;
    private float attackingDistance = 0.95f;
    private float restingStopDistance;
    /// <summary>
    /// Keeps one arrival from being reported on every update; only a destination that the agent
    /// accepts clears it.
    /// </summary>
    private bool wasReachDestinationCalled;
    private bool shouldBeAgentActive;
    /// <summary>
    /// Null while no countdown to becoming an obstacle is running.
    /// </summary>
    private float? obstacleSwitchTime;

    public event Action<AgentController>? OnDestinationReached;

    public event Action<Vector3>? CurrentTargetChanged;

    public event Action? OnPathToSpawnEnded;

    /// <summary>The destination that the authority chose.</summary>
    public Vector3 CurrentTarget
    {
        get => currentTarget;
        // The path is queued before listeners are told. Writing the field instead, as OnEnable
        // does, neither queues a path nor tells anybody.
        set
        {
            currentTarget = value;
            UpdatePathToNewTarget(value);
            CurrentTargetChanged?.Invoke(value);
        }
    }

    public bool ShouldUpdatePathDestination { get; set; } = true;

    /// <summary>Whether this peer chooses the destinations.</summary>
    public bool ShouldUpdateCurrentTarget { get; set; } = true;

    /// <summary>False when the clips move the enemy, and the agent only steers.</summary>
    public bool EnableChangeAgentUpdates { get; set; } = true;

    public Vector3 PatrolCentre { get; private set; }

    public float PatrolRadius { get; private set; } = 5;

    public Vector3 SpawnPoint { get; private set; }

    public AggroTarget? TargetPlayer { get; private set; }

    public float MinPatrolTime { get; set; }

    public float MinimumTimeWithoutTargetUpdate { get; set; } = 1;

    public bool CanPatrol => idleTime >= maxIdleTime;

    public bool HasPath => agent.HasRoute || agent.RouteStatus == RouteStatus.Partial;

    public bool IsWalking => agent.Velocity.LengthSquared() >= NegligibleSquaredLength;

    public bool HasWayToGo => HasPath && agent.DistanceLeft > agent.StopDistance;

    /// <summary>Clips that move the enemy have to start before it has any speed.</summary>
    public bool ShouldPlayGait => EnableChangeAgentUpdates ? IsWalking : HasWayToGo;

    public bool IsMoving() => !obstacle.Enabled && IsWalking;

    public bool IsDestinationTooCloseToMove(Vector3 point) => agent.StopDistance >= Vector3.Distance(Transform.Position, point);

    public bool IsSpawnPointFarEnough() => Vector3.DistanceSquared(Transform.Position, SpawnPoint) > MinSquaredDistanceToGoToSpawnPoint;

    public bool IsSpawnPointCloseEnough() => IsAt(SpawnPoint);

    public void Initialize(EnemyInstantationData record) => Initialize(record.SpawnerCenter, record.SpawnPoint);

    public void Initialize(Vector3 patrolCenter, Vector3 spawnPoint)
    {
        // With the default patrolDistance of 3 this gives 4.95, so a single patrol leg from the
        // centre stays inside the area.
        PatrolRadius = PatrolRadiusMultiplier * patrolDistance;
        PatrolCentre = patrolCenter;
        SpawnPoint = spawnPoint;
    }

    public void SetCanPatrol() => idleTime = maxIdleTime;

    public void UpdateIdleTime() => idleTime += Time.Delta;

    public void SetAgentSpeed(float speed) => agent.Speed = speed;

    public void Stop(bool isStopped) => agent.IsHalted = isStopped;

    public void ResetPath() => agent.DropRoute();

    public void MoveModel(float height) => agentModel.Shift(height);

    public void UpdatePlayerTargetTransform(AggroTarget player) => TargetPlayer = player;

    public void SetAutoChase(AggroTarget? player)
    {
        EnableObstacle(false);
        TargetPlayer = player;
        agent.StopDistance = attackingDistance;
        agent.MovesObject = EnableChangeAgentUpdates;
    }

    /// <summary>An enemy moved by its clips first comes to a stop, and becomes an obstacle a moment later.</summary>
    public void EnableObstacle(bool enabled)
    {
        shouldBeAgentActive = !enabled;
        // Switches at once if the agent drives the object, if the enemy is to walk again, or if
        // the agent is already off. Otherwise OnFrame makes the switch after the enemy has come to
        // rest.
        if (EnableChangeAgentUpdates || !enabled || !agent.Enabled)
            SwitchAgentAndObstacle();
    }

    public void ChangePath(Vector3 target, bool force)
    {
        // Unforced requests are dropped, not queued, while a route is being worked out or too soon
        // after the last change, so a chase does not restart the search over and over. The timer
        // only grows in UpdateAgent.
        if (!force && (timeWithoutTargetUpdate <= minimumTimeWithoutAggroTargetUpdate || agent.IsRoutePending))
            return;

        if (ShouldUpdateCurrentTarget)
            CurrentTarget = target;
        else
            UpdatePathToNewTarget(target);
    }

    public void ChangePathToTarget()
    {
        if (!TargetPlayer.Exists())
            return;

        ChangePath(TargetPlayer.TargetTransform.Position, force: false);
        idleTime = 0;
    }

    public void GoToSpawnPoint()
    {
        ChangePath(SpawnPoint, force: true);
        // Has to follow ChangePath, which sets the timer to zero. With the default of 1, above the
        // 0.1 that ChangePath asks for, an unforced change is held up only by a pending route, not
        // by the timer.
        timeWithoutTargetUpdate = MinimumTimeWithoutTargetUpdate;
    }

    /// <summary>Puts the enemy back where it rose, unless it can have walked to where it is.</summary>
    public void ReturnIfAstray()
    {
        if (Vector3.Distance(Transform.Position, SpawnPoint) > LongestRun || !WalkWorld.TryNearest(Transform.Position, LongestStepAside, out _))
            agent.Teleport(SpawnPoint);
    }

    /// <summary>Heads for the mesh point nearest to the far end of the range, unless that is too close to be worth it.</summary>
    public bool TryChangePathToPointInDirection(Vector3 direction, MinMax<float> distance, out Vector3 target)
    {
        // For a range of 4 to 10 this aims 10 away and searches the mesh within 12 of that point.
        // If the nearest spot lies only 3 from the enemy the call fails, and target still holds
        // the rejected point.
        target = Transform.Position + direction * distance.Max;
        if (!WalkWorld.TryNearest(target, FleeSampleMultiplier * distance.Max, out var onMesh))
            return false;

        target = onMesh;
        if (Vector3.Distance(Transform.Position, target) <= distance.Min)
            return false;

        ChangePath(target, force: true);
        idleTime = 0;
        SetDestination(CurrentTarget);
        return true;
    }

    public void AssignPatrolTarget(bool force)
    {
        if (!CanPatrol && !force)
            return;

        // Normalizing makes each leg a full patrolDistance long, in a random direction on the
        // level.
        var point = Transform.Position + Rng.InSphere().Flat.Normalized * patrolDistance;
        if (WalkWorld.TryNearest(point, PatrolDistanceMultiplierToSamplePos * patrolDistance, out var onMesh))
            point = onMesh;

        ChangePath(BoundToPatrolArea(point), force: true);
        idleTime = 0;
    }

    public void SetDestination(Vector3 destination)
    {
        // If the agent refuses the destination, the arrival flag stays as it was, so the old
        // arrival is not reported a second time.
        if (agent.GoTo(destination))
            wasReachDestinationCalled = false;
    }

    public void UpdatePathDestination()
    {
        // Off the mesh the destination stays queued, to be tried again on the next call.
        if (newDestination is not { } destination || !agent.IsOnMesh)
            return;

        SetDestination(destination);
        newDestination = null;
    }

    /// <summary>Gives the agent its destination again if it has lost it, as it does whenever it is switched off.</summary>
    public void UpdateDestination()
    {
        if (!agent.IsOnMesh || agent.IsRoutePending)
            return;

        // Two cases need a new order: the agent has no route and an invalid status, or the enemy
        // stands where the agent was sent while CurrentTarget lies elsewhere.
        if ((!agent.HasRoute && agent.RouteStatus == RouteStatus.Invalid) || (IsAt(agent.Destination) && !IsAt(CurrentTarget)))
            SetDestination(CurrentTarget);
    }

    public void UpdateAgent()
    {
        // Checked ahead of the early return, so an arrival is reported even while path updates are
        // switched off.
        if (!wasReachDestinationCalled && HasArrived())
        {
            wasReachDestinationCalled = true;
            OnDestinationReached?.Invoke(this);
        }

        if (!ShouldUpdatePathDestination)
            return;

        UpdatePathDestination();
        timeWithoutTargetUpdate += Time.Delta;
        if (ShouldUpdateCurrentTarget)
        {
            if (agent.IsRouteStale)
                ResetPath();

            // Any halt counts as idling, with or without a route, and walking along one starts the
            // count anew. At maxIdleTime CanPatrol turns true.
            idleTime = HasPath && IsWalking ? 0 : idleTime + Time.Delta;
        }

        // Covers an enemy that still has speed but no route left. It does not look at the arrival
        // flag, so listeners can be called on several updates in a row.
        if (!HasPath && !agent.IsRoutePending && IsWalking)
            OnDestinationReached?.Invoke(this);
    }

    /// <summary>True when the agent has ended up somewhere other than where it was sent, or has nowhere left to go.</summary>
    public bool CheckIfDestinationHadError()
    {
        var isAtEnd = agent is { IsOnMesh: true, IsRoutePending: false } && Scalar.NearlyEqual(agent.DistanceLeft, 0);
        // Once an arrival has been noted, a complete route is enough for true. Before that, the
        // agent must be at the end of its way, with a partial route or a destination that differs
        // from CurrentTarget.
        var hasFailed = wasReachDestinationCalled
            ? agent.RouteStatus == RouteStatus.Complete
            : isAtEnd && (agent.RouteStatus == RouteStatus.Partial || !agent.Destination.ArePointsCloseEnough(CurrentTarget));
        // Asking has a side effect: a failure counts as an arrival, so UpdateAgent will not report
        // one for the same route.
        wasReachDestinationCalled |= hasFailed;
        return hasFailed;
    }

    public void Move(bool isChasing, Transform? lookRotationTarget = null)
    {
        if (!agent.IsOnMesh)
            return;

        Stop(false);
        // With something to look at, the agent must not turn the object along its course, or it
        // would work against TurnTowards below.
        agent.TurnsObject = EnableChangeAgentUpdates && lookRotationTarget is null;
        if (!EnableChangeAgentUpdates)
        {
            PullTowardsAgent();
        }
        else
        {
            // A chaser gets its full speed in the desired direction at once, without speeding up
            // or braking.
            if (isChasing)
                agent.Velocity = agent.DesiredVelocity.Normalized * agent.Speed;

            // OnEnable leaves MovesObject off until SetAutoChase sets it, so until then the object
            // has to be put where the agent is by hand.
            if (!agent.MovesObject)
                Transform.Position = agent.Position;
        }

        TurnTowards(lookRotationTarget is null ? agent.DesiredVelocity : lookRotationTarget.Position - Transform.Position);
    }

    public void TurnTowards(Vector3 direction)
    {
        // A direction that is zero or straight up has no usable yaw.
        if (direction.Flat.LengthSquared() < NegligibleSquaredLength)
            return;

        Transform.Rotation = Quaternion.Approach(Transform.Rotation, Quaternion.FromYaw(direction.Yaw), RotationSpeedInAngles * Time.Delta);
    }

    /// <summary>Pushes the enemy over the mesh, whether it walks or stands.</summary>
    public void Shove(Vector3 offset)
    {
        // The search reaches only as far as the push is long, so a shove off the edge ends near it
        // or does nothing. Object and agent are both moved, as otherwise one would drag the other
        // back.
        if (!WalkWorld.TryNearest(Transform.Position + offset, offset.Length(), out var ground))
            return;

        Transform.Position = ground;
        agent.Position = ground;
    }

    internal void AnnouncePathToSpawnEnded() => OnPathToSpawnEnded?.Invoke();

    protected override void OnCreate()
    {
        agent.Priority = Rng.Range(0, LowestPriority);
        agent.BrakesEarly = false;
        // Taken before SetAutoChase can overwrite it with the attacking distance; OnEnable puts it
        // back.
        restingStopDistance = agent.StopDistance;
    }

    protected override void OnEnable()
    {
        agent.MovesObject = false;
        agent.TurnsObject = EnableChangeAgentUpdates;
        agent.StopDistance = restingStopDistance;
        Stop(false);
        if (Get<IEnemyStats>() is { } stats)
            attackingDistance = stats.AttackRange - stoppingDistanceBuffer;

        currentTarget = Transform.Position;
        newDestination = null;
        TargetPlayer = null;
        idleTime = 0;
        MinPatrolTime = 0;
    }

    protected override void OnDisable()
    {
        agent.Enabled = false;
        obstacle.Enabled = false;
        obstacleSwitchTime = null;
        // Back to the default for the next time it is enabled; whoever lets clips move the enemy
        // has to clear it again, as EnemyApplyRootMotionController does in its OnEnable.
        EnableChangeAgentUpdates = true;
    }

    protected override void OnFrame()
    {
        if (EnableChangeAgentUpdates || !agent.Enabled)
            return;

        PullTowardsAgent();
        if (shouldBeAgentActive || agent.Velocity.LengthSquared() > StandingSquaredSpeed)
            obstacleSwitchTime = null;
        else if (Time.Now >= (obstacleSwitchTime ??= Time.Now + disableAgentDelay))
            SwitchAgentAndObstacle();
    }

    private bool IsAt(Vector3 point) => Vector3.DistanceSquared(Transform.Position, point) <= MinSquaredDistanceBetweenPoints;

    private bool HasArrived() =>
        agent is { IsOnMesh: true, IsRoutePending: false, RouteStatus: RouteStatus.Complete } && agent.DistanceLeft <= agent.StopDistance;

    private void UpdatePathToNewTarget(Vector3 destination)
    {
        newDestination = destination;
        timeWithoutTargetUpdate = 0;
    }

    private void SwitchAgentAndObstacle()
    {
        // Afterwards exactly one of the two is on, and any countdown is void.
        obstacle.Enabled = !shouldBeAgentActive;
        agent.Enabled = shouldBeAgentActive;
        obstacleSwitchTime = null;
    }

    private void PullTowardsAgent()
    {
        var lag = agent.Position - Transform.Position;
        // Small lags are left alone. Beyond the agent's radius a tenth of the gap is closed per
        // call: a lag of 0.6 shrinks to 0.54, which avoids a visible jump.
        if (lag.Length() > agent.Radius)
            Transform.Position = agent.Position - AgentPositionCorectionMultiplier * lag;
    }

    private Vector3 BoundToPatrolArea(Vector3 point)
    {
        if (Vector3.Distance(point, PatrolCentre) <= PatrolRadius)
            return point;

        // Brings the point two agent radii inside the edge: 3.95 from the centre for a patrol
        // radius of 4.95 and an agent radius of 0.5. If no mesh is near, the point outside the
        // area is used after all.
        var inside = PatrolCentre + (point - PatrolCentre).Normalized * (PatrolRadius - 2 * agent.Radius);
        return WalkWorld.TryNearest(inside, PatrolRadius, out var onMesh) ? onMesh : point;
    }
}
