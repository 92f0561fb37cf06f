using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Keeps what is in a gun and what its player owns in step. The player's stock is the one truth: loading a gun takes nothing from it, and
/// each shot takes one round.
/// </summary>
public sealed class PLMMagazineSlotController : Component
{
    [Wired] internal Template magazinePrefab;

    /// <summary>Loose rounds or a clip, for a gun that is not loaded by magazines.</summary>
    internal Template? ammoPrefab;
    [Wired] internal PLMGunBase plmGun;
    [Wired] internal FirearmBehavior firearm;
    [Wired] internal AmmoCounter ammoCounter;
    [Wired] internal FirearmReloader firearmReloader;

    private bool isOwnerLocal;

    public event Action? OnMagazineRelease;

    /// <summary>Raised with whether the magazine is out of the gun.</summary>
    public event Action<bool>? OnOutOfAmmo;

    public event Action? MagazineChanged;

    /// <summary>The player has come by ammunition, perhaps with an empty gun in hand.</summary>
    public event Action? OnAmmoFound;

    public bool UseDifferentAmmoForLoading => ammoPrefab is not null;

    /// <summary>Whether the pouch shows a model of the ammunition besides the piece that it offers.</summary>
    public bool EnablePouchAmmoTypeVisuals { get; set; }

    public PLMMagazineController? MagazineController { get; private set; }

    public bool IsMagazineEjected
    {
        get;
        private set
        {
            field = value;
            if (firearm.HasItemSaveData)
                firearm.ItemSaveData!.IsMagazineEjected = value;
        }
    } = true;

    public int BulletsInGunCount => Math.Clamp(RoundsInMagazine + RoundsInChamber, 0, MagazineSize + 1);

    private int MagazineSize => firearm.WeaponStats.BulletsPerMag;

    private int RoundsInMagazine => plmGun.Ammo.OrNull()?.CurrentCount ?? 0;

    private int RoundsInChamber => plmGun.IsBulletChambered ? 1 : 0;

    public bool HasSpareAmmo() => firearm.ItemUsageCount > RoundsInMagazine + RoundsInChamber;

    /// <summary>What a fresh magazine holds. The round in the chamber is one that the player owns, too.</summary>
    public int GetAmmoInMagazine() => Math.Clamp(firearm.ItemUsageCount - RoundsInChamber, 0, MagazineSize);

    public void SetMagazine(PLMMagazineController magazine, bool updateAmmo)
    {
        IsMagazineEjected = false;
        MagazineController = magazine;
        MagazineChanged?.Invoke();
        if (updateAmmo)
            magazine.UpdateAmmoCount(GetAmmoInMagazine());
        UpdateAmmoCounter();
    }

    public void RemoveMagazine()
    {
        if (MagazineController is null)
            return;

        plmGun.ReleaseAmmo();
        UpdateAmmoCounter();
        MagazineController = null;
        IsMagazineEjected = true;
        OnMagazineRelease?.Invoke();
    }

    /// <summary>For rounds that went in one by one.</summary>
    public void OnReloaded()
    {
        IsMagazineEjected = false;
        MagazineChanged?.Invoke();
        UpdateAmmoValue();
    }

    public PLMMagazineController SpawnMagazine(Transform spawnPoint, SceneObject? parent) =>
        Spawn(magazinePrefab, spawnPoint, parent, GetAmmoInMagazine());

    /// <summary>What the player loads by hand.</summary>
    public PLMMagazineController SpawnAmmo(Transform spawnPoint, SceneObject? parent)
    {
        if (ammoPrefab is null)
            return SpawnMagazine(spawnPoint, parent);

        // A clip that is larger than what is left of the stock comes with that.
        var ammo = Spawn(ammoPrefab, spawnPoint, parent, count: null);
        ammo.UpdateAmmoCount(Math.Min(ammo.Magazine.CurrentCount, firearm.ItemUsageCount - RoundsInMagazine - RoundsInChamber));
        return ammo;
    }

    /// <summary>Something to look at, for the hand of a friend who loads the gun.</summary>
    public PLMMagazineController ShowAmmo(bool isSingleRound, int rounds) =>
        Spawn(isSingleRound ? ammoPrefab ?? magazinePrefab : magazinePrefab, Transform, parent: null, rounds);

    /// <summary>Loads the gun as it was when its player last had it.</summary>
    public void Initialize()
    {
        if (GetInParents<MenuModelsController>() is not null || !plmGun.OutOfAmmo || firearm.ItemUsageCount <= 0)
            return;

        IsMagazineEjected = firearm.ItemSaveData?.IsMagazineEjected ?? true;
        firearmReloader.ReloadWeapon(IsMagazineEjected);
        UpdateAmmoValue();
    }

