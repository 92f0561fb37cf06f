/*
 * Gives a gun what two hands need to hold and fire it. Add picks a mechanism by the design, sets
 * its figures, and then hands it to the magazine, the proxy to the firearm's own behavior and the
 * haptics. AddBullets works on the scene instead, with a pool that makes the bullets from one
 * template.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What makes the game's guns ones that hands fire: a trigger with some travel, rounds that fly, and a kick.</summary>
internal static class HeldGuns
{
    /// <summary>
    /// A bullet lives for the range divided by this, plus half a second: a range of 45 gives 0.5 +
    /// 0.5 = 1 second, so it can cover the range before it goes.
    /// </summary>
    private const float BulletSpeed = 90;

    private static readonly Dictionary<GunDesign, PLMRecoilSettings> Kicks = [];

    private static readonly Template Bullet = new("Bullet", root =>
    {
        ShotEffects.BulletTrail(root);
        root.Add(new PLMBulletTracker());
    });

    public static void AddBullets(SceneDraft scene) => scene.Child("Bullets").Add(new BulletTrackerPoolController { bulletPrefab = Bullet });

    public static void Add(GunParts parts)
    {
        var (root, design) = (parts.Root, parts.Design);
        root.AddGrabPoints(design.Model.Whole, parts.Model.Transform.LocalScale.X);
        root.Require<PLMGrabbable>().HoldType = PLMHoldType.TwoHanded;

        var gun = root.Add(Mechanism(design));
        gun.itemBehavior = parts.Gun;
        gun.BulletOrigin = parts.Muzzle.Transform;
        gun.Cooldown = design.Interval;
        (gun.BarrelRange, gun.NoAmmoRange) = (design.Range, 0);
        (gun.BulletSpeed, gun.BulletLife) = (BulletSpeed, design.Range / BulletSpeed + 0.5f);
        gun.RecoilComponent = root.Add(new PLMRecoil
        {
            Settings = KickOf(design), UpRecoilType = UpRecoilType.TorqueGun, TorqueAxisReversed = true,
            BackRecoil = root.Child("Kick").At(0, 0.06f, 0).Turned(180).Transform,
        });

        root.Add(new PLMInternalMagazine { gunBase = gun });
        root.Add(new WeaponBehaviorToPLMGunProxy { plmGun = gun, firearmBehavior = parts.Gun });
        root.Add(new PLMGunHapticController { plmGun = gun, itemBehavior = parts.Gun });
        root.Add(new ReloadButton { firearm = parts.Gun });
    }

    /// <summary>
    /// The first match wins, so a design with several pellets becomes a shotgun even if it is
    /// automatic.
    /// </summary>
    private static PLMGunBase Mechanism(GunDesign design) => design switch
    {
        { Pellets: > 1 } => new PLMShotgun { NumberOfPellets = design.Pellets, ShotRadius = design.Spread },
        { IsAutomatic: true } => new PLMAutomaticGun { FireType = FireType.Automatic },
        _ => new PLMPistol(),
    };

    /// <summary>
    /// Made on first use and then shared by guns of the same design, so a change to the settings
    /// reaches them all. A kick of 2 gives 0.24 and 0.7.
    /// </summary>
    private static PLMRecoilSettings KickOf(GunDesign design) => Kicks.GetValueOrDefault(design)
        ?? (Kicks[design] = YardGuns.Kick($"{design.Model.Whole.Name} kick", 0.12f * design.Kick, 0.35f * design.Kick));
}
