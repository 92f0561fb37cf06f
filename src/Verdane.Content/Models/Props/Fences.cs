/*
 * Builds lengths of fence and wall to be set end to end, with gates, ladders and road obstacles
 * beside them. Most of the lengths take their size from one shared constant, and posts, pickets
 * and logs are spaced so that the rhythm carries over a joint. Where parts should look uneven they
 * are made in a loop that draws a new number for each. Netting builds the wire mesh for both the
 * standing and the fallen fence, so a change there alters both.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Lengths of boundary, each <see cref="Length"/> metres along X and centred on the origin.</summary>
public static class Fences
{
    /// <summary>
    /// Spacings further down are written as plain numbers that fit 3, such as nine logs a third of
    /// a metre apart, and have to be reworked if this changes.
    /// </summary>
    public const float Length = 3;

    public static readonly Model Rail = new("Rail fence", m =>
    {
        // The posts end 5 mm inside the length, so those of two neighbours stand side by side
        // without overlapping. They start 0.3 below ground.
        m.Block(0.15f, 1.5f, 0.15f, Driftwood.Tone(0.85f), 0.025f).Shade().At(1.42f, -0.3f, 0).MirrorX();
        for (var i = 0; i < 2; i++)
            m.Box(Length, 0.15f, 0.06f, Driftwood.Mix(WoodLight, 0.4f)).Turn(z: m.Spread(2)).At(0, 0.45f + i * 0.45f, 0.08f);
        m.Barrier(Length, 1.2f, 0.2f);
    });

    public static readonly Model Picket = new("Picket fence", m =>
    {
        m.Block(Length, 0.07f, 0.04f, Driftwood).At(0, 0.25f, -0.03f).Repeat(2, y: 0.4f);
        for (var i = 0; i < 11; i++)
        {
            // Eleven pickets run from -1.36 to 1.36. The gap in step across a joint is 0.28, near
            // enough to 0.272 that the joint doesn't show.
            m.Extrude([(-0.07f, -0.1f), (-0.07f, 0.85f), (0, 0.97f), (0.07f, 0.85f), (0.07f, -0.1f)], 0.03f, White.Tone(m.Range(0.8f, 1)))
                .Turn(z: m.Spread(4)).At((i - 5) * 0.272f, 0, 0);
        }

        m.Barrier(Length, 1, 0.15f);
    });

    public static readonly Model Palisade = new("Palisade", m =>
    {
        for (var i = 0; i < 9; i++)
        {
            // Kept in a variable since the lathe and the paint both need it: faces centred above
            // it belong to the point and get the colour of cut wood. The paint comes before the
            // tilt, while the log's heights are still true.
            var height = m.Range(1.9f, 2.4f);
            m.Lathe([(0.18f, -0.4f), (0.17f, height), (0, height + 0.4f)], Bark.Mix(Wood, m.Range(0.2f, 0.9f)), 5).Shade()
                .PaintFaces(WoodLight, (centre, _) => centre.Y > height).Turn(y: i * 50, z: m.Spread(2)).At((i - 4) / 3f, 0, 0);
        }

        m.Block(Length, 0.14f, 0.44f, WoodDark).At(0, 0.4f, 0).Repeat(2, y: 1);
        m.Block(1.5f, 0.13f, 0.42f, Wood.Tone(0.8f)).Turn(z: 38).At(0.35f, 0.9f, 0);
        m.Barrier(Length, 2.4f, 0.4f);
    }, Finishes.Structure);

    public static readonly Model DryStone = new("Dry-stone wall", m =>
    {
        for (var row = 0; row < 3; row++)
        {
            for (var i = 0; i < 4; i++)
            {
                // The middle row is shifted by 0.2 so that upright joints don't line up. It sticks
                // out at +X by about as much as it falls short at -X, which lets the next length
                // fill in. Rows rise by 0.32 with stones 0.36 tall, so they bed into each other,
                // and each row is 0.08 thinner.
                m.Block(0.76f, 0.36f, 0.6f - row * 0.08f, Rock.Mix(Moss, m.Range(0, 0.35f)).Tone(m.Range(0.85f, 1.1f))).Taper(0.9f, 0.85f)
                    .Jitter(0.04f).At((i - 1.5f) * 0.75f + row % 2 * 0.2f, row * 0.32f - 0.15f, 0);
            }
        }

        m.All.Shade();
        m.Barrier(Length, 0.9f, 0.55f);
    });

    public static readonly Model Railings = new("Iron railings", m =>
    {
        m.Block(Length, 0.6f, 0.35f, RockDark.Tone(1.2f), 0.04f).At(0, -0.25f, 0);
        // One pier only, at the +X end. The neighbour on the other side brings the pier for that
        // joint, where two would coincide.
        m.Block(0.42f, 1.9f, 0.42f, Rock, 0.04f).Shade().At(1.5f, -0.1f, 0);
        m.Cone(0.38f, 0.3f, RockDark, 4).At(1.5f, 1.8f, 0);
        m.Lathe([(0.025f, 0.3f), (0.025f, 1.45f), (0.06f, 1.48f), (0, 1.68f)], Black, 3).At(-1.12f, 0, 0).Repeat(9, x: 0.28f);
        m.Block(Length, 0.04f, 0.04f, Black).At(0, 0.55f, 0).Repeat(2, y: 0.75f);
        m.Barrier(Length, 1.7f, 0.35f);
    });

    public static readonly Model Wire = new("Wire fence", m =>
    {
        Netting(m);
        m.Barrier(Length, 2.3f, 0.15f);
    });

    /// <summary>A length of <see cref="Wire"/> that was pushed over towards -Z, and is walked across.</summary>
    public static readonly Model FallenWire = new("Fallen wire fence", m => Netting(m).At(0, -0.1f, 0).Turn(x: -90)
        .Warp(static point => point + Vector3.Up * (0.08f + 0.1f * MathF.Sin(point.X * 1.7f + 0.5f) * point.Z)), Finishes.Litter);

    public static readonly Model PrisonWall = new("Prison wall", m =>
    {
        m.Block(Length, 3.6f, 0.5f, Concrete.Tone(0.9f)).Shade(0.35f).At(0, -0.4f, 0).Solid();
        m.Block(0.5f, 3.8f, 0.8f, Concrete.Tone(0.8f), 0.05f).Shade(0.35f).At(1.5f, -0.4f, 0);
        m.Block(Length, 0.3f, 0.52f, Rust).At(0, 2.2f, 0);
        // The coil is made of separate rings, turned on edge and set askew, that rest on the top
        // of the wall at 3.2.
        m.Torus(0.25f, 0.015f, Iron, 6, 3).Turn(y: 20, z: 90).At(-1.3f, 3.42f, 0).Repeat(8, x: 0.36f);
    }, Finishes.Structure);

    /// <summary>Fills the gateway between two <see cref="PrisonWall"/>s that stand eight metres apart.</summary>
    public static readonly Model PrisonGate = new("Prison gate", m =>
    {
        // At 8.2 wide, the bars reach 0.1 into the wall on each side of the eight metres.
        m.Block(8.2f, 0.16f, 0.12f, Iron).At(0, 0.15f, 0).Repeat(3, y: 1.35f);
        m.Block(0.07f, 2.9f, 0.07f, Gunmetal).At(-4.05f, 0.12f, 0).Repeat(28, x: 0.3f);
        m.Block(1.5f, 0.8f, 0.14f, Rust).At(0, 1.2f, 0);
        // Turned to be read from -Z, and set 0.01 in front of the plate's face on that side.
        m.Text("A", 0.5f, Cream).Turn(y: 180).At(0, 1.6f, -0.08f);
    }, Finishes.Structure);

    public static readonly Model Sandbags = new("Sandbags", m =>
    {
        for (var row = 0; row < 3; row++)
        {
            // Rows hold 4, 3 and 4 bags. The half step in the middle row puts its bags at -0.74, 0
            // and 0.74, over the joints of the row below.
            for (var i = 0; i < 4 - row % 2; i++)
            {
                m.Block(0.76f, 0.28f, 0.5f, Khaki.Tone(m.Range(0.95f, 1.2f)), 0.1f).Shade(0.2f).Turn(y: m.Spread(8))
                    .At((i - 1.5f + row % 2 * 0.5f) * 0.74f, row * 0.25f, 0);
            }
        }

        m.All.Solid();
    });

    public static readonly Model RoadBlock = new("Road block", m =>
    {
        m.Profile([(-0.35f, 0), (-0.33f, 0.2f), (-0.14f, 0.4f), (-0.1f, 0.9f), (0.1f, 0.9f), (0.14f, 0.4f), (0.33f, 0.2f), (0.35f, 0)],
            2.7f, Concrete, 0.03f)
            .Shade().Solid();
        m.Block(0.36f, 0.26f, 0.26f, Red).At(-0.9f, 0.65f, 0).Repeat(3, x: 0.9f);
    });

    public static readonly Model Spikes = new("Spiked barricade", m =>
    {
        Trees.Log(m, 0.12f, 2.8f).Turn(y: 90).At(0, 0.55f, 0);
        // The stake's origin is where it crosses the log, so it tilts about that point. Its lower
        // end then comes down to 0.55 - 0.8 × cos 48°, about 0.015, just above the ground. MirrorZ
        // adds the stake that crosses it.
        m.Lathe([(0.06f, -0.8f), (0.06f, 0.6f), (0, 0.95f)], Wood, 5).Fade(WoodLight).Turn(x: 48).At(-1.1f, 0.55f, 0)
            .MirrorZ().Repeat(4, x: 0.73f);
        m.Barrier(2.8f, 1.1f, 0.9f);
    });

    /// <summary>
    /// Fixed to whatever is behind it, up to four metres. It begins above everybody's reach, so nobody takes it for one to climb.
    /// </summary>
    public static readonly Model Ladder = new("Ladder", m =>
    {
        m.Block(0.06f, 1.8f, 0.08f, WoodLight).At(0.3f, 2.6f, 0).MirrorX();
        // Five rungs at 0.36 fill exactly the 1.8 of the stiles, so ladders stacked by 1.8 keep an
        // even spacing.
        m.Block(0.6f, 0.05f, 0.05f, Wood).At(0, 2.75f, 0).Repeat(5, y: 0.36f);
    });

    private static Piece Netting(MeshBuilder m) => m.Group(() =>
    {
        m.Cylinder(0.05f, 2.7f, Steel, 5).At(1.5f, -0.3f, 0).MirrorX();
        m.Block(Length, 0.04f, 0.04f, Steel).At(0, 0.1f, 0).Repeat(2, y: 2);
        // Each wire climbs at 45 degrees from x = i × 0.5 - 1.5, and the mirror adds those that
        // lean the other way. The range holds just the wires that cross the panel: -4 and 6 would
        // have no length.
        for (var i = -3; i < 6; i++)
        {
            // Cuts the wire to the panel. The lower end moves up until x reaches -1.5, the upper
            // end stops at 2 of height or at x = 1.5. For i = -3 that leaves 1.5 to 2, a short
            // piece in the top corner.
            var (from, to) = (MathF.Max(0, -i * 0.5f), MathF.Min(2, 3 - i * 0.5f));
            m.Limb(new(i * 0.5f - 1.5f + from, 0.1f + from, 0), new(i * 0.5f - 1.5f + to, 0.1f + to, 0), 0.014f, 0.014f, Steel, 3)
                .MirrorX();
        }

        // Five steps make one turn, or half a metre. The 31 points make six whole turns, so the
        // coil ends at the same angle at which it began and meets that of the next length.
        static Vector3 Coil(int step) => new(step * 0.1f - 1.5f, 2.35f + 0.2f * float.SinPi(step * 0.4f), 0.2f * float.CosPi(step * 0.4f));
        m.Tube([.. Enumerable.Range(0, 31).Select(step => (Coil(step), 0.014f))], Iron, 3);
    });
}
