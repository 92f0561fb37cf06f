/*
 * Splits the saved round count between chamber and magazine, then has the weapon's IReloader close
 * it if a round is chambered. Shotguns get a new count in their fixed magazine, while other guns
 * get a spawned magazine pushed into the socket.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>Loads a gun as it was when its player last had it.</summary>
public sealed class FirearmReloader : Component
{
    [Wired] internal FirearmBehavior firearm;
    [Wired] internal PLMMagazineSlotController magazineSlotController;
    [Wired] internal IReloader gunReloader;
    [Wired] internal PLMGunBase gun;
    internal PLMMagazineSocket? magazineSocket;
    internal bool resetMagazineRotationOnSocket;

    /// <summary>For rounds that stay in the gun.</summary>
    internal PLMShotgunAmmoSocket? shotgunAmmoSocket;

    public void ReloadWeapon(bool isMagazineEjected)
    {
        // Some may have been sold since.
        var ammoInMag = Math.Min(firearm.ItemSaveData?.AmmoInMagazine ?? 0, firearm.ItemUsageCount);
        // The chamber is served first: with 7 saved but 5 owned, 1 goes there and 4 are left for
        // the magazine.
        if (ammoInMag > 0)
        {
            gun.IsBulletChambered = true;
            ammoInMag--;
        }

        if (!isMagazineEjected)
            FillMagazine(ammoInMag);
        if (gun.IsBulletChambered)
            gunReloader.Reload();
    }

    private void FillMagazine(int ammo)
    {
        if (shotgunAmmoSocket is not null)
        {
            shotgunAmmoSocket.ShotgunMagazine.CurrentCount = ammo;
            return;
        }

        if (magazineSocket is null)
            return;

        var magazine = magazineSlotController.SpawnMagazine(magazineSocket.Transform, parent: null);
        magazine.UpdateAmmoCount(ammo);
        var animates = magazineSocket.Animate;
        // Switched off just for this grab, then put back as it was.
        magazineSocket.Animate = false;
        magazineSocket.TryGrab(magazine.Grabbable, force: true, ignoreGrabSound: true);
        magazineSocket.Animate = animates;
        // The count was set above. Updating it here would fill the magazine from the whole stock
        // instead of restoring what was saved.
        magazineSlotController.SetMagazine(magazine, updateAmmo: false);
        if (resetMagazineRotationOnSocket)
            magazine.Transform.LocalRotation = Quaternion.Identity;
    }
}
