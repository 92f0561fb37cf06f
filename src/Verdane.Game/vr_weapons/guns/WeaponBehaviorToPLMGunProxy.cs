using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>
/// Ties a gun that hands work to the held item that the game counts and scores by. While the item is being reloaded, the gun is empty.
/// </summary>
public sealed class WeaponBehaviorToPLMGunProxy : Component
{
    [Wired] internal PLMGunBase plmGun;
    [Wired] internal FirearmBehavior firearmBehavior;

    protected override void OnCreate()
    {
        plmGun.Fired.Add(firearmBehavior.CountShot);
        plmGun.OnHitEvent += OnHit;
    }

    protected override void OnEnable()
    {
        plmGun.HitLayerMask = firearmBehavior.DamageIgnoreMask;
        firearmBehavior.ItemActionChange += Load;
        Load(firearmBehavior);
    }

    protected override void OnDisable() => firearmBehavior.ItemActionChange -= Load;

    private void Load(ItemBehavior item)
    {
        var rounds = item.ActionType == ItemAction.Reload ? 0 : firearmBehavior.BulletsInMag;
        plmGun.IsBulletChambered = rounds > 0;
        plmGun.Ammo!.CurrentCount = Math.Max(0, rounds - 1);
    }

    private void OnHit(CastHit hit, Vector3 direction) =>
        firearmBehavior.HandleHit(hit, direction, firearmBehavior.bulletsShootingController.ForceAt(hit.Distance), false);
}
