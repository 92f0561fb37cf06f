namespace Verdane.Game.Pellam;

/// <summary>What every gun in a physics hand has: a muzzle, a chamber, a magazine, and a second grip for the other hand.</summary>
public abstract class PLMFirearm : PLMDamageProvider
{
    protected const int BurstLength = 3;

    private Routine? flash;

    /// <summary>Raised after a shot.</summary>
    public WiredEvent Fired { get; } = new();

    /// <summary>Raised with what takes the damage, if anything does.</summary>
    public GunHitEvent Hit { get; } = new();

    /// <summary>The shortest time between two shots.</summary>
    public float Cooldown { get; set; }

    /// <summary>The layers that bullets hit.</summary>
    public LayerMask HitLayerMask { get; set; }

    public float MuzzleFlashTime { get; set; } = 0.2f;

    public float BarrelRange { get; set; } = 10;

    public bool RequiresAmmo { get; set; } = true;

    public bool RequiresChamberedBullet { get; set; } = true;

    public FireType FireType { get; set; }

    public float AmmoEjectVelocity { get; set; } = 1;

    public float MuzzleSmokeTime { get; set; } = 1.5f;

    /// <summary>Whether a shot loads the next round by itself.</summary>
    public bool ChambersAfterFiring { get; set; } = true;

    /// <summary>Whether range and damage are the magazine's.</summary>
    public bool UseAmmoProperties { get; set; }

    /// <summary>What the barrel's range grows by when the magazine has no say in it.</summary>
    public float NoAmmoRange { get; set; } = 40;

    /// <summary>Shots leave it along its forward axis.</summary>
    [Wired] public Transform BulletOrigin { get; set; }

    /// <summary>What the eye looks through, on a gun that has more than notches to aim by.</summary>
    public Transform? Sight { get; set; }

    public SceneObject? MuzzleFlashObject { get; set; }

    public Template? MuzzleSmoke { get; set; }

    /// <summary>A released magazine leaves along its forward axis; without it, downwards from the socket.</summary>
    public Transform? AmmoEjectDirection { get; set; }

    public PLMSocket? AmmoSocket { get; set; }

    public PLMGrabbable? StabilizerGrabbable { get; set; }

    public PLMCockingHandle? CockingHandle { get; set; }

    /// <summary>Locks back on an empty gun.</summary>
    public PLMGunBolt? Bolt { get; set; }

    public MotionPlayer? Animator { get; set; }

    public TriggerParameter FireParameter { get; set; } = new("Fire");

    /// <summary>What can be seen of the chamber: a live round, and the casing that a shot leaves. Their markers tell which they are.</summary>
    public SceneObject? ChamberedRound { get; set; }

    /// <inheritdoc cref="ChamberedRound"/>
    public SceneObject? ChamberedCasing { get; set; }

    /// <summary>Found beside the gun when content sets none, as are the sounds.</summary>
    public PLMRecoil? RecoilComponent { get; set; }

    public PLMGunSounds? GunSounds { get; set; }

    public PLMGrabbable Grabbable { get; private set; } = null!;

    public bool IsBulletChambered
    {
        get;
        set
        {
            field = value;
            if (value)
                EnableChamberedRound();
            else
                DisableChamberedRound();
        }
    }

    public PLMAmmo? Ammo { get; set; }

    public PLMGrabbable? AmmoGrabbable { get; set; }

    public float BulletRange => BarrelRange + (UseAmmoProperties && Ammo.Exists() ? Ammo.MaxRange : NoAmmoRange);

    public PLMDamageProvider DamageProvider => UseAmmoProperties && Ammo.Exists() ? Ammo : this;

    public bool OutOfAmmo => !(RequiresChamberedBullet && IsBulletChambered) && RequiresAmmo && !HasAmmo;

    protected bool HasAmmo => Ammo is { IsDestroyed: false, HasAmmo: true };

    /// <summary>How long a released magazine passes through the gun.</summary>
    protected virtual float AmmoClearance => 1;

