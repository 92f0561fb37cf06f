namespace Verdane.Game.Items;

/// <summary>A weapon that is swung. The holder's animation opens and closes its trigger, and each target is hit once a swing.</summary>
public sealed class MeleeBehavior : WeaponBehavior
{
    private const float TriggerHitForce = 100;

    [Wired] internal TriggerEvents hitTrigger;
    [Wired] internal Transform hitPoint;
    [Wired] internal SoundSource fireAudioSource;
    internal SceneObject? particleEffects;
    internal DamageType damageType;

    /// <summary>From the holder to the centre of the box that <see cref="HitAllInFront"/> sweeps, in the holder's axes.</summary>
    internal Vector3 characterToMeleeHitboxOffset = new(0, 1, 0.8f);

    internal Vector3 boxCastSize = new(0.4f, 1, 0.4f);

    private readonly List<IDamageable> hitObjs = [];
    private readonly CastHit[] sweepHits = new CastHit[32];
    private PlayerAnimatorEvents? playerAnimatorEvents;
    private bool wasSlashSoundPlayed;

    /// <summary>Raised on the swinging player's own peer, as the trigger opens.</summary>
    public readonly WiredEvent onSlash = new();

    public override DamageType DamageType => damageType;

    /// <summary>Only the local player's weapon follows the animation, so a swing deals its damage on one peer.</summary>
    public override Transform? ItemOwner
    {
        set
        {
            StopFollowingAnimation();
            base.ItemOwner = value;
            if (value is null || value != PlayerIdentity.LocalPlayerInstance?.Transform)
                return;
            playerAnimatorEvents = value.Object.GetInChildren<PlayerAnimatorEvents>(includeInactive: true);
            playerAnimatorEvents?.OnMeleeAttackStart += ActivateSlash;
            playerAnimatorEvents?.OnMeleeAttackEnd += DeactivateSlash;
        }
    }

    public override void Use(Vector3 at, bool use)
    {
        if (use && CanFire)
            Slash(at);
        base.Use(at, use);
    }

    public override void StopUsageEffects() => DeactivateSlash();

    public void Slash(Vector3 at) => ActionType = ItemAction.Use;

    public void ActivateSlash()
    {
        // The weapons waiting in the other slots hear the same animation.
        if (!IsLive)
            return;
        PlaySlashSound();
        particleEffects?.SetActive(true);
        hitObjs.Clear();
        SetHitTriggerActive(true);
        onSlash.Raise();
    }

    public void DeactivateSlash()
    {
        SetHitTriggerActive(false);
        particleEffects?.SetActive(false);
        EndUse();
    }

    public void SetHitTriggerActive(bool active) => hitTrigger.Object.SetActive(active);

    public bool HasPartOfAttackPassed(int part) => part >= 1 && timeToUse >= useTime / part;

    /// <summary>Hits everything ahead of the holder that this swing has not hit yet.</summary>
    public void HitAllInFront()
    {
        if (OwnersPlayerController?.MovementTransformRoot is not { } holder)
            return;
        var center = SweepCenter(holder.Pose);
        foreach (var hit in Sweep(holder.Pose))
        {
            var struck = hit.Collider;
            if (struck.GetInParents<IDamageable>() is { } target && TryClaim(target))
                Strike(target, CreateDamage(struck.ClosestPoint(center), null, TagOf(target), holder.Forward, struck, TriggerHitForce));
        }

        // A pooled weapon outlives the map, which these would keep in memory.
        Array.Clear(sweepHits);
    }

    /// <summary>Whether a swing would hit somebody if the holder turned to them.</summary>
    public bool Reaches(Transform target)
    {
        if (OwnersPlayerController?.MovementTransformRoot is not { } holder)
            return false;
        var isReached = false;
        foreach (var hit in Sweep(new Pose(holder.Position, (target.Position - holder.Position).Yaw)))
            isReached |= hit.Collider.Object.IsInside(target.Object);
        Array.Clear(sweepHits);
        return isReached;
    }

    protected override void EndUse() => wasSlashSoundPlayed = false;

    protected override void OnResetItem() => damageController.ResetBuffEffect();

    protected override void OnCreate() => hitTrigger.onTriggerEnter += OnHitTrigger;

    protected override void OnEnable()
    {
        base.OnEnable();
        canUseFromAnimation = true;
    }

    protected override void OnDisable()
    {
        DeactivateSlash();
        hitObjs.Clear();
        base.OnDisable();
    }

    protected override void OnDestroy()
    {
        StopFollowingAnimation();
        base.OnDestroy();
    }

    private Vector3 SweepCenter(Pose holder) => holder.Position + holder.Rotation * characterToMeleeHitboxOffset;

    private Span<CastHit> Sweep(Pose holder)
    {
        var count = Probe.CastBoxAll(
            SweepCenter(holder), boxCastSize, holder.Rotation, holder.Forward, sweepHits, 2 * boxCastSize.Z, DamageIgnoreMask);
        return sweepHits.AsSpan(0, count);
    }

    private void StopFollowingAnimation()
    {
        playerAnimatorEvents?.OnMeleeAttackStart -= ActivateSlash;
        playerAnimatorEvents?.OnMeleeAttackEnd -= DeactivateSlash;
        playerAnimatorEvents = null;
    }

    private void PlaySlashSound()
    {
        if (wasSlashSoundPlayed)
            return;
        wasSlashSoundPlayed = true;
        fireAudioSource.Play();
    }

    private void OnHitTrigger(Collider other)
    {
        if (!DamageIgnoreMask.Contains(other.Object.Layer) || other.GetInParents<Health>() is not { } health || !TryClaim(health))
            return;
        var position = other.Transform.Position;
        Strike(health, CreateDamage(position, null, TagOf(health), position - hitPoint.Position, other, TriggerHitForce));
    }

    /// <summary>False for whatever this swing has hit already.</summary>
    private bool TryClaim(IDamageable target)
    {
        if (hitObjs.Contains(target))
            return false;
        hitObjs.Add(target);
        return true;
    }
}
