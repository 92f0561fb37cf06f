using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Tells the other peers whether a player's guns are loaded, and what can be seen of that. With the trigger, which the hands tell, their copies
/// fire and click as the real ones do.
/// </summary>
public sealed partial class PLMGunSynchronizer : NetComponent
{
    /// <summary>Its owner's last shot and the news that a gun is empty arrive together, so its copy has a round for so long.</summary>
    private const float SecondsForLastShot = 0.4f;

    private const int NoMagazine = -1;

    [Wired] internal InventoryController inventoryController;
    [Wired] internal VRPlayerController playerController;

    [Synced(OnChange = nameof(OnLoadedChanged), ProxiesOnly = true)]
    public partial bool IsDominantGunLoaded { get; set; }

    [Synced(OnChange = nameof(OnLoadedChanged), ProxiesOnly = true)]
    public partial bool IsOffHandGunLoaded { get; set; }

    /// <summary>How many rounds can be seen in its magazine, or -1 if there is none in it.</summary>
    [Synced(OnChange = nameof(ShowLoads), ProxiesOnly = true)]
    public partial int DominantGunRounds { get; set; }

    [Synced(OnChange = nameof(ShowLoads), ProxiesOnly = true)]
    public partial int OffHandGunRounds { get; set; }

    /// <summary>Whether it has been opened to be loaded.</summary>
    [Synced(OnChange = nameof(ShowLoads), ProxiesOnly = true)]
    public partial bool IsDominantGunOpen { get; set; }

    [Synced(OnChange = nameof(ShowLoads), ProxiesOnly = true)]
    public partial bool IsOffHandGunOpen { get; set; }

    public PLMGunBase? DominantHandGun { get; private set; }

    public PLMGunBase? OffHandGun { get; private set; }

    protected override void OnSpawned()
    {
        inventoryController.OnItemChange -= OnItemChanged;
        inventoryController.OnItemChange += OnItemChanged;
        UpdateGuns();
    }

    protected override void OnDisable() => inventoryController.OnItemChange -= OnItemChanged;

    protected override void OnFrame()
    {
        if (!IsSpawned || HasAuthority)
            return;

        Follow(DominantHandGun, IsDominantGunLoaded, playerController.DominantHandSynchronizer);
        Follow(OffHandGun, IsOffHandGunLoaded, playerController.OffHandSynchronizer);
    }

    /// <summary>Together with the trigger, or the last shot could come too late.</summary>
    protected override void OnTick()
    {
        if (!HasAuthority)
            return;
        (IsDominantGunLoaded, IsOffHandGunLoaded) = (IsLoaded(DominantHandGun), IsLoaded(OffHandGun));
        (DominantGunRounds, OffHandGunRounds) = (RoundsShownIn(DominantHandGun), RoundsShownIn(OffHandGun));
        (IsDominantGunOpen, IsOffHandGunOpen) = (IsOpen(DominantHandGun), IsOpen(OffHandGun));
    }

    private static bool IsLoaded(PLMGunBase? gun) => gun.OrNull() is { } held
        && (held.RequiresChamberedBullet ? held.IsBulletChambered : !held.RequiresAmmo || held.Ammo is { HasAmmo: true });

    private static int RoundsShownIn(PLMGunBase? gun) =>
        gun.OrNull()?.Ammo.OrNull() is { } ammo ? ammo.Get<BulletsToShowController>()?.ActiveBullets.Count ?? 0 : NoMagazine;

    private static bool IsOpen(PLMGunBase? gun) => gun.OrNull()?.Get<IWeaponChamberOpener>() is { IsChamberClosed: false };

    private static void ShowLoad(PLMGunBase? gun, int rounds, bool isOpen) =>
        gun.OrNull()?.Get<RemotePlayersInteractionController>()?.ShowLoad(rounds == NoMagazine ? null : rounds, isOpen);

    private static void Follow(PLMGunBase? gun, bool isLoaded, HandSynchronizer hand)
    {
        if (gun.OrNull() is not { } copy)
            return;
        copy.NetworkedTriggerValue = hand.Trigger;
        copy.IsBulletChambered |= isLoaded;
    }

    private static void Apply(PLMGunBase? gun, bool isLoaded)
    {
        if (gun.OrNull() is not { } copy)
            return;
        copy.RequiresAmmo = copy.RequiresChamberedBullet = !isLoaded;
        if (!isLoaded)
            copy.CallAfter(SecondsForLastShot, () => copy.IsBulletChambered &= copy.isLocalPlayerGun || !copy.RequiresChamberedBullet);
    }

    private void OnItemChanged(ItemBehavior item) => UpdateGuns();

    private void UpdateGuns()
    {
        // Nobody pulls the trigger of what is put away.
        DominantHandGun.OrNull()?.NetworkedTriggerValue = 0;
        OffHandGun.OrNull()?.NetworkedTriggerValue = 0;
        DominantHandGun = inventoryController.DominantHandItem?.Get<PLMGunBase>();
        OffHandGun = inventoryController.OffHandItem?.Get<PLMGunBase>();
        if (!IsSpawned)
            return;
        if (!HasAuthority)
        {
            OnLoadedChanged();
            ShowLoads();
        }
        else if (DominantHandGun is not null || OffHandGun is not null)
            Restore();
    }

    /// <summary>Guns are pooled, and this one may have been a friend's before.</summary>
    private void Restore()
    {
        foreach (var gun in (ReadOnlySpan<PLMGunBase?>)[DominantHandGun, OffHandGun])
            gun?.RequiresAmmo = gun.RequiresChamberedBullet = true;
    }

    private void OnLoadedChanged()
    {
        Apply(DominantHandGun, IsDominantGunLoaded);
        Apply(OffHandGun, IsOffHandGunLoaded);
    }

    private void ShowLoads()
    {
        ShowLoad(DominantHandGun, DominantGunRounds, IsDominantGunOpen);
        ShowLoad(OffHandGun, OffHandGunRounds, IsOffHandGunOpen);
    }
}
