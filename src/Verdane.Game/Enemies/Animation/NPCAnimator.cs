/*
 * Turns the calls of enemy code into parameters and triggers of the motion graph. The peer with
 * authority draws gait, rising speed and idle action into synced properties, and their change
 * callbacks write them to the graph. The rest is set on the local graph alone, so it shows only on
 * peers where the call is made. OnSpawned writes the starting values, and later changes of speed
 * go through SetMovementSpeedMultiplier.
 */
namespace Verdane.Game.Enemies;

/// <summary>Drives an enemy's motion graph. Its gait, rising speed and idle action are the same on every peer.</summary>
public sealed partial class NPCAnimator : NetComponent
{
    /// <summary>
    /// What GetRandomAnimationId gives when it has no clip to offer. RunDeath hands it to the graph
    /// unchanged, while Die(int) takes a negative number as a request to draw a death.
    /// </summary>
    public const int AnyDeath = -1;

    /// <summary>
    /// Marks the synced index as empty. The graph is sent EnemyMotion.NoIdleAction instead, which
    /// is a different number.
    /// </summary>
    private const int NoIdleAction = -1;

    [Wired] internal MotionPlayer animator;
    internal MinMax<float> respawnSpeedMultiplierRange = (0.6f, 1.6f);
    internal float attackAnimationSpeedMultiplier = 1;
    internal float walkAnimationSpeedMultiplier = 1.5f;
    internal float chaseAnimationSpeedMultiplier = 1.3f;
    internal float runAnimationSpeedMultiplier = 1;
    internal List<DeathAnimationsData> deathAnimationsData = [];
    internal bool hasRespawnAnimation;
    internal int numberOfIdleActions;
    internal bool[] hasIdleActionStart = [];
    internal bool[] hasIdleActionEnd = [];

    /// <summary>
    /// The multiplier now in force, kept so that SetMovementSpeedMultiplier can tell a real change
    /// from a repeat.
    /// </summary>
    private float movementSpeedMultiplier = 1;

    [Synced(OnChange = nameof(ShowIdleAction))] public partial int CustomIdleActionNetworked { get; set; } = NoIdleAction;

    [Synced(Accuracy = 0.001f, OnChange = nameof(ShowVariants))] public partial float MovementAnimationTypeNetworked { get; set; }

    [Synced(Accuracy = 0.001f, OnChange = nameof(ShowVariants))] public partial float RespawnSpeedMultiplierNetworked { get; set; } = 1;

    public MotionPlayer Animator => animator;

    public EnemyMovementStateManager? EnemyMovementManager => animator.Watcher<EnemyMovementStateManager>();

    public EnemyAlertedStateManager? EnemyAlertedStateManager => animator.Watcher<EnemyAlertedStateManager>();

    public EnemyGetHitAnimatorManager? EnemyGetHitAnimatorManager => animator.Watcher<EnemyGetHitAnimatorManager>();

    public bool IsInGetHitAnimation => EnemyGetHitAnimatorManager is { IsInGetHitAnimation: true };

    /// <summary>
    /// A trigger that is still waiting counts as well, which closes the gap between the call to
    /// Respawn and the graph's entry into the Rise state.
    /// </summary>
    public bool IsRising =>
        hasRespawnAnimation && (animator.IsWaiting(EnemyMotion.Respawn) || animator.Status().State?.Name == EnemyMotion.RiseState);

    public bool IsMoving
    {
        get => animator.Get(EnemyMotion.IsMoving);
        set
        {
            // Compares with the old value, so it must come before the parameter is written.
            // Setting true again while moving leaves the idle action alone.
            if (value && !IsMoving)
                EndCustomIdleAction();

            animator.Set(EnemyMotion.IsMoving, value);
        }
    }

    public bool IsChasing
    {
        get => animator.Get(EnemyMotion.IsChasing);
        set
        {
            animator.Set(EnemyMotion.IsChasing, value);
            // Tied to chasing, so that RunDeath clears both by setting IsChasing to false.
            animator.Set(EnemyMotion.AggressiveIdle, value ? 1 : 0);
        }
    }

    public bool IsRunning
    {
        get => animator.Get(EnemyMotion.IsRunning);
        set => animator.Set(EnemyMotion.IsRunning, value);
    }

    public bool IsSteppingBack
    {
        get => animator.Get(EnemyMotion.IsSteppingBack);
        set => animator.Set(EnemyMotion.IsSteppingBack, value);
    }

    public bool IsRepositioning
    {
        get => animator.Get(EnemyMotion.IsRepositioning);
        set => animator.Set(EnemyMotion.IsRepositioning, value);
    }

    public float VelocityX
    {
        get => animator.Get(EnemyMotion.VelocityX);
        set => animator.Set(EnemyMotion.VelocityX, value);
    }

    public float VelocityZ
    {
        get => animator.Get(EnemyMotion.VelocityZ);
        set => animator.Set(EnemyMotion.VelocityZ, value);
    }

    public void RandomCustomIdleAction()
    {
        // An enemy without idle actions keeps NoIdleAction. The synced property is written without
        // a check here, so this is for the peer that has authority.
        if (numberOfIdleActions > 0)
            CustomIdleActionNetworked = Rng.Range(0, numberOfIdleActions);
    }

    public void EndCustomIdleAction()
    {
        // Movement may start on a peer without authority, which must not write the synced value
        // and learns of the end through ShowIdleAction.
        if (HasAuthority)
            CustomIdleActionNetworked = NoIdleAction;
    }

