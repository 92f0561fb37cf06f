/*
 * Throws pooled projectiles at a distant target or, with bashWhenClose, strikes a near one.
 * StartAttack in the base class sets Target and IsAttacking and calls Attack, which only picks the
 * animation; the clip's events then do the harm through OnMeleeHitEvent or OnRangedHitEvent. Both
 * finish in EndSequence, which announces the end at once but leaves IsAttacking set until Forget
 * runs, Stats.MaxAttackTime later.
 */
namespace Verdane.Game.Enemies;

/// <summary>Lobs projectiles from a distance, and may bash whoever comes too close.</summary>
public sealed class EnemyRangeAttack : ZombieAttack, IAdditionalAggroStaleCondition
{
    /// <summary>
    /// A starting size, not a limit: Launch makes another projectile when none is idle, and that
    /// one joins the pool too after its burst.
    /// </summary>
    private const int ProjectilesPoolSize = 2;
    private const float ClearShotLineRadiusMultiplier = 2;

    internal float attackRange;
    internal float approachDistance;
    internal float effectiveAttackRangeTreshold = 1;
    internal bool canAvoidObstacles = true;
    internal LayerMask shootingLayerMask;
    [Wired] internal CollisionController collisionController;
    [Wired] internal ExplodingProjectileController projectilePrefab;
    [Wired] internal Transform projectileSpawn;
    internal bool bashWhenClose;
    internal float bashAttackDistance = 2;
    internal bool keepDistance;
    internal float minimumDistanceToKeep = 10;

    private readonly Stack<ExplodingProjectileController> idleProjectiles = [];
    private List<Collider> ownColliders = [];
    /// <summary>
    /// The last answer of HasApproachedTarget, which picks the next limit. With approachDistance 8
    /// and attackRange 15, the enemy walks in to under 8, then stays until the target is 15 away or
    /// covered.
    /// </summary>
    private bool hasApproached;
    private bool isAiming;

    public float Range => attackRange;

    public float AdditionalAggroStaleRange => attackRange;

    public override bool ShouldRotateToTarget => isAiming;

    public override bool CanAttack(Vector3 point) => !IsAttacking && DistanceTo(point) <= attackRange && IsLineOfFireOpen(point);

    public override bool CanAttackIfMovementStalled(Vector3 point) => false;

    /// <summary>An enemy that shoots walks in to its approach distance, and stays until the target is out of range or behind cover.</summary>
    public override bool HasApproachedTarget(Vector3 point) =>
        hasApproached = DistanceTo(point) < (hasApproached ? attackRange : approachDistance) && IsLineOfFireOpen(point);

    public bool IsPlayerTooClose(AggroTarget target) => DistanceTo(target.TargetTransform.Position) <= minimumDistanceToKeep;

    /// <summary>
    /// Sweeps a sphere of twice the projectile's radius, so 0.4 for a radius of 0.2, straight to
    /// the point. The shot is clear if nothing is hit, or if the first thing hit belongs to an
    /// AggroTarget, whichever one that is.
    /// </summary>
    public bool HasClearShot(Vector3 point)
    {
        var line = point - projectileSpawn.Position;
        var radius = ClearShotLineRadiusMultiplier * projectilePrefab.collider.Radius;
        return !Probe.CastSphere(projectileSpawn.Position, radius, line, out var hit, line.Length(), shootingLayerMask, triggers: false)
            || hit.Collider.GetInParents<AggroTarget>() is not null;
    }

    public override void StopAttack() => isAiming = false;

    public void OnMeleeHitEvent()
    {
        if (!IsAttacking)
            return;

        // Reach is Stats.AttackRange plus the threshold, not the attackRange field: 2 and 1 let
        // the blow land up to 3 away.
        LandBlow(effectiveAttackRangeTreshold);
        EndSequence();
        OnAttackEffect.Raise();
    }

    public void OnRangedHitEvent()
    {
        if (!IsAttacking)
            return;

        // A reeling enemy or a vanished target costs the shot, but the sequence must still end
        // below, or IsAttacking would keep CanAttack false.
        if (!animator.IsInGetHitAnimation && Target.Exists())
            Launch(Target.TargetTransform.Position);

        EndSequence();
        OnAttackEffect.Raise();
    }

    protected override void Attack(AggroTarget target)
    {
        isAiming = true;
        var feet = target.FloorTransform.Position;
        // Measured from the target's floor point. At a bashAttackDistance of 2, a target 1.5 away
        // and 1 higher is bashed, while one 3 higher exceeds the vertical limit of 2.5 and is shot
        // at.
        if (bashWhenClose && HorizontalDistance(feet) <= bashAttackDistance && VerticalDistance(feet) < VerticalDistanceToAllowAttack)
            PlayRandomBlow();
        else
            animator.Attack(EnemyMotion.ShootingAttackID);
    }

    protected override void OnStart()
    {
        // Inactive colliders count too, because a projectile takes this list only on its first
        // throw and would hit one that is switched on later.
        ownColliders = Object.GetAllInChildren<Collider>(includeInactive: true);
        for (var count = 0; count < ProjectilesPoolSize; count++)
            idleProjectiles.Push(CreateProjectile());
    }

    protected override void OnPhysicsStep()
    {
        // Goes on only for a target that is set and dead; no target at all also returns here.
        // Forget then clears Target, so the end is not announced again in the next step.
        if (!keepDistance || !HasAuthority || Target is not { Health.IsAlive: false })
            return;

        Forget();
        AnnounceAttackEnd();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        hasApproached = false;
    }

    private float DistanceTo(Vector3 point) => Vector3.Distance(Transform.Position, point);

    private bool IsLineOfFireOpen(Vector3 point) => !canAvoidObstacles || HasClearShot(point);

    private void EndSequence()
    {
        isAiming = false;
        CallAfter(Stats.MaxAttackTime, Forget);
        AnnounceAttackEnd();
    }

    private void Forget()
    {
        Target = null;
        IsAttacking = false;
    }

    private void Launch(Vector3 point)
    {
        // Pooled enemies outlive the map, and their projectiles do not.
        var projectile = idleProjectiles.TryPop(out var idle) && idle.Exists() ? idle : CreateProjectile();
        // The position comes first: ObliqueThrowMovementController works out its arc from it, and
        // ProjectileDamage stores it as the hit's direction.
        projectile.Transform.Position = projectileSpawn.Position;
        projectile.Object.SetActive(true);
        projectile.Initialize(point, ownColliders);
        projectile.projectileDamage.Initialize(CreateDamage(Stats.AttackDamage));
    }

    private ExplodingProjectileController CreateProjectile()
    {
        var projectile = projectilePrefab.Instantiate();
        projectile.Object.SetActive(false);
        projectile.Disabled += idleProjectiles.Push;
        return projectile;
    }
}
