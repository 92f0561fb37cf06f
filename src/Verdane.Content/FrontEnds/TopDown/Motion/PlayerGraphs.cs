/*
 * Combines the legs and arms layers into one graph and derives the others from it by exchanging
 * clips, so states, transitions and parameters are the same in all of them. ByWeapon tells which
 * graph goes with which weapon type.
 */
namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>
/// The top-down player's motion graphs. All are variants of one, so that a change of weapon never makes the legs miss a step.
/// </summary>
public static class PlayerGraphs
{
    /// <summary>
    /// Must stay the first field: static initializers run from top to bottom, and those below call
    /// Variant on it.
    /// </summary>
    public static readonly MotionGraph Standard = new("Player", PlayerLegs.Build(), PlayerArms.Build());

    public static readonly MotionGraph MetalDetector = Standard.Variant("PlayerWithDetector", (ItemClips.Hold, ItemClips.DetectorHold));

    public static readonly List<ItemTypeAnimator> ByWeapon =
    [
        new(WeaponTypes.NotWeapon, Standard),
        new(WeaponTypes.EmptyHands, Standard),
        new(WeaponTypes.Pistol, Standard),
        new(WeaponTypes.Melee, Standard),
        new(WeaponTypes.Throwable, Standard),
        new(WeaponTypes.Bow, Standard),
        new(WeaponTypes.Rifle, WithGun("PlayerWithRifle", GunClips.Rifle)),
        new(WeaponTypes.Shotgun, WithGun("PlayerWithShotgun", GunClips.Shotgun)),
        new(WeaponTypes.SniperRifle, WithGun("PlayerWithSniperRifle", GunClips.SniperRifle)),
        new(WeaponTypes.Tool, Standard.Variant("PlayerWithTool", (ItemClips.Hold, FishingClips.Hold))),
    ];

    /// <summary>
    /// The pistol's clips are the keys to replace, because PlayerArms builds the gun states with
    /// them. BoltActionFire is not among them and stays the same in each variant.
    /// </summary>
    private static MotionGraph WithGun(string name, GunMoves gun)
    {
        var pistol = GunClips.Pistol;
        return Standard.Variant(name, (pistol.Hold, gun.Hold), (pistol.Aim, gun.Aim), (pistol.Fire, gun.Fire), (pistol.Reload, gun.Reload));
    }
}