    /// <summary>Drops the magazine.</summary>
    public virtual void ReleaseAmmo()
    {
        if (!AmmoSocket.Exists() || AmmoSocket.GrabbedTarget.OrNull() is not { } magazine)
            return;

        var ammo = Ammo;
        (Ammo, AmmoGrabbable) = (null, null);
        AmmoSocket.ForceRelease();
        EjectAmmo(magazine);
        if (ammo.Exists())
            AfterAmmoReleased(magazine, ammo);
    }

    /// <summary>Takes a round from the magazine, unless one is in the chamber already.</summary>
    public virtual void TryChamberRound()
    {
        if (IsBulletChambered || !HasAmmo)
            return;
        Ammo!.RemoveBullet();
        IsBulletChambered = true;
    }

    /// <summary>Throws out the round in the chamber unfired.</summary>
    public virtual void EjectBullet()
    {
        if (!IsBulletChambered)
            return;
        IsBulletChambered = false;
        ThrowRound();
    }

    public virtual void EjectCasing()
    {
        ThrowCasing();
        DisableChamberedCasing();
    }

    public void DisableFireAnimator() => Animator?.Enabled = false;

    protected override void OnCreate()
    {
        Animator ??= Get<MotionPlayer>();
        ChamberedRound ??= GetInChildren<PLMChamberedRoundFinder>(includeInactive: true)?.Object;
        ChamberedCasing ??= GetInChildren<PLMChamberedCasingFinder>(includeInactive: true)?.Object;
        Grabbable = Require<PLMGrabbable>();
        RecoilComponent ??= Get<PLMRecoil>();
        GunSounds ??= Get<PLMGunSounds>();
        Grabbable.HandGrabbed.Add(OnHandGrabbed);
        Grabbable.HandReleased.Add(OnHandReleased);
        StabilizerGrabbable?.Grabbed.Add((_, _) => OnStabilizerChanged());
        StabilizerGrabbable?.Released.Add((_, _) => OnStabilizerChanged());
        CockingHandle?.EjectReached.Add(OnCockingHandleEjected);
        CockingHandle?.ChamberRound.Add(OnCockingHandleChambered);
        if (AmmoSocket is null)
            return;

        AmmoSocket.Grabbed.Add(OnAmmoSocketed);
        AmmoSocket.Released.Add(OnAmmoSocketReleased);
        AmmoSocket.ParentDisablesGrab = true;
        AmmoSocket.ParentGrabbable = Grabbable;
    }

    protected override void OnDisable()
    {
        flash?.Stop();
        MuzzleFlashObject.OrNull()?.SetActive(false);
    }

    protected virtual bool CanFire() => RequiresChamberedBullet ? IsBulletChambered : !RequiresAmmo || HasAmmo;