    public void UpdateAmmoValue()
    {
        if (!Object.IsActiveInHierarchy)
            return;
        SaveAmmoCount();
        UpdateAmmoCounter();
    }

    public void SaveAmmoCount()
    {
        if (!firearm.HasItemSaveData || !firearm.IsEquipped)
            return;
        firearm.ItemSaveData!.AmmoInMagazine = BulletsInGunCount;
        firearm.ItemSaveData.IsBulletChambered = plmGun.IsBulletChambered;
    }

    public void UpdateAmmoCounter()
    {
        var (loaded, owned) = (BulletsInGunCount, firearm.ItemUsageCount);
        (firearm.BulletsInMag, firearm.Ammo) = (loaded, Math.Max(0, owned - loaded));
        ammoCounter.UpdateInMagText(loaded, MagazineSize, owned);
    }

    protected override void OnCreate()
    {
        firearm.OnOwnerSet.Add(OnSetupOwner);
        OnSetupOwner();
    }

    protected override void OnEnable()
    {
        if (isOwnerLocal)
            Watch();
    }

    protected override void OnDisable()
    {
        SaveAmmoCount();
        StopRoutines();
        LeaveBackpack();
        if (!isOwnerLocal || plmGun.AmmoSocket is { IsGrabbing: true })
            return;
        SetupEvents(false);
        RemoveMagazine();
    }

    private void Watch()
    {
        BackpackController.Current?.OnItemAdd += OnAmmunitionAdded;
        BackpackController.Current?.OnItemRemove += OnAmmunitionRemoved;
        MatchStock();
        SetupEvents(true);
    }

    private void LeaveBackpack()
    {
        BackpackController.Current?.OnItemAdd -= OnAmmunitionAdded;
        BackpackController.Current?.OnItemRemove -= OnAmmunitionRemoved;
    }

    private void OnSetupOwner()
    {
        if (isOwnerLocal == firearm.IsOwnedLocally)
            return;
        isOwnerLocal = !isOwnerLocal;
        LeaveBackpack();
        SetupEvents(false);
        if (isOwnerLocal && IsLive)
            Watch();
    }

    private void SetupEvents(bool subscribe)
    {
        plmGun.Fired.Remove(AfterEject);
        plmGun.CockingHandle?.EjectReached.Remove(AfterEject);
        plmGun.CockingHandle?.ChamberRound.Remove(AfterChamber);
        if (!subscribe)
            return;
        plmGun.Fired.Add(AfterEject);
        plmGun.CockingHandle?.EjectReached.Add(AfterEject);
        plmGun.CockingHandle?.ChamberRound.Add(AfterChamber);
    }

    private PLMMagazineController Spawn(Template template, Transform spawnPoint, SceneObject? parent, int? count)
    {
        var magazine = template.Instantiate(spawnPoint.Position, spawnPoint.Rotation, parent).Require<PLMMagazineController>();
        magazine.Initialize(count ?? magazine.Magazine.StartingCount, MagazineSize, (int)firearm.BulletsRange);

        // The hand that brings it is guided by where it goes in, and not stopped by the gun.
        plmGun.Grabbable.IgnoreCollision(magazine.Grabbable, true);
        return magazine;
    }

    private void OnAmmunitionAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        if (item.Type != ItemType.Ammo)
            return;
        UpdateAmmoValue();
        OnAmmoFound?.Invoke();
    }

    private void OnAmmunitionRemoved((ItemSaveData itemSave, Item itemData) removed, int amount)
    {
        if (removed.itemData.Type == ItemType.Ammo)
            MatchStock();
    }

    /// <summary>Rounds that were sold, or dropped, are no longer in the gun either.</summary>
    private void MatchStock()
    {
        var owned = firearm.ItemUsageCount;
        if (plmGun.Ammo.OrNull() is { } magazine && BulletsInGunCount >= owned)
            magazine.CurrentCount = GetAmmoInMagazine();
        if (owned < 1)
        {
            OnOutOfAmmo?.Invoke(IsMagazineEjected);
            plmGun.IsBulletChambered = false;
            plmGun.CheckAmmo();
        }

        UpdateAmmoValue();
    }

    private void AfterEject()
    {
        if (plmGun.OutOfAmmo)
            OnOutOfAmmo?.Invoke(IsMagazineEjected);
        UpdateAmmoValue();
    }

    private void AfterChamber()
    {
        if (plmGun.Ammo.OrNull() is not null)
            UpdateAmmoValue();
    }
}
