/*
 * Builds one motion graph from leg and arm layers, derives variants of it by swapping clips, and
 * maps weapon types to the graph that suits them.
 */
namespace Verdane.Content.Templates;

/// <summary>
/// The top-down player's motion graphs. All are variants of one, so that a change of weapon never makes the legs miss a step.
/// </summary>
public static class PlayerGraphs
{
    /// <summary>
    /// Must stay above the other fields. Static fields are set in the order they are written, and
    /// those below derive from this one.
    /// </summary>
    public static readonly MotionGraph Standard = new("Player", PlayerLegs.Build(), PlayerArms.Build());

    public static readonly MotionGraph MetalDetector = Standard.Variant("PlayerWithDetector", (ItemClips.Hold, ItemClips.DetectorHold));

    public static readonly Dictionary<WeaponTypes, MotionGraph> ByWeapon = new()
    {
        [WeaponTypes.NotWeapon] = Standard,
        [WeaponTypes.EmptyHands] = Standard,
        [WeaponTypes.Pistol] = Standard,
        [WeaponTypes.Melee] = Standard,
        [WeaponTypes.Throwable] = Standard,
        [WeaponTypes.Bow] = Standard,
        [WeaponTypes.Rifle] = WithGun("PlayerWithRifle", GunClips.Rifle),
        [WeaponTypes.Shotgun] = WithGun("PlayerWithShotgun", GunClips.Shotgun),
        [WeaponTypes.SniperRifle] = WithGun("PlayerWithSniperRifle", GunClips.SniperRifle),
        [WeaponTypes.Tool] = Standard.Variant("PlayerWithTool", (ItemClips.Hold, FishingClips.Hold)),
    };

    private static MotionGraph WithGun(string name, GunMoves gun)
    {
        // Each pair is a clip to replace and its replacement. The pistol plays the standard graph
        // itself, so its clips are the ones to swap out.
        var pistol = GunClips.Pistol;
        return Standard.Variant(name, (pistol.Hold, gun.Hold), (pistol.Aim, gun.Aim), (pistol.Fire, gun.Fire), (pistol.Reload, gun.Reload));
    }
}
