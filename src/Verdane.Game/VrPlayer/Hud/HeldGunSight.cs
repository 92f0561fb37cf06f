using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Shows the crosshair where the gun in the player's better hand points, for as long as there is one.</summary>
public sealed class HeldGunSight : LocalPlayerFollower
{
    [Wired] internal VRCrosshairController crosshair;

    private InventoryController? inventory;
    private ItemBehavior? held;

    protected override void Follow(PlayerController player)
    {
        inventory = player.Inventory;
        crosshair.SetToPlayer(player);
    }

    protected override void Unfollow(PlayerController player) => player.Inventory.OnWeaponHit -= crosshair.ShowHitMark;

    protected override void OnFrame()
    {
        var item = inventory?.DominantHandItem is { IsBeingHidden: false } shown ? shown : null;
        if (item == held)
            return;
        held = item;
        crosshair.SetTargetPoint(item?.Get<PLMGunBase>()?.BulletOrigin);
    }
}
