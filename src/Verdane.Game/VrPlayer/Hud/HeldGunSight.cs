using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Shows the crosshair where the gun in the player's better hand points, unless it would lie on the watch that they read.</summary>
public sealed class HeldGunSight : LocalPlayerFollower
{
    [Wired] internal VRCrosshairController crosshair;

    private InventoryController? inventory;
    private PlayerWatchController? watch;
    private ItemBehavior? held;

    protected override void Follow(PlayerController player)
    {
        inventory = player.Inventory;
        watch = player.GetInChildren<PlayerWatchController>(includeInactive: true);
        crosshair.SetToPlayer(player);
    }

    protected override void Unfollow(PlayerController player) => player.Inventory.OnWeaponHit -= crosshair.ShowHitMark;

    protected override void OnFrame()
    {
        var item = inventory?.DominantHandItem is { IsBeingHidden: false } shown && watch.OrNull() is not { IsRead: true } ? shown : null;
        if (item == held)
            return;
        held = item;
        crosshair.SetTargetPoint(item?.Get<PLMGunBase>()?.BulletOrigin);
    }
}
