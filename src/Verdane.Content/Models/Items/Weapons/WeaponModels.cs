/*
 * Defines the weapons as shared static instances, each pairing builder methods with the sizes and
 * colours they take. Melee weapons, bows and throwables call the WeaponModel constructor directly,
 * while firearms go through Gun, which adds a trigger. Slides are built in the body's coordinates,
 * whereas magazines and hinged parts have their own origin and are moved to a mark that the body
 * must supply.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Every weapon. Each converts to the <see cref="Model"/> of its whole.</summary>
public static class WeaponModels
{
    public static readonly WeaponModel Knife = new("Knife", m => HandWeapons.Blade(m, 0.29f, 0.04f, Leather));
    public static readonly WeaponModel Machete = new("Machete", m => HandWeapons.Blade(m, 0.6f, 0.075f, Olive));
    public static readonly WeaponModel SpikedBat = new("Spiked bat", HandWeapons.Bat);
    public static readonly WeaponModel FireAxe = new("Fire axe", m => HandWeapons.Axe(m, 0.76f, Red));
    public static readonly WeaponModel Hatchet = new("Hatchet", m => HandWeapons.Axe(m, 0.4f, Iron));
    public static readonly WeaponModel Pickaxe = new("Pickaxe", HandWeapons.Pickaxe);

    /// <summary>
    /// The slide's length, 0.17 here, repeats the number given to the body. No mark joins the two,
    /// so change both together.
    /// </summary>
    public static readonly WeaponModel Pistol = Gun("Pistol", m => Firearms.Handgun(m, 0.17f, Gunmetal, Leather),
        m => m.PistolSlide(0.17f, 0.042f, Steel), m => m.BoxMagazine(0.118f, 0.04f, 0, Iron));

    public static readonly WeaponModel HeavyPistol = Gun("Heavy pistol", m => Firearms.Handgun(m, 0.24f, Iron, Rubber),
        m => m.PistolSlide(0.24f, 0.052f, Gold), m => m.BoxMagazine(0.135f, 0.04f, 0, Brass));

    /// <summary>
    /// The loaded cylinder takes the magazine's place, so it is positioned by the body's Magazine
    /// mark. With the hammer and the trigger from Gun, this weapon has two hinged parts.
    /// </summary>
    public static readonly WeaponModel Revolver = Gun(
        "Revolver", Firearms.Revolver, magazine: Firearms.LoadedRevolverCylinder, hinged: (ItemMarks.Hammer, Firearms.RevolverHammer));

    public static readonly WeaponModel PumpShotgun = Gun("Pump shotgun", Firearms.PumpShotgun, Firearms.Pump);
    public static readonly WeaponModel DoubleBarrel =
        Gun("Double barrel", Firearms.DoubleBarrel, hinged: (ItemMarks.Barrels, Firearms.TippingBarrels));

    public static readonly WeaponModel CombatShotgun = Gun("Combat shotgun", Firearms.CombatShotgun, m => m.Bolt(), Firearms.DrumMagazine);

    public static readonly WeaponModel SubmachineGun =
        Gun("Submachine gun", Firearms.SubmachineGun, m => m.Bolt(), m => m.BoxMagazine(0.19f, 0.04f, 0, Iron));

    public static readonly WeaponModel AssaultRifle =
        Gun("Assault rifle", Firearms.AssaultRifle, m => m.Bolt(), m =>
        {
            // The curve grows with the square of the depth: the foot at 0.19 moves forward by
            // 0.08, but the middle by only 0.02. The hook mark is added after that warp and so is
            // not bent; its z of 0.035 is half the magazine's depth of 0.07, at the front face.
            m.BoxMagazine(0.19f, 0.07f, 0.08f, Gunmetal);
            m.Mark(ItemMarks.Hook).At(0, -0.03f, 0.035f);
        });

    public static readonly WeaponModel Carbine =
        Gun("Carbine", Firearms.Carbine, m => m.Bolt(), m => m.BoxMagazine(0.16f, 0.066f, 0.025f, Iron));

    public static readonly WeaponModel HuntingRifle =
        Gun("Hunting rifle", Firearms.HuntingRifle, m => m.TurnedBolt(), m => m.BoxMagazine(0.05f, 0.07f, 0, Iron));

    public static readonly WeaponModel MarksmanRifle =
        Gun("Marksman rifle", Firearms.MarksmanRifle, m => m.Bolt(), m => m.BoxMagazine(0.1f, 0.09f, 0, Gunmetal));

    /// <summary>
    /// Both bows can use the same string because Bow puts the limb tips at fixed positions, with or
    /// without pulleys.
    /// </summary>
    public static readonly WeaponModel HuntingBow = new("Hunting bow", m => HandWeapons.Bow(m, Wood, false), HandWeapons.BowString);
    public static readonly WeaponModel CompoundBow = new("Compound bow", m => HandWeapons.Bow(m, Slate, true), HandWeapons.BowString);

    public static readonly WeaponModel Grenade = new("Grenade", HandWeapons.Grenade, HandWeapons.GrenadePin);
    public static readonly WeaponModel Molotov = new("Molotov", HandWeapons.Molotov);
    public static readonly WeaponModel Mine = new("Mine", HandWeapons.Mine);
    /// <summary>
    /// Detail 1 gives 80 facets. The roughness of 0.06 is relative to the radius, not in metres.
    /// </summary>
    public static readonly WeaponModel Snowball = new("Snowball", m => m.Blob(0.06f, Glass, 0.06f, 1).Fade(Snow).Fade(Snow).Mottle(0.03f));

    /// <summary>
    /// Trigger is appended to the hinged parts, which WeaponModel keys by mark. A caller must
    /// therefore not pass a Trigger part itself, as the duplicate key would throw, and the body
    /// must place a Trigger mark for the assembly to find.
    /// </summary>
    private static WeaponModel Gun(
        string name,
        Action<MeshBuilder> body,
        Action<MeshBuilder>? slide = null,
        Action<MeshBuilder>? magazine = null,
        params (string Mark, Action<MeshBuilder> Build)[] hinged) =>
        new(name, body, slide, magazine, [.. hinged, (ItemMarks.Trigger, m => m.Trigger())]);
}
