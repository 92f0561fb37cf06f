/*
 * Builds the crafting materials as static fields, each pairing a name with a delegate that draws
 * into a MeshBuilder. Ore, Hide and Herb draw what several materials share and take the one colour
 * that tells them apart, while bottles, cogs, leaves and lightning bolts come from ItemShapes.
 * Pieces are placed by chained calls whose order counts, since each works on the result of the one
 * before. ItemModels lists the public fields by reflection, so a new one needs no registering.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>What things are crafted from.</summary>
public static class MaterialModels
{
    public static readonly Model Scrap = new("Scrap", m =>
    {
        m.Block(0.2f, 0.012f, 0.14f, Rust).Jitter(0.012f).Turn(y: 20).Mottle(0.15f);
        m.Block(0.13f, 0.1f, 0.01f, Steel).Jitter(0.012f).Turn(x: -30).At(-0.03f, 0.01f, -0.01f);
        m.Cog(0.05f, Iron).Turn(x: 30).At(0.05f, 0.035f, 0.03f);
        m.Limb(new(-0.1f, 0.02f, 0.06f), new(0.08f, 0.1f, -0.06f), 0.012f, 0.012f, Copper);
    });

    public static readonly Model Cloth = new("Cloth", m =>
    {
        // Each is folded once, with the fold in front.
        foreach (var (layer, color) in new[] { Denim, Canvas, Red }.Index())
        {
            // Two slabs stepped by 0.015 make a layer 0.028 thick, and layers 0.0285 apart leave a
            // sliver between them.
            m.Group(() =>
            {
                m.Block(0.2f, 0.013f, 0.14f, color, 0.005f).Repeat(2, y: 0.015f);
                // Turn lays the roll from +X towards -X, so starting at 0.098 centres its 0.196
                // length; at y = 0.014 it rounds off both slabs at the front.
                m.Cylinder(0.0135f, 0.196f, color.Tone(0.92f), 8, 0.004f).Turn(z: 90).At(0.098f, 0.014f, 0.068f);
                m.Block(0.004f, 0.0292f, 0.14f, color.Tone(0.75f)).At(-0.085f, 0, 0).MirrorX();
            }).Mottle(0.1f).Turn(y: m.Spread(9)).At(m.Spread(0.006f), layer * 0.0285f, 0);
        }

        // The cords are 0.0885 tall to clear the pile, whose top stripe ends at 2 * 0.0285 +
        // 0.0292 = 0.0862.
        m.Block(0.008f, 0.0885f, 0.172f, Rope, 0.002f).At(0, 0, 0.004f);
        m.Block(0.225f, 0.0885f, 0.008f, Rope, 0.002f);
        m.Ball(0.011f, Rope, 6).Scale(1.3f, 0.7f, 1).At(0, 0.09f, 0);
    });

    public static readonly Model Firewood = new("Firewood", m =>
    {
        // The cut ends are picked while the log still stands along Y, so PaintFaces must stay
        // before Turn; afterwards their normals point along Z. The 0.34 length is then centred by
        // -0.17.
        foreach (var (x, y) in new[] { (-0.05f, 0.05f), (0.05f, 0.05f), (0, 0.135f) })
            m.Cylinder(0.052f, 0.34f, Bark, 7).PaintFaces(WoodLight, (_, normal) => MathF.Abs(normal.Y) > 0.9f).Mottle().Turn(x: 90)
                .At(x, y, -0.17f);
    });

    public static readonly Model Planks = new("Planks", m =>
    {
        // The planks lie at -14, 0 and 14 degrees, each lighter than the one below and 0.03
        // higher, which is the thickness of one.
        for (var plank = 0; plank < 3; plank++)
            m.Block(0.42f, 0.03f, 0.11f, WoodLight.Tone(0.8f + plank * 0.1f), 0.005f).Turn(y: plank * 14 - 14).At(0, plank * 0.03f, 0);
    });

    public static readonly Model Wire = new("Wire", m =>
    {
        m.Cylinder(0.08f, 0.012f, Gunmetal, 10).Repeat(2, y: 0.1f);
        m.Torus(0.055f, 0.011f, Copper.Tone(1.2f)).At(0, 0.022f, 0).Repeat(5, y: 0.017f);
        m.Limb(new(0, 0.05f, 0.06f), new(0.13f, 0.01f, 0.08f), 0.006f, 0.006f, Copper);
    });

    public static readonly Model Gunpowder = new("Gunpowder", m =>
    {
        m.Lathe([(0.06f, 0), (0.078f, 0.07f), (0.06f, 0.14f)], Wood, 10).Mottle();
        m.Torus(0.069f, 0.006f, Iron).At(0, 0.03f, 0).Repeat(2, y: 0.08f);
        m.Cone(0.056f, 0.045f, Gunmetal).At(0, 0.14f, 0);
        m.Lightning(0.06f, Yellow).At(0, 0.07f, 0.076f);
    });

    public static readonly Model RopeCoil = new("Rope coil", m =>
    {
        // Rings 0.032 thick rise by only 0.026, so they sink into each other, and each shifts by
        // 0.004 along X, which makes the coil lean.
        m.Torus(0.09f, 0.016f, Rope, 12).At(0, 0.016f, 0).Repeat(3, 0.004f, 0.026f).Mottle(0.14f);
        m.Limb(new(0, 0.07f, 0.09f), new(0.14f, 0.015f, 0.12f), 0.015f, 0.015f, Rope);
    });

    public static readonly Model Nails = new("Nails", m =>
    {
        for (var nail = 0; nail < 4; nail++)
        {
            m.Lathe([(0, 0), (0.006f, 0.02f), (0.006f, 0.12f), (0.017f, 0.12f), (0.015f, 0.128f)], Steel, 6).Turn(z: nail * 20 - 30)
                .At(0, 0, nail * 0.01f);
        }
    });

    public static readonly Model Gears = new("Gears", m =>
    {
        m.Cog(0.08f, Steel);
        m.Cog(0.055f, Brass).Turn(x: 25).At(0.07f, 0.04f, 0.03f);
    });

    public static readonly Model Electronics = new("Electronics", m =>
    {
        m.Block(0.2f, 0.008f, 0.14f, Green);
        m.Block(0.06f, 0.02f, 0.06f, Black, 0.003f).At(-0.03f, 0, -0.01f);
        m.Cylinder(0.012f, 0.04f, Blue).At(0.06f, 0, -0.04f).Repeat(3, z: 0.03f);
        m.Block(0.01f, 0.01f, 0.025f, Gold).At(-0.08f, 0, 0.057f).Repeat(9, x: 0.02f);
    });

    public static readonly Model Battery = new("Battery", m =>
    {
        m.Cylinder(0.035f, 0.08f, Gunmetal, 10);
        m.Lathe([(0.035f, 0.08f), (0.035f, 0.12f), (0.012f, 0.12f), (0.012f, 0.132f)], Orange, 10);
        m.Lightning(0.055f, Yellow).At(0, 0.042f, 0.035f);
    });

    /// <summary>
    /// A helix of 8 points a turn, as i / 4 counts half turns: 40 steps make 5 turns and rise 40 *
    /// 0.09 * 0.035 = 0.126.
    /// </summary>
    public static readonly Model Spring = new("Spring", m => m.Tube(
        [.. Enumerable.Range(0, 41).Select(i => (new Vector3(float.SinPi(i / 4f), i * 0.09f, float.CosPi(i / 4f)) * 0.035f, 0.007f))],
            Chrome, 4));

    public static readonly Model Tape = new("Tape", m =>
    {
        m.Pipe(0.07f, 0.045f, 0.05f, Steel, 12);
        m.Pipe(0.046f, 0.04f, 0.052f, WoodLight, 12);
        m.Block(0.09f, 0.05f, 0.003f, Steel).At(0.045f, 0, 0.068f);
    });

    public static readonly Model Bones = new("Bones", m => m.Group(() =>
    {
        // Only half a bone is drawn; MirrorZ adds the other half, and the 0.02 lift equals the
        // knobs' radius, so it rests on the ground.
        m.Limb(Vector3.Zero, new(0, 0, 0.11f), 0.012f, 0.016f, Bone);
        m.Ball(0.02f, Bone, 6).At(0.014f, 0, 0.115f).MirrorX();
    }).MirrorZ().Turn(y: 70).At(0, 0.02f, 0).Copy().Turn(y: 70).At(0, 0.02f, 0));

    public static readonly Model Glue = new("Glue", m => m.Bottle(0.04f, 0.15f, White, Blue, Orange));
    public static readonly Model Chemicals = new("Chemicals", m => m.Bottle(0.055f, 0.18f, Rust, Toxic, Black));
    public static readonly Model Stone = new("Stone", m => m.Blob(0.1f, Rock, 0.2f).Scale(1.2f, 0.75f, 1).Mottle(0.1f).At(0, 0.06f, 0));
    public static readonly Model IronOre = new("Iron ore", m => Ore(m, Rust.Tone(1.4f)));
    public static readonly Model Sulphur = new("Sulphur", m => Ore(m, Yellow));
    public static readonly Model SteelIngot = new("Steel ingot", m => m.Block(0.22f, 0.06f, 0.1f, Steel, 0.006f).Taper(0.85f, 0.7f));
    public static readonly Model DeerHide = new("Deer hide", m => Hide(m, WoodLight));
    public static readonly Model BoarHide = new("Boar hide", m => Hide(m, Leather));
    public static readonly Model WolfPelt = new("Wolf pelt", m => Hide(m, Grey));
    public static readonly Model Feather = new("Feather", m => m.Group(() =>
    {
        // The outline is one side of the vane, starting and ending on x = 0, so that MirrorX joins
        // the halves without a gap along the shaft.
        m.Extrude([(0, 0.04f), (0.026f, 0.07f), (0.032f, 0.12f), (0.014f, 0.115f), (0.031f, 0.14f), (0.02f, 0.19f), (0, 0.22f)],
            0.003f, White).MirrorX().Fade(Teal.Tone(1.4f));
        m.Cone(0.005f, 0.2f, Cream, 4, 0.002f);
    }).Turn(z: 35));
    public static readonly Model GreenHerb = new("Green herb", m => Herb(m, White));
    public static readonly Model RedHerb = new("Red herb", m => Herb(m, Red));
    public static readonly Model BlueHerb = new("Blue herb", m => Herb(m, Blue.Tone(1.3f)));
    public static readonly Model YellowHerb = new("Yellow herb", m => Herb(m, Yellow));

    public static readonly Model MutantGland = new("Mutant gland", m =>
    {
        m.Blob(0.07f, Purple, 0.12f, 1).Fade(Meat).At(0, 0.06f, 0);
        m.Blob(0.026f, Toxic).Glow(0.6f).At(0.05f, 0.09f, 0).Around(5);
    });

    private static void Ore(MeshBuilder m, Color vein)
    {
        m.Blob(0.09f, RockDark, 0.2f).Mottle(0.12f).At(0, 0.07f, 0);
        // Jitter follows Around, so it works on the four lumps as placed and not on one lump that
        // is then copied.
        m.Blob(0.035f, vein, 0.3f).At(0.055f, 0.11f, 0).Around(4).Jitter(0.01f);
    }

    private static void Hide(MeshBuilder m, Color fur)
    {
        m.Prism([(0, 0.23f), (0.045f, 0.22f), (0.06f, 0.16f), (0.14f, 0.19f), (0.17f, 0.14f), (0.115f, 0.08f), (0.115f, -0.07f),
            (0.18f, -0.14f), (0.15f, -0.19f), (0.05f, -0.17f), (0, -0.2f)], 0.014f, fur).MirrorX().Mottle();
        m.Ball(0.06f, fur.Tone(0.7f)).Scale(0.9f, 0.25f, 2.3f).At(0, 0.012f, 0);
    }

    private static void Herb(MeshBuilder m, Color flower)
    {
        m.Frond(0.15f, LeafLight).Turn(x: 48).Around(5);
        // Each stem is tilted before Around copies it, so the three lean outwards their own way;
        // the other way round, the whole ring would tilt as one.
        m.Group(() =>
        {
            m.Limb(Vector3.Zero, new(0, 0.18f, 0), 0.005f, 0.004f, Leaf, 4);
            m.Ball(0.017f, flower, 5).At(0.019f, 0.18f, 0).Around(5);
            m.Ball(0.012f, Gold, 5).At(0, 0.192f, 0);
        }).Turn(x: 17).Around(3);
    }
}
