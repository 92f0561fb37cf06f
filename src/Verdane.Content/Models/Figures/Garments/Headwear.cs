/*
 * Builds the models for things worn on the head. A garment here is a name, a slot, a default
 * colour and a delegate that adds pieces to a MeshBuilder; the delegate receives the dye as a
 * parameter, and darker or lighter parts derive from it through Tone. Hat groups the pieces, binds
 * them to the head bone and swaps the hair, while Spectacles and GasMask bind themselves and leave
 * hair alone. Heights are measured on the whole body, +Z is the front of the face, and angles run
 * from 0 at the front to 180 at the back.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Hats, helmets and masks.</summary>
public static class Headwear
{
    /// <summary>
    /// The initializer at the end replaces the HairUnderHat set by Hat. Hides keeps its value, so
    /// full hair stays off and the variant for caps takes its place.
    /// </summary>
    public static readonly Garment Cap = Hat("Cap", Palette.Red, (m, color) =>
    {
        Dome(m, color, 1.74f, 0.02f);
        Head.Patch(m, Palette.White, 0.024f, -24, 24, 1.755f, 1.8f);
        m.Prism([(-0.1f, 0), (-0.09f, 0.1f), (-0.04f, 0.135f), (0.04f, 0.135f), (0.09f, 0.1f), (0.1f, 0)], 0.012f, color.Tone(0.75f))
            .Turn(x: 6).At(0, 1.742f, 0.095f);
    }) with { Shows = BodyRegion.HairUnderCap };

    public static readonly Garment Beanie = Hat("Beanie", Palette.Teal, (m, color) =>
    {
        Dome(m, color, 1.75f, 0.026f);
        Head.Shell(m, color.Tone(0.75f), 1.732f, 1.775f, 0.032f);
        m.Blob(0.034f, Palette.Cream).At(0, 1.875f, -0.01f);
    });

    public static readonly Garment RangerHat = Hat("RangerHat", Palette.Leather, (m, color) =>
    {
        // Raises the brim by 0.9 times X squared, so front and back stay level while the sides
        // curl up. At the widest point, X = 0.235 * 0.92 = 0.216, the rise is about 0.042.
        Brim(m, color, 0.235f).Warp(point => point with { Y = point.Y + point.X * point.X * 0.9f });
        m.Ovals([(1.75f, 0.128f, 0.146f, 0), (1.87f, 0.1f, 0.122f, 0), (1.885f, 0.06f, 0.09f, 0)], color, 10);
        m.Ovals([(1.765f, 0.129f, 0.147f, 0), (1.795f, 0.122f, 0.141f, 0)], color.Tone(0.5f), 10);
    });

    public static readonly Garment StrawHat = Hat("StrawHat", Palette.Straw, (m, color) =>
    {
        Brim(m, color, 0.26f).Mottle(0.1f);
        Dome(m, color, 1.75f, 0.03f).Mottle(0.1f);
        Head.Shell(m, Palette.Red, 1.765f, 1.79f, 0.035f);
    });

    public static readonly Garment HardHat = Hat("HardHat", Palette.Yellow, (m, color) =>
    {
        Dome(m, color, 1.745f, 0.034f);
        Brim(m, color.Tone(0.9f), 0.158f).At(0, -0.008f, 0.022f);
        // The ridge has a lift of 0.046 against the dome's 0.034, so it stands 0.012 proud.
        // MirrorZ repeats the front half at the back.
        Head.Patch(m, color.Tone(1.15f), 0.046f, -10, 10, 1.77f, Crown).MirrorZ();
    });

    public static readonly Garment ArmyHelmet = Hat("ArmyHelmet", Palette.Olive, (m, color) =>
    {
        // The lower edge drops from 1.735 at the brow to 1.66 at the nape, mostly between 55 and
        // 80 degrees. The outline covers one half, and MirrorX closes the other.
        Head.Panel(m, color, 0.036f, (0, 1.735f, Crown), (55, 1.73f, Crown), (80, 1.675f, Crown), (180, 1.66f, Crown)).MirrorX();
        Head.Shell(m, color.Tone(0.6f), 1.75f, 1.77f, 0.04f);
        Head.Patch(m, Palette.WoodDark, 0.006f, 66, 76, 1.55f, 1.7f).MirrorX();
    });

    public static readonly Garment Bandana = Hat("Bandana", Palette.Blue, (m, color) =>
    {
        Head.Panel(m, color, 0.018f, (0, 1.74f, Crown), (90, 1.725f, Crown), (180, 1.69f, Crown)).MirrorX();
        m.Limb(new(0, 1.71f, -0.135f), new(0.04f, 1.61f, -0.18f), 0.026f, 0.006f, color.Tone(0.8f), 4).MirrorX();
    });

    public static readonly Garment CaptainsCap = Hat("CaptainsCap", Palette.White, (m, color) =>
    {
        Head.Shell(m, Palette.Navy, 1.74f, 1.79f, 0.022f);
        m.Ovals([(1.785f, 0.118f, 0.134f, 0), (1.83f, 0.15f, 0.166f, 0.01f), (1.855f, 0.11f, 0.13f, 0.01f)], color, 10);
        m.Cylinder(0.1f, 0.012f, Palette.Black, 8).Turn(x: 14).At(0, 1.745f, 0.1f);
        m.Blob(0.02f, Palette.Gold, 0).At(0, 1.785f, 0.148f);
    });

    public static readonly Garment Spectacles = new("Spectacles", GarmentSlot.Head, Palette.Black, (m, color) => m.Group(() =>
    {
        m.Pipe(0.034f, 0.027f, 0.008f, color).Turn(x: 90, y: 10).At(0.046f, 1.686f, 0.13f);
        // Half of the bridge: it starts at X = 0, so the group's MirrorX joins it to its twin
        // while also doubling the lens and the side arm.
        m.Beam(new(0, 1.694f, 0.141f), new(0.016f, 1.694f, 0.139f), 0.007f, 0.007f, color);
        Head.Patch(m, color, 0.007f, 42, 95, 1.688f, 1.696f);
    }).MirrorX().Bone(HumanRig.Head));

    /// <summary>
    /// Covers the eyes and facial hair but leaves Hair out of Hides, so a hairstyle can be worn
    /// with it. Mirroring is done on single pieces, because the face plate already spans -70 to 70
    /// degrees.
    /// </summary>
    public static readonly Garment GasMask = new("GasMask", GarmentSlot.Head, Palette.Gunmetal, (m, color) => m.Group(() =>
    {
        Head.Patch(m, color, 0.016f, -70, 70, 1.54f, 1.735f);
        Head.Shell(m, Palette.Black, 1.69f, 1.712f, 0.012f);
        m.Cylinder(0.034f, 0.02f, Palette.Glass).Turn(x: 90, y: 14).At(0.05f, 1.688f, 0.125f).MirrorX();
        m.Cone(0.05f, 0.07f, color.Tone(1.3f), 6, 0.035f).Turn(x: 110).At(0, 1.615f, 0.12f);
        m.Cylinder(0.038f, 0.05f, Palette.Olive, 7).Turn(x: 110, y: 55).At(0.06f, 1.595f, 0.11f).MirrorX();
    }).Bone(HumanRig.Head)) { Hides = BodyRegion.Eyes | BodyRegion.FacialHair };

    public static readonly Garment WitchHat = Hat("WitchHat", Palette.Purple.Tone(0.6f), (m, color) =>
    {
        Brim(m, color, 0.28f);
        m.Tube([(new(0, 1.75f, 0), 0.145f), (new(0, 1.93f, -0.01f), 0.075f), (new(0, 2.05f, -0.05f), 0.04f), (new(0, 2.08f, -0.16f), 0)],
            color, 8);
        m.Cone(0.146f, 0.04f, Palette.Orange, 8, 0.131f).At(0, 1.765f, 0);
    }) with { Shows = BodyRegion.HairUnderWitchHat, IsHalloween = true };

    /// <summary>
    /// Encloses the whole head, so Hides also takes in eyes and facial hair, and Shows is cleared
    /// to drop the under-hat hair that Hat would add.
    /// </summary>
    public static readonly Garment PumpkinHead = Hat("PumpkinHead", Palette.Orange, (m, color) =>
    {
        m.Ovals([(1.52f, 0.1f, 0.1f, 0), (1.59f, 0.19f, 0.19f, 0), (1.77f, 0.19f, 0.19f, 0), (1.85f, 0.1f, 0.1f, 0)], color, 10)
            .Mottle(0.12f);
        m.Limb(new(0, 1.84f, 0), new(0.02f, 1.92f, 0), 0.025f, 0.015f, Palette.LeafDark, 5);
        m.Extrude([(0.02f, 1.69f), (0.06f, 1.76f), (0.1f, 1.69f)], 0.04f, Palette.Lamplight).Glow().At(0, 0, 0.165f).MirrorX();
        m.Extrude([(0, 1.6f), (0, 1.645f), (0.03f, 1.625f), (0.055f, 1.65f), (0.1f, 1.66f), (0.06f, 1.6f)], 0.04f, Palette.Lamplight)
            .Glow().At(0, 0, 0.165f).MirrorX();
    }) with { Hides = BodyRegion.Hair | BodyRegion.Eyes | BodyRegion.FacialHair, Shows = BodyRegion.None, IsHalloween = true };

    /// <summary>
    /// Grouping first lets one Bone call bind whatever the delegate built. Callers override Hides
    /// or Shows afterwards with a with expression.
    /// </summary>
    private static Garment Hat(string name, Color color, Action<MeshBuilder, Color> build) =>
        new(name, GarmentSlot.Head, color, (m, dyed) => m.Group(() => build(m, dyed)).Bone(HumanRig.Head))
        {
            Hides = BodyRegion.Hair,
            Shows = BodyRegion.HairUnderHat,
        };

    private static Piece Dome(MeshBuilder m, Color color, float rim, float lift) => Head.Shell(m, color, rim, Crown, lift);

    /// <summary>
    /// Radius is the front-to-back reach; the width is 0.92 of it, as a head is longer than it is
    /// wide. The last ring narrows to 0.11 by 0.125 to close in on the head. The piece is returned
    /// so that callers can warp, mottle or move it.
    /// </summary>
    private static Piece Brim(MeshBuilder m, Color color, float radius) =>
        m.Ovals([(1.745f, radius * 0.92f, radius, 0), (1.755f, radius * 0.92f, radius, 0), (1.772f, 0.11f, 0.125f, 0)], color, 12);
}
