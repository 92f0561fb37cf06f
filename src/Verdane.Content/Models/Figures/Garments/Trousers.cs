/*
 * Builds legwear for the Trousers slot. Pair makes the belt, buckle, hips and both legs for
 * everything but the kilt, which uses Skirting, as the long coats in Tops do. Short hides the
 * pelvis alone and so leaves the legs as skin; Long starts from it and hides the legs too. Styles
 * then add pockets, stripes or paint over the result.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Trousers, shorts and skirts.</summary>
public static class Trousers
{
    private const float Cloth = 0.01f;

    public static readonly Garment Jeans = Long("Jeans", Palette.Denim, (m, color) =>
    {
        Pair(m, color, hem: 0.13f);
        Leg.Band(m, color.Tone(1.35f), 0.128f, 0.165f, 0.02f).BothSides();
        Torso.Decal(m, color.Tone(0.8f), 0.012f, (140, 0.9f, 0.945f), (168, 0.9f, 0.945f)).MirrorX();
    });

    public static readonly Garment Cargo = Long("CargoTrousers", Palette.Khaki, (m, color) =>
    {
        Pair(m, color, hem: 0.13f);
        Leg.Patch(m, color.Tone(0.88f), 0.032f, 62, 118, 0.6f, 0.74f).BothSides();
        Leg.Patch(m, color.Tone(0.68f), 0.037f, 60, 120, 0.72f, 0.76f).BothSides();
    });

    public static readonly Garment Combat = Long("CombatTrousers", Palette.Olive, (m, color) =>
    {
        // The two paints use different seeds, 3 and 4, so their patches fall independently. Pair's
        // result leaves out the belt and buckle, which keeps them free of camouflage, and the knee
        // pads are added afterwards for the same reason.
        Pair(m, color, hem: 0.13f).PaintFaces(color.Tone(0.66f), (centre, _) => Hash.Signed(centre, 3) > 0.4f)
            .PaintFaces(color.Mix(Palette.Sand, 0.45f), (centre, _) => Hash.Signed(centre, 4) > 0.6f);
        Leg.Patch(m, Palette.Gunmetal, 0.034f, -55, 55, 0.44f, 0.56f).BothSides();
    });

    public static readonly Garment Track = Long("TrackTrousers", Palette.Navy, (m, color) =>
    {
        Pair(m, color, hem: 0.13f);
        Leg.Decal(m, Palette.White, 0.02f, (80, 0.14f, 0.9f), (100, 0.14f, 0.9f)).BothSides();
    });

    public static readonly Garment Slacks = Long("Slacks", Palette.Gunmetal, (m, color) => Pair(m, color, hem: 0.11f));

    public static readonly Garment Shorts = Short("Shorts", Palette.Sandstone, (m, color) =>
    {
        Pair(m, color, hem: 0.58f);
        Leg.Band(m, color.Tone(0.8f), 0.578f, 0.615f, 0.022f).BothSides();
    });

    public static readonly Garment Kilt = Short("Kilt", Palette.Green, (m, color) =>
    {
        Torso.Shell(m, color, 0.83f, 1.01f, 0.008f);
        // The sine of five times the angle about the body gives five dark pleats. It exceeds 0.3
        // for about 29 of every 72 degrees.
        Skirting(m, color, hem: 0.6f).PaintFaces(color.Tone(0.65f), (centre, _) => float.Sin(MathF.Atan2(centre.X, centre.Z) * 5) > 0.3f);
    });

    /// <summary>
    /// Widens towards the hem and is weighted by OnSkirt, so the cloth follows the legs instead of
    /// one bone.
    /// </summary>
    internal static Piece Skirting(MeshBuilder m, Color color, float hem) =>
        m.Ovals([(hem, 0.235f, 0.185f, 0), (0.88f, 0.222f, 0.16f, -0.004f), (1.01f, 0.19f, 0.134f, 0)], color, 10).Shade(0.2f)
            .Bones(OnSkirt);

    /// <summary>
    /// Belt and buckle come first, and Since gathers what was built from the hip shell onwards, so
    /// callers can repaint the cloth without touching them. Keep that order. Belt parts have lifts
    /// up to 0.014, under the 0.016 of a shirt, whose hem at 0.97 covers their upper edge.
    /// </summary>
    internal static Piece Pair(MeshBuilder m, Color color, float hem)
    {
        Torso.Band(m, Palette.WoodDark, 0.95f, 0.998f, 0.011f);
        Torso.Decal(m, Palette.Brass, 0.014f, (-7, 0.948f, 0.98f), (7, 0.948f, 0.98f));
        var start = Torso.Shell(m, color, 0.83f, 1, 0.008f);
        Leg.Shell(m, color, hem, 0.96f, Cloth, flare: 0.008f).Shade(0.2f).BothSides();
        return m.Since(start);
    }

    private static Garment Long(string name, Color color, Action<MeshBuilder, Color> build) =>
        Short(name, color, build) with { Hides = BodyRegion.Pelvis | BodyRegion.Legs };

    private static Garment Short(string name, Color color, Action<MeshBuilder, Color> build) =>
        new(name, GarmentSlot.Trousers, color, build) { Hides = BodyRegion.Pelvis };
}
