namespace Verdane.Game.Pellam;

/// <summary>
/// A gun that is worked by hand: a trigger with some travel, a magazine, a chamber, and parts that move with every shot.
/// Copies on other peers fire by the trigger value that they are sent, and hurt nothing.
/// </summary>
public class PLMGunBase : PLMFirearm
{
    private PLMGunPart[] animatedParts = [];
    private Routine? cycle;

    public PLMGunBase() => Cooldown = 1 / 15f;

    /// <summary>Raised after every shot, on all peers.</summary>
    public WiredEvent InvokeFiredEffects { get; } = new();

    /// <summary>Raised with the direction of the shot for every hit, on all peers.</summary>
    public event Action<CastHit, Vector3>? OnHitEvent;

    public float TriggerPullThreshold { get; set; } = 0.7f;

    public float TriggerResetThreshold { get; set; } = 0.6f;

    public float BulletSpeed { get; set; } = 40;

    public float BulletLife { get; set; } = 5;

    public bool SlowMotionBulletOnly { get; set; }

    public bool BoltPushedBackAfterEmpty { get; set; } = true;

    public bool AddForceOnHit { get; set; } = true;

    public ItemBehavior? itemBehavior { get; set; }

    /// <summary>Throws out a round that was not fired.</summary>
    public PLMGunEmitterBase? BulletEmitter { get; set; }

    public PLMGunEmitterBase? CasingEmitter { get; set; }

    public PLMTriggerAnimator? TriggerAnimator { get; set; }

    /// <summary>How long slide and bolt take to go back and forth.</summary>
    public float CyclingTime { get; set; }

    public bool AnimateGun { get; set; } = true;

    /// <summary>Whether the local player holds this copy.</summary>
    public bool isLocalPlayerGun { get; set; }

    /// <summary>The trigger as another peer pulls it.</summary>
    public float NetworkedTriggerValue { get; set; }

    public ILocalPlayer? Player => itemBehavior?.ItemOwner.OrNull()?.Object.Get<ILocalPlayer>();

    public bool IsTriggerReset { get; set; }

    public bool IsTriggerPulled { get; set; }

    public bool IsFiring { get; protected set; }

    protected int RoundsFired { get; set; }

    protected float TimeOfLastShot { get; set; } = float.NegativeInfinity;

    public float GetTriggerValue() =>
        !isLocalPlayerGun ? NetworkedTriggerValue : Grabbable.IsHandGrabbed ? Grabbable.HandGrabbers[0].Controller.Trigger : 0;

    public virtual void TriggerPulled()
    {
        if (!CanFire())
        {
            PlayDryFire();
        }
        else if (FireType != FireType.Single)
        {
            if (FireType == FireType.ThreeRoundBurst && IsFiring)
                return;
            IsFiring = true;
            RoundsFired = 0;
        }
        else if (Time.Now - TimeOfLastShot >= Cooldown)
        {
            Shoot();
        }
    }

    /// <summary>A burst that has begun is fired to its end.</summary>
    public virtual void TriggerReleased()
    {
        if (FireType == FireType.Automatic)
            IsFiring = false;
    }

    public virtual void UpdateTriggerAnimation() =>
        TriggerAnimator?.Animate(Grabbable.HandGrabbers.Count == 1 ? GetTriggerValue() : 0);

    /// <summary>Locks an empty gun open.</summary>
    public void CheckAmmo()
    {
        if (OutOfAmmo || !IsBulletChambered)
            OnOutOfAmmo();
    }

    /// <summary>Has the gun pass through these colliders from now on.</summary>
    public virtual void IgnoreCollision(IReadOnlyList<Collider> colliders) => colliders.IgnoreCollision(Grabbable.Colliders);

    /// <summary>A bullet has arrived where it was aimed.</summary>
    public virtual void OnHit(CastHit hit, Vector3 direction)
    {
        OnHitEvent?.Invoke(hit, direction);
        if (!isLocalPlayerGun)
            return;

        var handler = hit.Collider.Get<PLMDamageHandlerBase>();
        if (handler is not null)
        {
            handler.HandleDamageProvider(DamageProvider, hit.Point, direction);
            handler.HandleRayCastHit(DamageProvider, hit);
        }

        if (AddForceOnHit)
            hit.Body?.PushAt(direction.Normalized * Force, hit.Point, PushKind.Impulse);
        Hit.Raise(handler);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CockingHandle?.Released.Add(OnCockingHandleReleased);
        animatedParts = [.. Object.GetAllInChildren<PLMGunPart>(includeInactive: true)];
        BulletEmitter?.Gun = this;
        CasingEmitter?.Gun = this;
    }

    protected override void OnEnable() => CheckAmmo();

    protected override void OnDisable()
    {
        base.OnDisable();
        if (cycle is not { IsRunning: true })
            return;
        cycle.Stop();
        AnimateParts(0, CycleDirection.Forward);
    }

    protected override void OnFrame()
    {
        UpdateTriggerAnimation();
        CheckTriggerPull();
        UpdateShooting();
    }