    protected virtual void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        UpdateRecoilHands();
        if (AmmoGrabbable.Exists())
            hand.DisableHandCollision(AmmoGrabbable);
    }

    protected virtual void OnHandReleased(PLMHandGrabber hand, PLMGrabbable grabbable) => UpdateRecoilHands();

    protected virtual void OnAmmoSocketed(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (grabbable.Get<PLMAmmo>() is not { } ammo)
        {
            Log.Info($"{grabbable.Object.Name} is missing the ammo component.", this);
            return;
        }

        (Ammo, AmmoGrabbable) = (ammo, grabbable);
        Grabbable.IgnoreCollision(grabbable, true);
        if (Grabbable.IsHandGrabbed)
            Grabbable.HandGrabbers[0].HandPhysics.IgnoreCollision(grabbable.Colliders, true);
    }

    /// <summary>The magazine has been pulled out by hand.</summary>
    protected virtual void OnAmmoSocketReleased(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        var (ammo, magazine) = (Ammo, AmmoGrabbable);
        (Ammo, AmmoGrabbable) = (null, null);
        if (ammo.Exists() && magazine.Exists())
            AfterAmmoReleased(magazine, ammo);
    }

    protected virtual void EjectAmmo(PLMGrabbable magazine)
    {
        var direction = AmmoEjectDirection?.Forward ?? -AmmoSocket!.Transform.Up;
        magazine.Rigidbody.OrNull()?.Velocity = direction.Normalized * AmmoEjectVelocity;
    }

    protected virtual void AfterAmmoReleased(PLMGrabbable magazine, PLMAmmo ammo)
    {
        var hand = Grabbable.PrimaryGrabber as PLMHandGrabber;
        hand?.HandPhysics.IgnoreCollision(magazine.Colliders, true);
        if (ammo is { HasAmmo: false, DestroyIfEmpty: true })
            ammo.StartDestroy();
        else if (IsLive)
            StartRoutine(LetMagazineTouchAgain(magazine, hand));
    }

    protected virtual void OnCockingHandleEjected()
    {
        GunSounds?.PlaySlideBack();
        EjectBullet();
    }

    protected virtual void OnCockingHandleChambered()
    {
        GunSounds?.PlaySlideForward();
        TryChamberRound();
    }

    /// <summary>Shows a round that flies out of the chamber.</summary>
    protected abstract void ThrowRound();

    /// <summary>Shows a spent casing that flies out of the chamber.</summary>
    protected abstract void ThrowCasing();

    protected virtual void Recoil() => RecoilComponent?.Recoil();

    protected virtual void EnableChamberedRound() => ChamberedRound?.SetActive(true);

    protected virtual void DisableChamberedRound() => ChamberedRound?.SetActive(false);

    protected virtual void EnableChamberedCasing() => ChamberedCasing?.SetActive(true);

    protected virtual void DisableChamberedCasing() => ChamberedCasing?.SetActive(false);

    protected virtual void Smoke() => MuzzleSmoke?.Instantiate(BulletOrigin.Position, BulletOrigin.Rotation).Destroy(MuzzleSmokeTime);

    protected virtual void MuzzleFlash()
    {
        if (MuzzleFlashObject is null)
            return;
        flash?.Stop();
        flash = StartRoutine(Flash(MuzzleFlashObject));
    }

    /// <summary>One pellet of a shot, somewhere in a cone round the barrel.</summary>
    protected Vector3 Scatter(Vector3 direction, float radius)
    {
        var offset = Rng.InCircle() * radius;
        return direction + Transform.ToWorldDirection(new Vector3(offset, 0));
    }

    private void OnStabilizerChanged()
    {
        Grabbable.ForceTwoHandSettings = Grabbable.IsHandGrabbed && StabilizerGrabbable!.IsBeingHeld;
        UpdateRecoilHands();
    }

    /// <summary>The first hand takes the kick. The other may be on the gun itself or on its stabiliser.</summary>
    private void UpdateRecoilHands()
    {
        RecoilComponent?.HandRigidBody = Grabbable.IsHandGrabbed ? Grabbable.HandGrabbers[0].Rigidbody : null;
        RecoilComponent?.TwoHanded = Grabbable.HandGrabbers.Count > 1 || Grabbable.ForceTwoHandSettings;
    }

    private IEnumerator<Wait> Flash(SceneObject light)
    {
        // Off and on again, so that a flash which is still showing starts over.
        light.SetActive(false);
        light.SetActive(true);
        yield return Wait.Seconds(MuzzleFlashTime);
        light.SetActive(false);
    }

    private IEnumerator<Wait> LetMagazineTouchAgain(PLMGrabbable magazine, PLMHandGrabber? hand)
    {
        yield return Wait.Seconds(AmmoClearance);

        // It may be back in the gun, or in that very hand.
        if (!magazine.Exists() || magazine == AmmoGrabbable)
            yield break;
        Grabbable.IgnoreCollision(magazine, false);
        if (hand.Exists() && !magazine.HandGrabbers.Contains(hand))
            hand.HandPhysics.IgnoreCollision(magazine.Colliders, false);
    }
}
