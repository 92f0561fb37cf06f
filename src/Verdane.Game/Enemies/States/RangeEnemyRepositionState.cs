/*
 * Moves a ranged enemy while its attack cools down or its target is too close. On entry and at
 * each arrival, the authority's ChooseDestination takes a wanted direction from MovementDirection
 * and tries turns away from it until one has a complete route. Tick smooths the walking direction
 * for the animator and publishes it with the rotation, and the change handlers apply both. OnExit
 * must drop the arrival handler, or it would go on choosing points in other states.
 */
namespace Verdane.Game.Enemies;

/// <summary>Between shots a ranged enemy backs off or circles, always facing its target.</summary>
public sealed partial class RangeEnemyRepositionState : EnemyState
{
    /// <summary>
    /// Turns from the wanted direction, smallest first and on alternating sides, so the first that
    /// works strays least from it.
    /// </summary>
    private static readonly float[] MovementDirectionOffsetAngles = [0, 30, -30, 60, -60, 90, -90, 120, -120, 150, -150, 180];

    [Wired] internal EnemyRangeAttack enemyRangeAttack;
    internal float movementSpeed = 1;
    internal float maxAroundPlayerAngleDifference = 40;
    internal MinMax<float> repositionToPlayerDistanceMultiplier = (0.2f, 0.45f);
    internal MinMax<float> repositionDistanceToAttackRange = (0.1f, 0.3f);
    internal float velocityLerpSpeed = 4;

    /// <summary>
    /// Reused for each search; only the returned status matters here.
    /// </summary>
    private readonly Route route = new();
    private Vector3 velocity;

    [Synced(Accuracy = 0.001f, OnChange = nameof(ShowVelocity))] public partial Vector2 AnimatorVelocity { get; set; }

    [Synced(Accuracy = 0.001f, OnChange = nameof(FollowRotation), ProxiesOnly = true)]
    public partial Quaternion Rotation { get; set; } = Quaternion.Identity;

    public override bool IsTransitionConditionMeet =>
        Target is { } target && (MustBackOff(target) || enemyRangeAttack.IsOnAttackCooldown());

    /// <summary>
    /// How far to move, as shares of the attack range: a range of 10 gives 1 to 3.
    /// </summary>
    private MinMax<float> RepositionDistanceRange =>
        (enemyRangeAttack.Range * repositionDistanceToAttackRange.Min, enemyRangeAttack.Range * repositionDistanceToAttackRange.Max);

    public override void OnEnter()
    {
        Agent.EnableObstacle(false);
        Agent.SetAgentSpeed(movementSpeed);
        Agent.ResetPath();
        Animator.IsRunning = false;
        Animator.IsRepositioning = true;
        Animator.IsMoving = true;
        Animator.IsSteppingBack = true;
        velocity = Vector3.Zero;
        Agent.OnDestinationReached += ChooseDestination;
        ChooseDestination(Agent);
    }

    public override void Tick()
    {
        Agent.UpdateDestination();
        Agent.UpdateAgent();
        Agent.Move(isChasing: false, Target?.TargetTransform);
        var wanted = Transform.ToLocalDirection(Agent.agent.DesiredVelocity).Normalized;
        // Eases towards the local walking direction, so the blended animation does not jump when
        // the path turns. At the default speed, a tick of 0.05 seconds gives a step of 0.2.
        velocity = Vector3.Approach(velocity, wanted, velocityLerpSpeed * Time.Delta);
        if (HasAuthority)
        {
            AnimatorVelocity = velocity.XZ;
            Rotation = Transform.Rotation;
        }
    }

    public override void OnExit()
    {
        Agent.OnDestinationReached -= ChooseDestination;
        Animator.IsRepositioning = false;
        Animator.IsSteppingBack = false;
        Animator.IsMoving = false;
        Animator.IsRunning = false;
    }

    /// <summary>
    /// Closeness alone is not enough: the enemy must also be between attacks, unblocked and with a
    /// clear shot. Otherwise only the cooldown brings it here.
    /// </summary>
    private bool MustBackOff(AggroTarget target) =>
        enemyRangeAttack is { IsAttacking: false, collisionController.IsBlocked: false }
        && enemyRangeAttack.IsPlayerTooClose(target)
        && enemyRangeAttack.HasClearShot(target.TargetTransform.Position);

    private void ChooseDestination(AgentController agent)
    {
        if (!HasAuthority || Target is not { } target)
            return;

        var direction = MovementDirection(target);
        foreach (var angle in MovementDirectionOffsetAngles)
        {
            // The agent's own answer comes first because it supplies the point. A route that is
            // not complete is turned down, and the next angle is tried.
            if (agent.TryChangePathToPointInDirection(Quaternion.FromYaw(angle) * direction, RepositionDistanceRange, out var point)
                && WalkWorld.FindRoute(Transform.Position, point, route) == RouteStatus.Complete)
            {
                return;
            }
        }

        // Reached only when all twelve directions fail, so the enemy breaks out past its target
        // instead of standing trapped.
        agent.DashPast(target.TargetTransform.Position, RepositionDistanceRange, repositionToPlayerDistanceMultiplier);
    }

    private Vector3 MovementDirection(AggroTarget target)
    {
        var point = target.TargetTransform.Position;
        var away = (Transform.Position - point).Normalized;
        if (enemyRangeAttack.IsPlayerTooClose(target))
            return away;

        var around = Quaternion.FromYaw(Rng.Range(-maxAroundPlayerAngleDifference, maxAroundPlayerAngleDifference)) * away;
        // Aims at a point on the circle of attack range around the target, turned up to 40 degrees
        // either way. With a range of 10 and a turn of 0, an enemy at 6 backs off and one at 14
        // comes closer; a larger turn makes it circle.
        return (point + around * enemyRangeAttack.Range - Transform.Position).Normalized;
    }

    private void ShowVelocity()
    {
        Animator.VelocityX = AnimatorVelocity.X;
        // The synced pair has only two axes, so Y carries the forward part, which was Z.
        Animator.VelocityZ = AnimatorVelocity.Y;
    }

    private void FollowRotation() => Transform.Rotation = Rotation.Normalized;
}
