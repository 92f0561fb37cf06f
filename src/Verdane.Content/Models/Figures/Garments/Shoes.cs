/*
 * Builds footwear for the right foot in body coordinates; Pair then groups the pieces and uses
 * BothSides to supply the left. Shoe makes the upper, sole and shaft, and Laces adds the lace
 * block where a style has one.
 */
using static Verdane.Content.Models.Anatomy;

namespace Verdane.Content.Models;

/// <summary>Shoes and boots.</summary>
public static class Shoes
{
    public static readonly Garment Trainers = Pair("Trainers", Palette.Red, (m, color) =>
    {
        Shoe(m, color, Palette.White, top: 0.14f);
        Laces(m, Palette.White);
    });

    public static readonly Garment WorkBoots = Pair("WorkBoots", Palette.Wood, (m, color) =>
    {
        Shoe(m, color, Palette.Rubber, top: 0.22f);
        Laces(m, Palette.WoodDark);
    });

    public static readonly Garment CombatBoots = Pair("CombatBoots", Palette.Gunmetal, (m, color) =>
    {
        Shoe(m, color, Palette.Black, top: 0.3f);
        Laces(m, Palette.Grey);
    });

    public static readonly Garment Wellingtons =
        Pair("Wellingtons", Palette.Yellow, (m, color) => Shoe(m, color, color.Tone(0.5f), top: 0.39f));

    public static readonly Garment Loafers = Pair("Loafers", Palette.WoodDark, (m, color) => Shoe(m, color, Palette.Black, top: 0.135f));

    /// <summary>
    /// Feet are hidden because Shoe builds its own foot shape, so bare skin cannot show through the
    /// upper.
    /// </summary>
    private static Garment Pair(string name, Color color, Action<MeshBuilder, Color> buildRight) =>
        new(name, GarmentSlot.Shoes, color, (m, dyed) => m.Group(() => buildRight(m, dyed)).BothSides()) { Hides = BodyRegion.Feet };

    private static void Shoe(MeshBuilder m, Color color, Color sole, float top)
    {
        BareBody.Foot(m, color, 0.012f);
        m.Prism([(-0.052f, -0.078f), (0.052f, -0.078f), (0.066f, 0.13f), (0.04f, 0.2f), (-0.04f, 0.2f), (-0.066f, 0.13f)], 0.028f, sole)
            .At(HumanRig.HipX, -0.002f, 0).Bone(HumanRig.RightFoot);
        // Shafts above 0.2 count as boots and get a lift of 0.026, enough to enclose a trouser
        // leg, even the jeans' turn-up at 0.02. Trainers, at 0.14, get 0.012 and sit close to the
        // ankle. The small negative flare applies to boots alone.
        Leg.Shell(m, color.Tone(0.88f), 0.08f, top, top > 0.2f ? 0.026f : 0.012f, flare: top > 0.2f ? -0.003f : 0);
    }

    private static void Laces(MeshBuilder m, Color color) =>
        m.Box(0.05f, 0.01f, 0.07f, color).Turn(x: 35).At(HumanRig.HipX, 0.097f, 0.082f).Bone(HumanRig.RightFoot);
}
