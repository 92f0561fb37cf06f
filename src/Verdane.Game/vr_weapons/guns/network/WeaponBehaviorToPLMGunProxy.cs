/*
 * Shots and hits of the gun are passed on to the item. Three flags record what has happened to the
 * chamber: a shot, a load into an empty gun, or a completed handle motion. OnOpened uses up at
 * most one of them per opening, and only the last costs a round.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Ties a gun that hands work to the held item that the game counts and scores by.</summary>
public sealed class WeaponBehaviorToPLMGunProxy : Component
{
    [Wired] internal PLMGunBase plmGun;
    [Wired] internal FirearmBehavior firearmBehavior;

    private bool didCockingHandleCompleteMotion;
    private bool isFreshlyReloaded;
    private bool wasLoadedBulletShot;

    protected override void OnCreate()
    {
        plmGun.Fired.Add(OnFired);
        plmGun.OnHitEvent += OnHit;
        plmGun.CockingHandle?.EjectReached.Add(OnOpened);
        plmGun.CockingHandle?.ChamberRound.Add(() => didCockingHandleCompleteMotion = true);
        // With a round already chambered, the next opening does throw one out, so the load does
        // not count as fresh.
        plmGun.AmmoSocket?.Grabbed.Add((_, _) => isFreshlyReloaded = !plmGun.IsBulletChambered);
    }

    protected override void OnEnable() => plmGun.HitLayerMask = firearmBehavior.DamageIgnoreMask;

    private void OnFired()
    {
        firearmBehavior.CountShot();
        wasLoadedBulletShot |= !plmGun.ChambersAfterFiring;
    }

    /// <summary>What flies out is a spent case, nothing at all, or a round that is lost.</summary>
    private void OnOpened()
    {
        if (!plmGun.Ammo.Exists() || plmGun is PLMShotgun { OutOfAmmo: true })
            return;

        // The order decides what an opening costs. Load an empty gun and open it: the fresh mark
        // is cleared for free. Let it chamber and open it again without firing: one round is
        // deducted, on the owner's side only.
        if (wasLoadedBulletShot)
            wasLoadedBulletShot = false;
        else if (isFreshlyReloaded)
            isFreshlyReloaded = false;
        else if (didCockingHandleCompleteMotion)
        {
            didCockingHandleCompleteMotion = false;
            if (firearmBehavior.IsOwnedLocally)
                firearmBehavior.DecreaseUsage();
        }
    }

    private void OnHit(CastHit hit, Vector3 direction) =>
        firearmBehavior.HandleHit(hit, direction, firearmBehavior.bulletsShootingController.ForceAt(hit.Distance), false);
}
