/*
 * Builds cemetery props as static Model fields whose delegates fill a MeshBuilder with primitives.
 * Headstone is the shared part: Graves runs through its three shapes, and Crypt sets its cross on
 * the roof. Graves also adds the finished Candles model, which is therefore declared above it.
 * Parts are fitted to one another by plain numbers rather than shared constants, so moving one
 * usually means moving its neighbours.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Graves and monuments. A grave's mound lies in front of its stone, towards +Z.</summary>
public static class GraveyardProps
{
    public static readonly Model Candles = new("Candles", m =>
    {
        for (var i = 0; i < 3; i++)
        {
            // Turn comes after At, so it swings the candle about the prop's origin and the three
            // form a triangle.
            m.Group(() =>
            {
                m.Cylinder(0.04f, 0.12f + i * 0.07f, Cream, 5);
                m.Cone(0.03f, 0.1f, Lamplight, 4).Glow().At(0, 0.13f + i * 0.07f, 0);
            }).At(0, 0, 0.09f).Turn(y: i * 120);
        }
    });

    public static readonly Model[] Graves = Model.Variants("Grave", 6, (m, variant) =>
    {
        // The variant number is read in three ways: its remainder by 3 picks the stone's shape,
        // below 3 means a slab instead of a mound, and odd numbers are mossy. Variant 4 is thus a
        // mossy cross with a mound, and has candles.
        var stone = Concrete.Mix(variant % 2 == 0 ? Plaster : Moss, 0.2f);
        // Tilting before At pivots the stone at its foot. At 10 degrees about X the base's edge,
        // 0.225 from the pivot, lifts by about 0.04, which the drop of 0.05 hides in the ground.
        m.Group(() => Headstone(m, variant % 3, stone)).Scale(1.25f).Shade(0.2f).Solid().Turn(x: -m.Range(5, 16), z: m.Spread(7))
            .At(0, -0.05f, -0.9f);
        if (variant < 3)
            m.Block(0.9f, 0.16f, 1.6f, stone.Tone(0.7f), 0.05f).At(0, 0, 0.1f);
        else
            m.Blob(0.5f, Mud.Mix(Gravel, 0.25f), 0.1f, 1).Scale(1, 0.4f, 1.8f).Mottle(0.1f).At(0, 0, 0.1f);
        if (variant is 1 or 4)
            m.Add(Candles).At(0.3f, 0.14f, -0.5f);
    }, Finishes.Structure);

    public static readonly Model Coffin = new("Coffin", m =>
    {
        (float, float)[] plan = [(-0.2f, 1), (0.2f, 1), (0.38f, -0.5f), (0.22f, -1), (-0.22f, -1), (-0.38f, -0.5f)];
        m.Prism(plan, 0.4f, WoodDark, 0.02f).Solid();
        // The coffin is a full prism, so this thin lining on its top, shrunk to leave a wooden
        // rim, is what makes it look open.
        m.Prism(plan, 0.01f, Blood.Tone(0.6f)).Scale(0.85f, 1, 0.93f).At(0, 0.4f, 0);
        m.Prism(plan, 0.07f, Wood, 0.02f).Turn(y: 18, z: -25).At(0.5f, 0.3f, 0.1f);
    });

    public static readonly Model OpenGrave = new("Open grave", m =>
    {
        m.Tile(1, 2, Black).At(0, 0.05f, 0);
        // Four sides make the pipe a frame. Its opening, about 0.96 by 1.83 once stretched, is
        // smaller than the black tile of 1 by 2, so the tile's edges stay under the mud.
        m.Pipe(0.95f, 0.68f, 0.14f, Mud, 4).Scale(1, 1, 1.9f).Jitter(0.04f);
        m.Blob(0.8f, Dirt, 0.12f, 1).Scale(0.8f, 0.6f, 1.3f).Mottle().At(1.4f, 0, 0);
        m.Limb(new(1.4f, 0.4f, 0), new(1.6f, 1.6f, 0.2f), 0.025f, 0.025f, WoodLight, 4);
        m.Box(0.24f, 0.3f, 0.03f, Steel).At(1.41f, 0.52f, 0.02f);
    });

    public static readonly Model Crypt = new("Crypt", m =>
    {
        var stone = Concrete.Mix(Moss, 0.12f);
        m.Block(4.2f, 0.5f, 5.2f, stone.Tone(0.8f), 0.06f).At(0, -0.2f, 0.3f).Solid();
        m.Block(3.4f, 2.9f, 3.6f, stone).Shade(0.3f).Solid();
        m.Cylinder(0.2f, 2.6f, stone.Tone(1.1f)).At(1.4f, 0.3f, 2.4f).MirrorX();
        m.Extrude([(-2.1f, 2.9f), (-2.1f, 3.1f), (0, 4.1f), (2.1f, 3.1f), (2.1f, 2.9f)], 4.8f, stone, 0.06f).At(0, 0, 0.4f);
        // The roof rises 1 over a half width of 2.1, a slope of about 25.5 degrees, which the
        // slates must match. They are centred halfway down it at x 1.05, where the roof is 3.6
        // high.
        m.Box(2.4f, 0.1f, 0.9f, Slate, 0.03f).Turn(z: -25.5f).At(1.05f, 3.66f, -1.5f).Repeat(5, z: 0.95f).MirrorX().Mottle();
        m.Block(1.3f, 2, 0.05f, Toxic.Tone(0.35f)).Glow(0.6f).At(0, 0.3f, 1.8f);
        m.Block(0.05f, 2, 0.05f, Black).At(-0.5f, 0.3f, 1.86f).Repeat(6, x: 0.2f);
        m.Group(() => Headstone(m, 1, stone)).Scale(0.7f).At(0, 4, 2.5f);
    }, Finishes.Structure);

    public static readonly Model Angel = new("Angel", m =>
    {
        m.Block(1.5f, 0.3f, 1.5f, Rock, 0.05f);
        m.Block(1, 1.2f, 1, Concrete, 0.06f).Shade().Solid();
        m.Ovals([(1.2f, 0.42f, 0.36f, 0), (2.1f, 0.2f, 0.17f, 0), (2.55f, 0.29f, 0.18f, 0.03f), (2.7f, 0.08f, 0.08f, 0.06f)], Plaster)
            .Shade(0.2f);
        m.Ball(0.16f, Plaster).At(0, 2.82f, 0.12f);
        m.Tube([(new(0.27f, 2.52f, 0), 0.08f), (new(0.25f, 2.25f, 0.22f), 0.07f), (new(0.03f, 2.7f, 0.28f), 0.04f)], Plaster).MirrorX();
        m.Extrude([(0.05f, 2.4f), (0.5f, 3.1f), (1.2f, 3.3f), (0.9f, 2.7f), (0.95f, 2.5f), (0.65f, 2.2f), (0.6f, 1.9f)],
            0.09f, Plaster, 0.025f)
            .Turn(y: 22).At(0, 0, -0.12f).MirrorX();
    }, Finishes.Structure);

    public static readonly Model Bones = new("Bones", m =>
    {
        m.Ball(0.13f, Bone, 6).At(0, 0.13f, -0.5f);
        m.Disc(0.035f, Black, 5).Turn(x: 35).At(0.05f, 0.245f, -0.43f).MirrorX();
        m.Limb(new(0, 0.06f, -0.35f), new(0.03f, 0.05f, 0.3f), 0.025f, 0.025f, Bone, 3);
        m.Tube([(new(0, 0.05f, 0), 0.018f), (new(0.2f, 0.1f, 0), 0.018f), (new(0.1f, 0.24f, 0), 0.01f)], Bone, 3)
            .At(0, 0, -0.25f).Repeat(4, z: 0.1f).MirrorX();
        m.Limb(new(0.2f, 0.06f, 0.4f), new(0.5f, 0.06f, 0.8f), 0.035f, 0.025f, Bone, 4);
    }, Finishes.Litter);

    /// <summary>
    /// Shape 0 is a rounded slab, 1 a cross, and any other value an obelisk. The bodies start at
    /// the ground inside the plinth, so no gap can show between them.
    /// </summary>
    private static void Headstone(MeshBuilder m, int shape, Color stone)
    {
        m.Block(0.85f, 0.2f, 0.36f, stone.Tone(0.9f), 0.03f);
        if (shape == 0)
        {
            m.Extrude([(-0.35f, 0), (-0.35f, 0.8f), (-0.2f, 1.02f), (0, 1.08f), (0.2f, 1.02f), (0.35f, 0.8f), (0.35f, 0)],
                0.18f, stone, 0.025f);
            m.Text("RIP", 0.19f, stone.Tone(0.5f)).At(0, 0.7f, 0.093f);
        }
        else if (shape == 1)
        {
            m.Block(0.2f, 1.4f, 0.16f, stone, 0.025f);
            m.Block(0.75f, 0.2f, 0.15f, stone, 0.025f).At(0, 0.88f, 0);
        }
        else
        {
            m.Lathe([(0.3f, 0), (0.3f, 0.5f), (0.22f, 0.55f), (0.15f, 1.5f), (0, 1.75f)], stone, 4);
        }
    }
}
