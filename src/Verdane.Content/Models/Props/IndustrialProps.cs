/*
 * Builds heavy equipment and the climbing set as static Model fields whose delegates fill a
 * MeshBuilder. Where m.All.Solid() stands matters: it covers what has been built up to that call,
 * so small fittings added later are left out of it. Several parts are modelled upright or about
 * their own axis inside a Group, then turned and moved as one. Some models are sized to meet
 * others, as OreCart does with Rails and ClimbingLedge with ClimbingWall.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Plant and machinery of the quarry, the power station and the prison.</summary>
public static class IndustrialProps
{
    public static readonly Model Transformer = new("Transformer", m =>
    {
        m.Block(3.2f, 0.25f, 2.4f, Concrete, 0.05f);
        m.Block(2, 1.8f, 1.5f, Slate.Mix(Teal, 0.35f), 0.08f).Shade();
        m.Block(0.45f, 1.2f, 0.06f, Steel).At(1.2f, 0.4f, -0.6f).Repeat(7, z: 0.2f).MirrorX();
        m.All.Solid();
        // The first Repeat stacks six cones into one insulator and the second copies that stack,
        // giving three in a row from the tank's top at 1.8.
        m.Cone(0.17f, 0.12f, Copper, 7, 0.06f).At(-0.6f, 1.8f, 0).Repeat(6, y: 0.14f).Repeat(3, x: 0.6f);
        m.Extrude([(-0.3f, 0.9f), (0, 1.42f), (0.3f, 0.9f)], 0.02f, Yellow).At(0, 0, 0.76f);
        m.Text("!", 0.3f, Black).At(0, 1.02f, 0.775f);
    }, Finishes.Structure);

    public static readonly Model Pylon = new("Pylon", m =>
    {
        Lattice.Tower(m, 1.9f, 0.3f, 13, 6, Steel);
        m.Group(() =>
        {
            m.Limb(new(0, 0.7f, 0), new(3.2f, 0, 0), 0.06f, 0.05f, Steel, 3);
            m.Limb(new(0, 0, 0), new(3.2f, 0, 0), 0.06f, 0.05f, Steel, 3);
            // Cylinders grow up from their base, so starting 0.7 down makes this one hang with its
            // top at the arm.
            m.Cylinder(0.1f, 0.7f, Glass, 5).At(3.1f, -0.7f, 0);
        }).At(0, 9.5f, 0).Repeat(2, y: 2.2f).MirrorX();
    }, Finishes.Structure);

    public static readonly Model Tank = new("Storage tank", m =>
    {
        // The extra rings at 2.6 and 3.2 do not alter the shape, but cut the wall so that faces
        // centred at 2.9 exist to be painted. Without them the wall would be one face centred at
        // 1.95, and no band would appear.
        m.Lathe([(3, -0.3f), (3, 2.6f), (3, 3.2f), (3, 4.2f), (0.4f, 4.9f)], White.Tone(0.88f), 16)
            .PaintFaces(Orange, (centre, _) => centre.Y is > 2.6f and < 3.2f).Mottle(0.03f).Shade();
        // Three boxes turned about the axis form a hexagon: at 2.8 from the centre its sides are
        // 3.23 long, which the depth of 3.2 nearly fills.
        m.Barrier(5.6f, 4.2f, 3.2f).Around(3);
        m.Torus(2.9f, 0.04f, Yellow, 16, 3).At(0, 5, 0);
        m.Cylinder(0.04f, 0.8f, Yellow, 3).At(0, 4.2f, 2.85f).Around(16);
        m.Cylinder(0.5f, 0.3f, Iron).At(0, 4.8f, 0);
        m.Torus(2.98f, 0.03f, White.Tone(0.65f), 16, 3).At(0, 1.2f, 0);
        // Turn follows At, so it swings the words round to the ±X sides and leaves +Z to the
        // ladder.
        m.Text("FUEL", 0.36f, Red).At(0, 1.95f, 2.97f).Turn(y: 90).Around(2);
        m.Add(Fences.Ladder).At(0, 0, 3.05f);
    }, Finishes.Structure);

    /// <summary>Six metres along X.</summary>
    public static readonly Model Pipeline = new("Pipeline", m =>
    {
        // The pipe is built standing, 6 tall, then laid along X. That takes it from 0 to -6, so
        // the shift of 3 centres it. The second disc is turned over to face out of the other end.
        m.Group(() =>
        {
            m.Cylinder(0.28f, 6, Teal.Mix(Steel, 0.4f));
            m.Cylinder(0.36f, 0.14f, Rust).At(0, -0.02f, 0).Repeat(3, y: 2.95f);
            m.Disc(0.24f, Black).At(0, 6.03f, 0);
            m.Disc(0.24f, Black).Turn(x: 180).At(0, -0.03f, 0);
        }).Turn(z: 90).At(3, 0.7f, 0.36f).MirrorZ();
        m.Block(0.4f, 0.5f, 1.5f, Concrete, 0.04f).At(2, 0, 0).MirrorX();
        m.All.Solid();
        m.Torus(0.24f, 0.035f, Red, 8, 4).At(0, 1.25f, 0.36f);
        m.Cylinder(0.04f, 0.3f, Iron, 4).At(0, 0.95f, 0.36f);
    });

    public static readonly Model CableReel = new("Cable reel", m =>
    {
        m.Cylinder(0.8f, 0.08f, WoodLight, 12).Repeat(2, y: 0.8f).Solid();
        m.Cylinder(0.52f, 0.72f, Rubber, 10).At(0, 0.08f, 0);
        m.Disc(0.14f, Black).At(0, 0.885f, 0);
    });

    public static readonly Model Floodlight = new("Floodlight", m =>
    {
        m.Block(0.8f, 0.5f, 1.1f, Yellow, 0.06f).Shade().Solid();
        m.Cylinder(0.06f, 4, Steel, 5);
        m.Group(() =>
        {
            m.Box(0.55f, 0.42f, 0.22f, Gunmetal, 0.04f);
            m.Box(0.45f, 0.32f, 0.02f, White).Glow().At(0, 0, 0.11f);
        }).Turn(x: 20).At(0.33f, 4, 0.1f).MirrorX();
        // One mark serves both lamps: it lies midway between them, ahead and a little lower, in
        // the direction they tip.
        m.Mark(PropMarks.Lamp).At(0, 3.8f, 1.5f);
    });

    public static readonly Model Excavator = new("Excavator", m =>
    {
        m.Profile([(-1.7f, 0), (-2.1f, 0.45f), (-1.7f, 0.85f), (1.7f, 0.85f), (2.1f, 0.45f), (1.7f, 0)], 0.7f, Gunmetal, 0.05f)
            .At(1.1f, 0, 0).MirrorX();
        m.Block(0.76f, 0.06f, 0.14f, Iron).At(1.1f, 0.84f, -1.6f).Repeat(11, z: 0.32f).MirrorX();
        m.Block(2.5f, 1.1f, 3.2f, Yellow, 0.15f).Shade(0.2f).At(0, 0.95f, -0.4f);
        m.All.Solid();
        // The cab keeps to the left and ends at x -0.07, while the boom on the right starts at
        // 0.225, so they clear each other.
        m.Block(1.1f, 1, 1.3f, Navy).Fade(Glass).At(-0.62f, 2, 0.45f);
        m.Block(1.25f, 0.12f, 1.45f, Yellow, 0.04f).At(-0.62f, 3, 0.45f);
        m.Block(1.6f, 0.04f, 0.1f, Black).At(0, 2.05f, -1.6f).Repeat(5, z: 0.22f);
        m.Profile([(0.5f, 1.6f), (2.3f, 4.2f), (4.6f, 4.3f), (4.6f, 3.9f), (2.7f, 3.5f), (1.2f, 1.5f)], 0.45f, Yellow, 0.05f)
            .At(0.45f, 0, 0);
        m.Beam(new(0.45f, 4.5f, 4.4f), new(0.45f, 1.1f, 5.4f), 0.35f, 0.38f, Yellow.Tone(0.9f), 0.04f);
        m.Limb(new(0.45f, 1.7f, 1.6f), new(0.45f, 3.6f, 3), 0.1f, 0.06f, Chrome);
        m.Profile([(5.5f, 1.3f), (5.9f, 0.6f), (5.4f, 0), (4.3f, 0.05f), (5, 0.5f)], 1.1f, Iron, 0.04f).At(0.45f, 0, 0).Solid();
    }, Finishes.Structure);

    /// <summary>Six metres of narrow-gauge track along X.</summary>
    public static readonly Model Rails = new("Rails", m =>
    {
        // The outer sleepers lie 0.3 from the ends, half their spacing, so lengths laid end to end
        // keep an even rhythm.
        m.Block(0.22f, 0.08f, 1.4f, WoodDark).At(-2.7f, 0, 0).Repeat(10, x: 0.6f).Mottle(0.1f);
        m.Block(6, 0.08f, 0.06f, Rust.Mix(Steel, 0.4f)).At(0, 0.08f, 0.42f).MirrorZ();
    }, Finishes.Litter);

    public static readonly Model OreCart = new("Ore cart", m =>
    {
        m.Block(1.3f, 0.75f, 0.8f, Rust, 0.04f).Taper(1.25f, 1.25f).Shade().At(0, 0.4f, 0).Solid();
        m.Blob(0.36f, Sandstone).Mottle().At(-0.4f, 1.15f, 0).Repeat(3, x: 0.4f);
        // Each cylinder lies across the cart and serves as a pair of wheels. Its lowest point is
        // 0.35 - 0.2 = 0.15, which meets the top of Rails at 0.16.
        m.Cylinder(0.2f, 0.96f, Gunmetal).Turn(x: 90).At(0.42f, 0.35f, -0.48f).MirrorX();
    });

    /// <summary>Six metres wide and tall, its face towards +Z, with a mark named "Hold" at each hand hold.</summary>
    public static readonly Model ClimbingWall = new("Climbing wall", m =>
    {
        for (var i = 0; i < 12; i++)
        {
            var block = m.Block(2, 1.52f, 7, Sandstone.Tone(m.Range(0.85f, 1.08f)), 0.1f).Jitter(0.025f).Shade(0.15f);
            // Three columns by four rows, with whole division picking the row. The depth of 7 is
            // centred at -3.5, so the face lies at z 0, where the holds are set, and the barrier
            // below repeats the outer size of 6 by 6.08 by 7.
            block.At(i % 3 * 2 - 2, i / 3 * 1.52f, -3.5f);
        }

        m.Barrier(6, 6.08f, 7).At(0, 0, -3.5f);
        for (var i = 0; i < 24; i++)
        {
            var hold = new Vector3((i % 4 - 1.5f) * 0.75f + m.Spread(0.2f), 1 + i / 4 * 0.92f + m.Spread(0.2f), 0.04f);
            m.Blob(0.13f, m.Pick(Red, Yellow, Blue, White)).At(hold);
            m.Mark("Hold").At(hold);
        }

        m.Limb(new(2.2f, 0.4f, 0.1f), new(2.2f, 6, 0.06f), 0.025f, 0.025f, Red, 4);
    }, Finishes.Structure);

    /// <summary>What a climber pulls up onto, for the top of the wall: rock at the edge, and turf that creeps over it from behind.</summary>
    public static readonly Model ClimbingLedge = new("Climbing ledge", m =>
    {
        // A pitch of 0.49 overlaps the tiles by 0.01 to hide seams. Paint colours by point, so
        // cutting the ground into small tiles lets the turf blend gradually.
        m.Tile(0.5f, 0.5f, Sandstone).At(-2.7f, 0, -0.35f).Repeat(12, x: 0.49f).Repeat(14, z: -0.49f).Paint(Overgrown);
        for (var i = 0; i < 30; i++)
        {
            // The float division matters: back runs from 0 to 0.97, making green tufts likelier
            // than dry ones away from the edge.
            var back = i / 30f;
            m.Add(m.Chance(back) ? Plants.Tufts[0] : Plants.DryTuft).Scale(m.Range(0.5f, 0.9f)).At(m.Spread(2.6f), 0, -0.9f - back * 5.7f);
        }

        m.Add(Rocks.Spoil).Scale(0.45f).At(-2.3f, 0, -0.6f).Repeat(3, x: 1.55f, z: -0.35f);
        m.Limb(new(2.1f, -0.1f, -0.6f), new(2.1f, 0.35f, -0.85f), 0.05f, 0.04f, Iron, 5);
        // Starts at the x and z where the red line on ClimbingWall ends, so the two join when the
        // ledge is set on top.
        m.Limb(new(2.2f, 0, 0.06f), new(2.1f, 0.16f, -0.72f), 0.025f, 0.025f, Red, 4);

        static Color Overgrown(Vector3 point, Color rock)
        {
            var ragged = 0.13f * MathF.Sin(point.X * 2.1f + point.Z) + 0.1f * MathF.Sin(point.Z * 2.9f - point.X * 1.3f);
            // Grows from 0 at the edge towards 1 at the back, less 0.3 per metre beyond 1.5 from
            // the middle. At z -3.5 it is 0.5 in the middle but 0.2 at x 2.5, so the sides stay
            // rockier.
            var inward = -point.Z / 7 - 0.3f * MathF.Max(MathF.Abs(point.X) - 1.5f, 0);
            return rock.Mix(GrassDry.Mix(Grass, 0.4f), Scalar.Smooth(0.2f, 0.95f, ragged + inward));
        }
    }, Finishes.Litter);

    /// <summary>A motor on its chain, out of a car that was never finished.</summary>
    public static readonly Model EngineHoist = new("Engine hoist", m =>
    {
        m.Block(0.1f, 0.1f, 1.7f, Red).At(0.5f, 0.06f, 0).MirrorX();
        m.Block(1.1f, 0.1f, 0.12f, Red).At(0, 0.06f, -0.8f);
        m.Block(0.13f, 1.8f, 0.13f, Red).At(0, 0.1f, -0.8f);
        m.Beam(new(0, 1.8f, -0.85f), new(0, 2.05f, 0.4f), 0.12f, 0.12f, Red.Tone(0.9f));
        m.Beam(new(0, 1.1f, -0.76f), new(0, 1.9f, -0.3f), 0.07f, 0.07f, Steel);
        // Shades and hardens the frame only; the chain and motor come after it.
        m.All.Shade(0.15f).Solid();
        m.Cylinder(0.018f, 0.75f, Steel, 4).At(0, 1.25f, 0.35f);
        m.Group(() =>
        {
            m.Block(0.46f, 0.42f, 0.72f, Iron.Tone(1.2f), 0.04f).Solid();
            m.Block(0.2f, 0.14f, 0.66f, Teal.Mix(Steel, 0.4f), 0.03f).At(0.14f, 0.42f, 0).MirrorX();
            m.Cylinder(0.17f, 0.07f, Gunmetal, 10, 0.02f).Turn(x: 90).At(0, 0.16f, 0.37f);
            m.Cylinder(0.1f, 0.07f, Steel, 8, 0.02f).Turn(x: 90).At(0.13f, 0.36f, 0.37f);
            m.Cylinder(0.045f, 0.1f, Rust, 5).Turn(z: -90).At(0.23f, 0.26f, -0.24f).Repeat(4, z: 0.16f).MirrorX();
        }).Turn(y: 14, z: 4).At(0, 0.72f, 0.35f);
    }, Finishes.Structure);

    public static readonly Model SatelliteDish = new("Satellite dish", m =>
    {
        m.Cone(0.6f, 1.7f, Concrete, 6, 0.25f).Solid();
        // The dish is built facing straight up, so Around can space the struts about its axis and
        // they meet at the red ball. Only then is the whole group tipped 45 degrees towards +Z on
        // the mast's top at 1.7.
        m.Group(() =>
        {
            m.Lathe([(0.3f, 0), (1.2f, 0.3f), (1.7f, 0.75f), (1.15f, 0.38f), (0, 0.12f)], White, 12).Mottle(0.03f);
            m.Limb(new(0, 0.6f, 1.4f), new(0, 1.8f, 0), 0.025f, 0.025f, Iron, 3).Around(3);
            m.Ball(0.12f, Red, 5).At(0, 1.8f, 0);
        }).Turn(x: 45).At(0, 1.7f, 0);
    }, Finishes.Structure);
}