    /// <summary>A new pull counts only once the trigger has gone back far enough.</summary>
    protected virtual void CheckTriggerPull()
    {
        if (!Grabbable.IsHandGrabbed)
            return;

        var value = GetTriggerValue();
        if (value <= TriggerResetThreshold)
            IsTriggerReset = true;

        if (value > TriggerPullThreshold && IsTriggerReset)
        {
            TriggerPulled();
            (IsTriggerReset, IsTriggerPulled) = (false, true);
        }
        else if (value < TriggerPullThreshold && IsTriggerPulled)
        {
            IsTriggerPulled = false;
            TriggerReleased();
        }
    }

    protected virtual void UpdateShooting()
    {
        if (!IsFiring)
            return;
        if (!CanFire())
            IsFiring = false;
        else if (Time.Now - TimeOfLastShot > Cooldown)
            Shoot();
    }

    protected virtual void Shoot()
    {
        OnShoot();
        AfterFired();
        TimeOfLastShot = Time.Now;
        RoundsFired++;
        if (FireType == FireType.ThreeRoundBurst && RoundsFired >= BurstLength)
            IsFiring = false;
    }

    protected virtual void OnShoot()
    {
        PlaySFX();
        Recoil();
        Smoke();
        MuzzleFlash();
        OnFire(BulletOrigin.Forward);
        IsBulletChambered = false;
        EnableChamberedCasing();
        TryReload();
        if (!OutOfAmmo && AnimateGun)
            Animate();
        else if (OutOfAmmo)
            StayOpen();
        PlayAnimator();
        if (Player?.IsLocalPlayer ?? isLocalPlayerGun)
            Fired.Raise();
        InvokeFiredEffects.Raise();
    }

    protected virtual void AfterFired()
    {
    }

    protected virtual void OnFire(Vector3 direction) => FireBullet(direction);

    /// <summary>The hit is settled now, and reported once the bullet that is seen has flown there.</summary>
    protected virtual void FireBullet(Vector3 direction)
    {
        var hit = default(CastHit);
        var wasHit = (itemBehavior as FirearmBehavior)?.IsPressedAgainstBody(out hit) == true
            || Probe.CastRay(BulletOrigin.Position, direction, out hit, BulletRange, HitLayerMask, triggers: false);
        var bullet = BulletTrackerPoolController.Instance.Get();
        bullet.Launch(this, direction, wasHit ? hit : null);
        bullet.SetRenderersActive(!SlowMotionBulletOnly || PLMTimeManager.Current is { IsTimeSlowed: true });
    }

    protected virtual void TryReload()
    {
        if (OutOfAmmo)
            OnOutOfAmmo();
        else if (ChambersAfterFiring)
            TryChamberRound();
        else if (!RequiresChamberedBullet && RequiresAmmo && HasAmmo)
            Ammo!.RemoveBullet();
    }

    protected virtual void OnOutOfAmmo()
    {
        DisableFireAnimator();
        CockingHandle?.PushBack();
        if (BoltPushedBackAfterEmpty)
            Bolt?.PushBack();
    }

    protected virtual void Animate()
    {
        cycle?.Stop();
        cycle = StartRoutine(Cycle());
    }

    protected virtual void PlayAnimator()
    {
        if (OutOfAmmo || Animator is null)
            return;
        Animator.Enabled = true;
        Animator.Fire(FireParameter);
    }

    /// <summary>The last round leaves the handle open.</summary>
    protected override void ThrowRound()
    {
        if (OutOfAmmo)
            CockingHandle?.PushBack();
        BulletEmitter?.Emit();
    }

    protected override void ThrowCasing() => CasingEmitter?.Emit();

    protected virtual void PlaySFX() => GunSounds?.PlayGunFire();

    protected virtual void PlayDryFire() => GunSounds?.PlayOutOfAmmo();

    protected override void OnHandReleased(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        base.OnHandReleased(hand, grabbable);
        if (!grabbable.IsHandGrabbed)
            TriggerReleased();
    }

    protected virtual void OnCockingHandleReleased() => Bolt?.IsPushedBack = false;

    /// <summary>The last casing is thrown out like the others, but nothing comes after it.</summary>
    private void StayOpen()
    {
        cycle?.Stop();
        if (AnimateGun)
            EjectCasing();
    }

    private IEnumerator<Wait> Cycle()
    {
        var half = CyclingTime / 2;
        for (var elapsed = 0f; elapsed < half; elapsed += Time.Delta)
        {
            AnimateParts(elapsed / half, CycleDirection.Backward);
            yield return Wait.Frame;
        }

        EjectCasing();
        for (var elapsed = 0f; elapsed < half; elapsed += Time.Delta)
        {
            AnimateParts(1 - elapsed / half, CycleDirection.Forward);
            yield return Wait.Frame;
        }

        AnimateParts(0, CycleDirection.Forward);
    }

    private void AnimateParts(float percent, CycleDirection direction)
    {
        foreach (var part in animatedParts)
            part.Animate(percent, direction);
    }
}
