namespace Verdane.Game.Enemies;

/// <summary>
/// An enemy's way of hurting its target. Every peer plays the attack and gets its clip events, but only the peer that owns the victim
/// judges whether a blow lands: what a player has dodged on their own screen never hits them.
/// </summary>
public abstract class ZombieAttack : NetComponent
{
    protected const float VerticalDistanceToAllowAttack = 2.5f;

    private const float AdditionalRangeWhenMovementStalled = 1;
    private const int NoItem = -1;

    private static readonly Vector3 ArmHeight = Vector3.Up * 1.2f;

    public readonly WiredEvent OnAttackStart = new();
    public readonly WiredEvent OnAttackEffect = new();

    [Wired] internal NPCAnimator animator;
    [Wired] internal EnemySoundPlayer soundPlayer;
    internal int difficultyLevel;
    internal float attackInterval;
    internal float defaultCooldownOnFirstAttack = 0.5f;

    private float timeToFirstAttack;
    private float lastAttackTime = float.NegativeInfinity;

    public event Action<IDamageable>? OnPlayerHit;

    public event Action? OnAttackEnd;

    public bool IsAttacking { get; set; }

    public float AttackRange => Stats.AttackRange;

    public float ExpectedDamage => Stats.AttackDamage;

    /// <summary>Neither the wait before the first attack nor the one between attacks is running.</summary>
    public bool IsRested => Time.Now >= timeToFirstAttack && Time.Now >= lastAttackTime + attackInterval;

    public virtual bool ShouldRotateToTarget => true;

    /// <summary>The attack has begun with a run-up, so the enemy must not stop yet.</summary>
    public virtual bool IsClosingIn => false;

    protected IEnemyStats Stats { get; private set; } = null!;

    protected AggroTarget? Target { get; set; }

    public abstract bool CanAttack(Vector3 point);

    public abstract void StopAttack();

    public virtual bool HasApproachedTarget(Vector3 point) => false;

    public virtual bool CanAttackIfMovementStalled(Vector3 point) =>
        !IsAttacking
        && HorizontalDistance(point) <= AttackRange + AdditionalRangeWhenMovementStalled
        && VerticalDistance(point) < VerticalDistanceToAllowAttack
        && !IsBehindWall(point);

    /// <summary>Whether a wall is in the way. Nobody strikes through one: they go round it.</summary>
    public bool IsBehindWall(Vector3 point)
    {
        var arm = Transform.Position + ArmHeight;
        var walls = LayersConverter.GetLayerMask(LayerType.WorldCollision);
        return Probe.CastLine(arm, point with { Y = MathF.Max(arm.Y, point.Y) }, out _, walls, triggers: false);
    }

    public virtual bool IsOnAttackCooldown() => !IsRested;

    public void SetCooldownOnFirstAttack() => timeToFirstAttack = Time.Now + defaultCooldownOnFirstAttack;

    public void SetCooldownOnAttack() => lastAttackTime = Time.Now;

    public void StartAttack(AggroTarget target)
    {
        // What the last attack left running must not end this one.
        CancelCalls();
        SetCooldownOnAttack();
        Target = target;
        IsAttacking = true;
        Attack(target);
        OnAttackStart.Raise();
    }

    public DamageInfo CreateDamage(int damage)
    {
        if (Stats is EnemyStats { scalableEnemyStats: var balance })
            damage = balance.ShouldConsiderLevelDifferenceDamageBoost ? Boost(damage, balance) : balance.GetZombieDamage(difficultyLevel);

        return new DamageInfo { damage = damage, from = Transform, byItemId = NoItem };
    }

    protected abstract void Attack(AggroTarget target);

    protected void PlayRandomBlow() => animator.Attack(Rng.Range(0, EnemyMotion.AttackAnimationsCount));

    protected void AnnounceAttackEnd() => OnAttackEnd?.Invoke();

    protected float HorizontalDistance(Vector3 point) => (point - Transform.Position).Flat.Length();

    protected float VerticalDistance(Vector3 point) => MathF.Abs(point.Y - Transform.Position.Y);

    /// <summary>The target, if this peer owns it and it is still within reach.</summary>
    protected AggroTarget? VictimWithin(float reach) =>
        Target.OrNull() is { HasAuthority: true } victim && HorizontalDistance(victim.TargetTransform.Position) <= reach ? victim : null;

    protected void Hurt(AggroTarget victim, int damage)
    {
        victim.Health.GiveDamage(CreateDamage(damage));
        OnPlayerHit?.Invoke(victim.Health);
    }

    /// <summary>A blow misses a target that has stepped away, and comes to nothing while the enemy reels.</summary>
    protected void LandBlow(float extraReach)
    {
        if (animator.IsInGetHitAnimation || VictimWithin(AttackRange + extraReach) is not { } victim)
            return;

        Hurt(victim, Stats.AttackDamage);
        soundPlayer.PlayAttackSound();
    }

    protected override void OnCreate() => Stats = Require<IEnemyStats>();

    protected override void OnDisable()
    {
        CancelCalls();
        IsAttacking = false;
        Target = null;
    }

    private int Boost(int damage, ScalableZombieStats balance)
    {
        var difference = difficultyLevel - PlayerCustomPropertiesController.GetLocalProperties().Level;
        if (difference <= EnemyStats.HighDifficultyLevelDifference)
            return damage;

        var factor = balance.difficultyCurveDamageBoost is { } bonus
            ? 1 + bonus.Evaluate(difference)
            : EnemyStats.HighDifficultyDamageBonusMultiplier;
        return (int)(damage * factor);
    }
}
