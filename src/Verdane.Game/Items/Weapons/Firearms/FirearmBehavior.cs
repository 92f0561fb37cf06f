namespace Verdane.Game.Items;

/// <summary>
/// A gun: a magazine, a reserve, and a trigger that hands shots to the bullets. The holder plays the reload and finishes it.
/// </summary>
public sealed class FirearmBehavior : WeaponBehavior, IAimable, IReloadable
{
    /// <summary>The time it takes to raise a gun that is not being aimed.</summary>
    public const float DelayToShotWhenNotInZoom = 0.2f;

    public readonly WiredEvent onReload = new();
    public readonly WiredEvent onTriggerPressedWithoutAmmo = new();

    [Wired] internal Transform FirePointObj;
    [Wired] internal BulletsShootingController bulletsShootingController;

    /// <summary>None for a gun that its player loads by hand.</summary>
    internal IReloadSequence? reloadSequence;
    internal ShotgunBehavior? additionalBehavior;
    internal float bulletSize = 0.015f;
    internal float hapticForce = 0.5f;
    internal ReloadController.ReloadType reloadType;
    internal bool enableDelayWhenNotInZoom = true;

    private bool isReloading;

    public event Action<ItemBehavior>? onRelaodFinishEvent;

    /// <summary>True when the shot emptied the magazine.</summary>
    public event Action<bool>? OnShoot;

    public event Action<Item>? OnAmmoUsed;

    /// <summary>The hit, the bullet's direction and its size; raised on every peer.</summary>
    public event Action<CastHit, Vector3, float>? OnBulletHit;

    /// <summary>The bullets outside the magazine.</summary>
    public int Ammo { get; set; }

    public int BulletsInMag { get; set; }

    public bool IsShooting { get; private set; }

    public Transform FirePoint => FirePointObj;

    public float BulletSize => bulletSize;

    public float HapticForce => Scalar.Clamp01(hapticForce);

    public float BulletsRange => bulletsShootingController.BulletRange;

    public ReloadController.ReloadType ReloadType => reloadType;

    public ShotgunBehavior? AdditionalBehavior => additionalBehavior;

    public override DamageType DamageType => DamageType.Bullet;

    public override bool IsBeingHidden
    {
        set
        {
            base.IsBeingHidden = value;
            if (value)
                TryCancelReload();
        }
    }

    public Transform GetFirePoint() => FirePointObj;

    public IReloadSequence? GetReloadSequence() => reloadSequence;

    public bool IsOutOfAmmo() => ItemUsageCount < 1;

    public bool IsOutOffMagAmmo() => BulletsInMag < 1;

    public override void Init(Item itemData)
    {
        (BulletsInMag, Ammo) = (0, 0);
        base.Init(itemData);
    }

    public override void SetupItemData(ItemSaveData itemSaveData)
    {
        base.SetupItemData(itemSaveData);
        ReadReserve();
    }

    /// <summary>Counts the reserve again. The counter includes the loaded bullets, which must not be counted twice.</summary>
    public void ReadReserve()
    {
        var owned = ItemUsageCount;
        BulletsInMag = Math.Min(BulletsInMag, owned);
        Ammo = owned - BulletsInMag;
    }

    public override void Equip()
    {
        base.Equip();
        if (IsOutOffMagAmmo())
            Reload();
    }

    public override void Use(Vector3 at, bool use)
    {
        if (IsOutOffMagAmmo())
        {
            canUse = false;
            if (use)
                Reload();
        }

        var wasInBurst = IsShooting;
        if (!use || isReloading)
            IsShooting = false;
        if (isReloading)
            return;

        if (use && CanFire)
        {
            if (!enableDelayWhenNotInZoom || CameraController.IsZooming || (wasInBurst && timeToUse >= 0))
                Shoot(at);
            else
                StartRoutine(ShootAfterRaising(at));
        }

        base.Use(at, use);
    }

    public override void RunUseEvents(Vector3 point)
    {
        base.RunUseEvents(point);
        bulletsShootingController.FireBullets(point, this);
    }

    /// <summary>Takes note of a shot that the player's hands fired by working the gun itself. Its bullets are the gun's own.</summary>
    public void CountShot() => Spend();

