/*
 * Builds schematics and weapon improvements from two templates. Schematic takes a finished weapon
 * model and flattens it onto a chart, so a change to the weapon shows in its drawing. Module makes
 * a chip-like tile in a given colour and puts an emblem on it, supplied by the caller as an
 * action. The weapons are read while the static fields here are being set, so WeaponModels must
 * not in turn need this class for its own fields.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Schematics and weapon improvements.</summary>
public static class UpgradeModels
{
    /// <summary>
    /// The axe and the bow get an extra quarter turn about X, as the turn that shows a gun from the
    /// side would not lay them out the same way.
    /// </summary>
    public static readonly Model MeleeSchematic = Schematic("Melee", WeaponModels.FireAxe, 90);
    public static readonly Model PistolSchematic = Schematic("Pistol", WeaponModels.Pistol);
    public static readonly Model ShotgunSchematic = Schematic("Shotgun", WeaponModels.PumpShotgun);
    public static readonly Model RifleSchematic = Schematic("Rifle", WeaponModels.AssaultRifle);
    public static readonly Model SniperSchematic = Schematic("Sniper", WeaponModels.MarksmanRifle);
    public static readonly Model BowSchematic = Schematic("Bow", WeaponModels.HuntingBow, 90);

    public static readonly Model DamageImprovement = Module("Damage", Red, (m, color) => m.Cog(0.04f, color).Turn(x: 90));
    public static readonly Model SpeedImprovement = Module("Speed", Teal.Tone(1.4f), (m, color) => m.Chevrons(0.08f, color));
    public static readonly Model ShockImprovement = Module("Shock", Yellow, (m, color) => m.Lightning(0.085f, color));
    public static readonly Model HealthImprovement = Module("Health", Pink, (m, color) => m.Heart(0.075f, color));
    public static readonly Model ArmorImprovement = Module("Armour", Electric, (m, color) => m.Shield(0.08f, color));
    public static readonly Model CriticalImprovement = Module("Critical", Orange, (m, color) => m.Plus(0.08f, color).Turn(z: 45));
    /// <summary>
    /// Turned upside down, the heart reads as a drop.
    /// </summary>
    public static readonly Model PoisonImprovement = Module("Poison", Toxic, (m, color) => m.Heart(0.07f, color).Turn(z: 180));
    /// <summary>
    /// The frond grows up from its base, so it is lowered by half its 0.09 to centre it, as Module
    /// expects of an emblem.
    /// </summary>
    public static readonly Model FireImprovement =
        Module("Fire", Ember, (m, color) => m.Frond(0.09f, color).Scale(1.6f, 1, 1).At(0, -0.045f, 0));

    /// <summary>A blueprint with the weapon's own side view pressed flat onto it.</summary>
    private static Model Schematic(string name, Model weapon, float tilt = 0) => new($"{name} schematic", m => m.Chart(Blue, () =>
    {
        // The two lines lie at -0.08 and 0.08. The drawing is at most 0.13 high, 0.065 to either
        // side, and so stays between them.
        m.Box(0.25f, 0.003f, 0.001f, Electric).At(0, -0.08f, 0).Repeat(2, y: 0.16f);
        // The tilt comes first, about the weapon's own X axis; the second turn then lays its
        // length from Z onto X, across the chart.
        var drawing = m.Add(weapon).Turn(x: tilt).Turn(y: -90).Paint(White);
        // Measured after the turns, as width and height are those of the turned weapon, and before
        // the move and scaling that depend on them.
        var (min, max) = drawing.Extent;
        // The smaller ratio wins, so both sides fit. A drawing 0.92 by 0.26 gives 0.25 and 0.5,
        // and is scaled by 0.25 to 0.23 by 0.065. The weapon must have some width and height.
        var fit = MathF.Min(0.23f / (max.X - min.X), 0.13f / (max.Y - min.Y));
        // Centred first, so that scaling about the origin keeps it in the middle. Depth has its
        // own small factor: a weapon 0.06 thick becomes 0.0018.
        drawing.At(-(min + max) / 2).Scale(fit, fit, 0.03f);
    }));

    private static Model Module(string name, Color color, Action<MeshBuilder, Color> emblem) => new($"{name} improvement", m =>
    {
        m.Block(0.13f, 0.13f, 0.03f, color.Tone(0.8f), 0.01f).At(0, 0.015f, 0);
        // Its centre at 0.08 is also the body's, 0.015 + 0.13 / 2. Being 0.004 deeper, it shows on
        // both faces, and its front lies at 0.017.
        m.Box(0.105f, 0.105f, 0.034f, Gunmetal).At(0, 0.08f, 0);
        // Four strips at x -0.039 to 0.039, 0.16 high against a body from 0.015 to 0.145, so they
        // stick out above and below like contacts.
        m.Block(0.012f, 0.16f, 0.01f, Gold).At(-0.039f, 0, 0).Repeat(4, x: 0.026f);
        // The group lets the glow and the offset apply to the whole emblem, whatever turns it was
        // given. At 0.019 it lies just before the dark panel.
        m.Group(() => emblem(m, color)).Glow(0.6f).At(0, 0.08f, 0.019f);
    });
}
