/*
 * Builds melee weapons, bows and throwables by adding shapes and marks to the MeshBuilder that is
 * passed in. WeaponModels hands these methods to WeaponModel as builders. BowString and GrenadePin
 * go into models of their own, apart from Bow and Grenade, but share the origin of those bodies,
 * so their positions must agree by number. Blade, Bat, Axe and Pickaxe start with Haft, which lays
 * the grip and its marks.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>The bodies of what is swung, drawn or thrown. Cutting edges face +Z.</summary>
internal static class HandWeapons
{
    /// <summary>
    /// Bow ends its limbs by these two values and BowString spans them, which keeps the separate
    /// string on the limbs when either value changes.
    /// </summary>
    private const float StringBehind = -0.17f;
    private const float BowHalfHeight = 0.58f;

    public static void Blade(MeshBuilder m, float length, float width, Color grip)
    {
        Haft(m, 0.07f, length, grip);
        m.Box(0.036f, 0.014f, width + 0.03f, Brass, 0.004f).At(0, 0.07f, 0);
        // Points are (z, y). For the knife, 0.29 long and 0.04 wide, the edge runs from z 0.016 at
        // the guard to 0.032 at y 0.2175. Paint beyond z 0.01 whitens the edge and leaves the back
        // steel.
        m.Profile([(-0.018f, 0.07f), (width * 0.4f, 0.07f), (width * 0.8f, length * 0.75f), (width * 0.4f, length * 0.92f),
            (-0.018f, length)],
            0.014f, Steel, 0.006f).Paint((point, color) => point.Z > 0.01f ? White : color);
    }

    public static void Bat(MeshBuilder m)
    {
        Haft(m, 0.15f, 0.74f, Red.Tone(0.7f));
        m.Lathe([(0.02f, 0.15f), (0.026f, 0.3f), (0.046f, 0.52f), (0.048f, 0.71f), (0.03f, 0.74f)], WoodLight).Mottle();
        // Steps of 137 degrees keep the nails from lining up: the ninth lies 16 degrees round from
        // the first, but 0.144 higher. Cones start on the axis, so only about half of each shows.
        for (var nail = 0; nail < 12; nail++)
            m.Cone(0.008f, 0.095f, Chrome, 4).Turn(x: 90, y: nail * 137).At(0, 0.5f + nail * 0.018f, 0);
    }

    public static void Axe(MeshBuilder m, float length, Color head)
    {
        Haft(m, 0.12f, length, Leather);
        m.Limb(new(0, 0.12f, 0), new(0, length, 0), 0.019f, 0.022f, WoodLight);
        // The head is outlined around its own centre and then lifted, so one outline serves any
        // haft length. The chrome edge starts at z 0.115, inside the head's 0.12, which leaves no
        // gap.
        m.Group(() =>
        {
            m.Profile([(-0.07f, 0.025f), (0.04f, 0.035f), (0.12f, 0.06f), (0.12f, -0.09f), (0.04f, -0.04f), (-0.07f, -0.03f)], 0.046f,
                head, 0.008f);
            m.Profile([(0.115f, 0.06f), (0.155f, 0.075f), (0.17f, -0.015f), (0.15f, -0.11f), (0.115f, -0.09f)], 0.024f, Chrome, 0.01f);
        }).At(0, length - 0.06f, 0);
    }

    public static void Pickaxe(MeshBuilder m)
    {
        Haft(m, 0.12f, 0.66f, Leather);
        m.Limb(new(0, 0.12f, 0), new(0, 0.66f, 0), 0.02f, 0.024f, Wood);
        // One tapering arm is drawn from the middle and mirrored; the iron box then hides the
        // joint.
        m.Tube([(new(0, 0.62f, 0), 0.034f), (new(0, 0.6f, 0.13f), 0.025f), (new(0, 0.52f, 0.27f), 0.003f)], Steel, 4).MirrorZ();
        m.Box(0.06f, 0.075f, 0.065f, Iron, 0.01f).At(0, 0.615f, 0);
    }

    public static void Bow(MeshBuilder m, Color limbs, bool hasPulleys)
    {
        // Only the upper limb is drawn, and a copy flipped in Y makes the lower. The rod and the
        // marks stay outside the group because they must occur once.
        m.Group(() =>
        {
            m.Tube([(new(0, 0, 0), 0.02f), (new(0, 0.16f, 0.01f), 0.025f), (new(0, 0.36f, -0.05f), 0.02f),
                (new(0, BowHalfHeight, StringBehind), 0.013f), (new(0, 0.65f, -0.15f), 0.008f)], limbs);
            m.Cylinder(0.028f, 0.07f, Leather);
            m.Cylinder(0.029f, 0.02f, Cream).At(0, 0.14f, 0.008f);
            if (hasPulleys)
                m.Cylinder(0.05f, 0.03f, Orange).Turn(z: 90).At(0.015f, BowHalfHeight, StringBehind + 0.03f);
        }).Copy().Scale(1, -1, 1);
        if (hasPulleys)
            m.Rod(0, 0.22f, 0.012f, Iron, -0.1f);
        m.Mark(ItemMarks.Muzzle).At(0, 0.06f, 0.03f);
        m.Mark(ItemMarks.Nock).At(0, 0.06f, StringBehind);
        m.Mark(ItemMarks.OffHand).At(0, 0.06f, StringBehind);
    }

    public static void BowString(MeshBuilder m) => m.Cylinder(0.005f, 2 * BowHalfHeight, Cream, 4).At(0, -BowHalfHeight, StringBehind);

    public static void Grenade(MeshBuilder m)
    {
        m.Ball(0.046f, Olive.Tone(0.55f)).Scale(1, 1.25f, 1);
        // The order matters: each lump is pushed out to the surface first, so that the turn of
        // -38, 0 or 38 degrees swings it over the ball, and only then is the row spread round.
        for (var row = -1; row <= 1; row++)
            m.Box(0.026f, 0.024f, 0.02f, Olive, 0.005f).At(0, 0, 0.04f).Turn(x: row * 38).Scale(1, 1.2f, 1).Around(8);
        m.Cylinder(0.016f, 0.034f, Steel).At(0, 0.05f, 0);
        m.Profile([(0.015f, 0.09f), (-0.03f, 0.09f), (-0.064f, 0.03f), (-0.06f, -0.03f), (-0.054f, 0.03f), (-0.024f, 0.078f)], 0.02f,
            Chrome);
    }

    public static void GrenadePin(MeshBuilder m) => m.Torus(0.017f, 0.0035f, Gold, 8, 4).Turn(z: 90).At(0, 0.068f, 0.03f);

    public static void Molotov(MeshBuilder m)
    {
        m.Bottle(0.042f, 0.26f, Green.Tone(0.8f), Cream, Canvas).At(0, -0.09f, 0);
        m.Tube([(new(0, 0.16f, 0), 0.015f), (new(0, 0.2f, 0.015f), 0.022f), (new(0, 0.17f, 0.05f), 0.018f),
            (new(0, 0.1f, 0.06f), 0.008f)], White, 4);
        m.FlameTongue().Scale(0.13f).Glow(0.45f).At(0, 0.2f, 0.015f);
        m.FlameTongue().Scale(0.075f).Turn(y: 150).Glow(0.45f).At(0, 0.185f, 0.035f);
        m.Mark(ItemMarks.Tip).At(0, 0.21f, 0.015f);
    }

    public static void Mine(MeshBuilder m)
    {
        m.Cylinder(0.15f, 0.06f, Olive, 12, 0.015f);
        m.Cylinder(0.075f, 0.08f, Iron, 10, 0.008f);
        // The blocks span z 0.088 to 0.128, between the hub at 0.075 and the rim at 0.15, and rise
        // 0.004 above the plate.
        m.Block(0.035f, 0.064f, 0.04f, Yellow).At(0, 0, 0.108f).Around(6);
        m.Ball(0.024f, Ember, 6).Glow().At(0, 0.082f, 0);
    }

    private static void Haft(MeshBuilder m, float top, float reach, Color wrap)
    {
        m.Cylinder(0.021f, top + 0.07f, wrap).At(0, -0.07f, 0);
        m.Cylinder(0.023f, 0.007f, wrap.Tone(0.6f)).At(0, -0.045f, 0).Repeat(4, y: (top + 0.04f) / 4);
        m.Cylinder(0.027f, 0.018f, Iron, 8, 0.005f).At(0, -0.085f, 0);
        // The off hand sits just below the top of the wrap, while the tip is only a mark at the
        // given reach, so callers must draw something that long.
        m.Mark(ItemMarks.OffHand).At(0, top - 0.03f, 0);
        m.Mark(ItemMarks.Tip).At(0, reach, 0);
    }
}