    public void Attack(int attackType)
    {
        animator.Fire(EnemyMotion.Attack);
        animator.Set(EnemyMotion.AttackType, attackType);
    }

    public void GetHit(int hitType)
    {
        animator.Fire(EnemyMotion.Hit);
        animator.Set(EnemyMotion.HitType, hitType);
    }

    public void Die(int deathType)
    {
        // A negative type names no clip, so one is drawn as for a soft hit that throws the enemy
        // back.
        if (deathType < 0)
            Die(HitImpactDirection.Back, isSoftImpact: true);
        else
            RunDeath(deathType);
    }

    public void Die(HitImpactDirection direction, bool isSoftImpact)
    {
        // A direction without an entry of its own uses the first one, so the list must hold at
        // least one entry.
        var deaths = deathAnimationsData.Find(entry => entry.hitImpactDirection == direction) ?? deathAnimationsData[0];
        RunDeath(deaths.GetRandomAnimationId(isSoftImpact));
    }

    public void RunDeath(int deathType)
    {
        IsChasing = false;
        animator.Fire(EnemyMotion.Death);
        animator.Set(EnemyMotion.DeathType, deathType);
    }

    public void Respawn(bool state)
    {
        // Withdraws the opposite trigger if the graph has not used it yet, or an enemy that has
        // just risen could still play its death. With false, only a pending rise is cancelled.
        animator.Clear(state ? EnemyMotion.Death : EnemyMotion.Respawn);
        if (state)
            animator.Fire(EnemyMotion.Respawn);
    }

    public void Alarm() => animator.Fire(EnemyMotion.Alarm);

    public void RunJump() => animator.Fire(EnemyMotion.RunJump);

    public void StopAttackingImmediately() => animator.Fire(EnemyMotion.StopAttacking);

    public void ResetStopAttackingImmediately() => animator.Clear(EnemyMotion.StopAttacking);

    /// <summary>
    /// The trigger's name is the enum member's name, so renaming a member of POIActions breaks its
    /// link with the graph.
    /// </summary>
    public void SetPOIAction(POIActions action) => animator.Fire(EnemyMotion.TriggerOf(action));

    public void SetMovementSpeedMultiplier(float multiplier)
    {
        // Saves three writes to the graph when a caller repeats the same value.
        if (Scalar.NearlyEqual(multiplier, movementSpeedMultiplier))
            return;

        movementSpeedMultiplier = multiplier;
        ShowGaitSpeeds();
    }

    protected override void OnSpawned()
    {
        if (HasAuthority)
        {
            const int variants = EnemyMotion.MovementAnimationTypeCount;
            // The draw runs from 0 to 5 and is divided by 5, so a draw of 3 gives 0.6. The float
            // divisor prevents an integer division, which would leave only 0 and 1.
            MovementAnimationTypeNetworked = Rng.Range(0, variants) / (variants - 1f);
            RespawnSpeedMultiplierNetworked = Rng.Range(respawnSpeedMultiplierRange.Min, respawnSpeedMultiplierRange.Max);
        }

        // Drops a multiplier left from an earlier spawn of the same object, before ShowGaitSpeeds
        // uses it.
        movementSpeedMultiplier = 1;
        // Called outright because a change callback cannot be relied on here: a drawn gait of 0
        // equals the property's default.
        ShowVariants();
        ShowGaitSpeeds();
        animator.Set(EnemyMotion.AttackSpeed, attackAnimationSpeedMultiplier);
        animator.Set(EnemyMotion.HasRespawn, hasRespawnAnimation);
    }

    private void ShowGaitSpeeds()
    {
        // With the default factors, a multiplier of 2 gives 3 for walking, 2.6 for chasing and 2
        // for running.
        animator.Set(EnemyMotion.WalkSpeed, walkAnimationSpeedMultiplier * movementSpeedMultiplier);
        animator.Set(EnemyMotion.ChaseSpeed, chaseAnimationSpeedMultiplier * movementSpeedMultiplier);
        animator.Set(EnemyMotion.RunSpeed, runAnimationSpeedMultiplier * movementSpeedMultiplier);
    }

    private void ShowVariants()
    {
        animator.Set(EnemyMotion.MovementAnimationType, MovementAnimationTypeNetworked);
        animator.Set(EnemyMotion.RespawnSpeed, RespawnSpeedMultiplierNetworked);
    }

    private void ShowIdleAction()
    {
        var action = CustomIdleActionNetworked;
        if (action < 0)
        {
            // Leaves the start, end and previous parameters as they are, so the graph can still
            // tell which action is ending and whether it has an end clip.
            animator.Set(EnemyMotion.CustomIdleAction, EnemyMotion.NoIdleAction);
            return;
        }

        // An array too short for the index counts as false, so an action without an entry has no
        // start or end clip.
        animator.Set(EnemyMotion.IdleActionHasStart, hasIdleActionStart.ElementAtOrDefault(action));
        animator.Set(EnemyMotion.IdleActionHasEnd, hasIdleActionEnd.ElementAtOrDefault(action));
        animator.Set(EnemyMotion.PreviousIdleAction, EnemyMotion.IdleActionStep * action);
        // Action 4 is sent as 0.1 * 4 = 0.4. It comes last, when the parameters that describe the
        // action are already set.
        animator.Set(EnemyMotion.CustomIdleAction, EnemyMotion.IdleActionStep * action);
    }
}
