using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Ties a gun that hands work to the held item that the game counts and scores by.</summary>
public sealed class WeaponBehaviorToPLMGunProxy : Component
{
    [Wired] internal PLMGunBase plmGun;
    [Wired] internal FirearmBehavior firearmBehavior;

    /// <summary>Whether a round that is in the chamber is lost when the gun is opened. In a revolver it stays where it is.</summary>
    internal bool losesRoundWhenOpened = true;

    private bool wasRoundChambered;
    private bool didCockingHandleCompleteMotion;
    private bool isFreshlyReloaded;
    private bool wasLoadedBulletShot;

    /// <summary>Notes whether a round is in the chamber. It has to run before the gun itself throws the round out.</summary>
    public void NoteChamber() => wasRoundChambered = plmGun.IsBulletChambered;

    protected override void OnCreate()
    {
        plmGun.Fired.Add(OnFired);
        plmGun.InvokeFiredEffects.Add(firearmBehavior.ShowShot);
        plmGun.OnHitEvent += OnHit;
        plmGun.CockingHandle?.EjectReached.Add(OnOpened);
        plmGun.CockingHandle?.ChamberRound.Add(OnClosed);
        plmGun.AmmoSocket?.Grabbed.Add((_, _) => isFreshlyReloaded = !plmGun.IsBulletChambered);
    }

    protected override void OnEnable() => plmGun.HitLayerMask = firearmBehavior.DamageIgnoreMask;

    private void OnFired()
    {
        firearmBehavior.CountShot();
        wasLoadedBulletShot |= !plmGun.ChambersAfterFiring;
    }

    private void OnClosed() => (didCockingHandleCompleteMotion, isFreshlyReloaded) = (true, false);

    /// <summary>What flies out is a spent case, nothing at all, or a round that is lost.</summary>
    private void OnOpened()
    {
        if (!losesRoundWhenOpened || !plmGun.Ammo.Exists())
            return;

        if (wasLoadedBulletShot || !wasRoundChambered)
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
