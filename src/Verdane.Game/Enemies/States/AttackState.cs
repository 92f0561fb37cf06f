/*
 * Holds the enemy still and starts strikes while its target is within reach. The transition
 * condition and Tick both judge reach through CanHit, and Strike starts the blow and subscribes
 * EndAttack to its end, which begins the cooldown and lifts the obstacle. A path that ends near
 * the target leaves a note in isDestinationStalled, which the next look at the condition uses up.
 */
namespace Verdane.Game.Enemies;

/// <summary>Stands and strikes. A proxy cannot judge the reach, so it strikes whenever it is in this state.</summary>
public sealed class AttackState : EnemyState
{
    private bool isDestinationStalled;

    public override bool IsTransitionConditionMeet
    {
        get
        {
            if (Target is not { } target || Attack.IsClosingIn)
                return false;

            // A stall counts for one look only.
            var wasStalled = isDestinationStalled;
            // Reading this property changes state, so two reads in a row can differ. Without a
            // target, or while closing in, the early return leaves the stall noted.
            isDestinationStalled = false;
            return Attack.IsAttacking || (wasStalled && target.IsOpenToBlows) || CanHit(target);
        }
    }

    private ZombieAttack Attack => Enemy.enemyAttack;

    /// <summary>
    /// Kept in one instance, so subscribing again for each strike allocates no new delegate.
    /// </summary>
    private Action OnAttackEnd => field ??= EndAttack;

    public override void OnStartStateMachine()
    {
        Aggro.OnAggroTargetChanged += _ => Attack.SetCooldownOnFirstAttack();
        Agent.OnDestinationReached += _ => isDestinationStalled |= IsSpawned && Target is { } target && CanHitFromStandstill(target);
    }

    public override void OnEnter()
    {
        Animator.ResetStopAttackingImmediately();
        if (Target is { } target)
            Strike(target);

        isDestinationStalled = false;
    }

    public override void Tick()
    {
        Agent.Stop(true);
        if (Target is not { } target)
            return;

        if (Attack.ShouldRotateToTarget)
            Enemy.RotateToTarget(target.TargetTransform.Position);

        if (!Attack.IsAttacking && (!HasAuthority || CanHit(target)))
            Strike(target);
    }

    /// <summary>
    /// The proxy test must come before IsAttacking is cleared below, or the animation would never
    /// be cut off. EndAttack is called directly, so the cooldown starts and the obstacle goes even
    /// when no end of a strike was announced.
    /// </summary>
    public override void OnExit()
    {
        if (IsProxy && Attack.IsAttacking)
            Animator.StopAttackingImmediately();

        isDestinationStalled = false;
        Attack.StopAttack();
        Attack.IsAttacking = false;
        EndAttack();
    }

    /// <summary>
    /// Either the target is in normal reach with the cooldown over, or the agent is too close to
    /// walk on and the standstill reach decides.
    /// </summary>
    private bool CanHit(AggroTarget target)
    {
        if (!target.IsOpenToBlows)
            return false;

        var point = target.TargetTransform.Position;
        return (Attack.CanAttack(point) && !Attack.IsOnAttackCooldown())
            || (Agent.IsDestinationTooCloseToMove(point) && CanHitFromStandstill(target));
    }

    /// <summary>An enemy that can get no nearer lunges a little further.</summary>
    private bool CanHitFromStandstill(AggroTarget target) =>
        target.IsOpenToBlows && Attack.IsRested && Attack.CanAttackIfMovementStalled(target.TargetTransform.Position);

    private void Strike(AggroTarget target)
    {
        Aggro.ResetInteractionTime();
        Attack.StartAttack(target);
        target.BraceForBlow(Attack.ExpectedDamage, Enemy.EnemyStats.DifficultyLevel);
        // Removing first keeps a single subscription if an earlier strike never reported its end.
        // Otherwise EndAttack would run twice.
        Attack.OnAttackEnd -= OnAttackEnd;
        Attack.OnAttackEnd += OnAttackEnd;
        Agent.EnableObstacle(true);
    }

    private void EndAttack()
    {
        Attack.OnAttackEnd -= OnAttackEnd;
        Attack.SetCooldownOnAttack();
        Agent.EnableObstacle(false);
    }
}