    /// <summary>Shows such a shot, on every peer whose copy of the gun was fired.</summary>
    public void ShowShot() => ShowUse(FirePoint.Position + FirePoint.Forward * BulletsRange);

    /// <summary>Whether the barrel is in somebody already, whom a shot from its end would miss.</summary>
    public bool IsPressedAgainstBody(out CastHit body) => bulletsShootingController.IsPressedAgainstBody(this, out body);

    public override void DecreaseUsage()
    {
        base.DecreaseUsage();
        OnAmmoUsed?.Invoke(ItemData);
    }

    /// <summary>Runs on every peer whose copy fired the bullet, but only the shooter's own deals damage.</summary>
    public void HandleHit(CastHit hit, Vector3 direction, float force, bool isHeadshot)
    {
        if (!hit.Collider.Exists())
            return;
        if (IsOwnedLocally && hit.Collider.GetInParents<IDamageable>() is { } target)
        {
            var head = isHeadshot ? hit.Collider.GetInParents<IHeadshotRule>()?.HitboxOfHeadshot(hit.Collider) : null;
            Strike(target, CreateDamage(hit.Point, hit, TagOf(target), direction, head, force, isHeadshot && head is null));
        }

        OnBulletHit?.Invoke(hit, direction, bulletSize);
    }

    public void HandleTriggerPressed()
    {
        if (IsOutOffMagAmmo())
            onTriggerPressedWithoutAmmo.Raise();
    }

    public void Reload()
    {
        if (ActionType == ItemAction.Reload || isReloading || reloadSequence is null)
            return;
        RefreshReserve();
        if (BulletsInMag < WeaponStats.BulletsPerMag && Ammo > 0)
            SetToReload();
    }

    public void FinishReload()
    {
        BulletsInMag = Math.Max(0, BulletsInMag);
        var needed = Math.Min(WeaponStats.BulletsPerMag - BulletsInMag, Ammo);
        BulletsInMag += needed;
        Ammo -= needed;
        onRelaodFinishEvent?.Invoke(this);
        EndReload();
    }

    /// <summary>Shows that a friend has finished, who alone knows what is in the gun.</summary>
    public void ShowReloaded() => onRelaodFinishEvent?.Invoke(this);

    public void TryCancelReload()
    {
        if (isReloading)
            EndReload();
    }

    public void SetIsUsable(bool isUsable) => (isReloading, canUse) = (!isUsable, isUsable);

    public void SetCanUseFromAnimation(bool isUsable) => canUseFromAnimation = isUsable;

    protected override void OnResetItem() => TryCancelReload();

    protected override void OnEnable()
    {
        base.OnEnable();
        canUseFromAnimation = true;
        BackpackController.Current?.OnCapacityChanged += RefreshReserve;
        RefreshReserve();
        if (isReloading)
            SetToReload();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        BackpackController.Current?.OnCapacityChanged -= RefreshReserve;
    }

    /// <summary>Ammunition that is found, crafted or stored while the gun is carried counts too.</summary>
    private void RefreshReserve()
    {
        if (HasItemSaveData)
            ReadReserve();
    }

    private void SetToReload()
    {
        timeToUse = 0;
        SetIsUsable(false);
        ActionType = ItemAction.Reload;
        onReload.Raise();
    }

    private void EndReload()
    {
        ActionType = ItemAction.Idle;
        SetIsUsable(true);
    }

    private IEnumerator<Wait> ShootAfterRaising(Vector3 at)
    {
        // The cooldown counts up from below zero, so it cannot end before the shot leaves.
        canUse = false;
        timeToUse = -DelayToShotWhenNotInZoom;
        yield return Wait.Seconds(DelayToShotWhenNotInZoom);
        if (isReloading)
            yield break;
        canUse = true;
        Shoot(at);
        base.Use(at, true);
    }

    private void Shoot(Vector3 at)
    {
        IsShooting = true;
        ActionType = ItemAction.Use;
        bulletsShootingController.FireBullets(at, this);
        Spend();
    }

    private void Spend()
    {
        BulletsInMag--;
        OnShoot?.Invoke(IsOutOffMagAmmo());
        DecreaseUsage();
    }
}
