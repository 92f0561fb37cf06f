/*
 * Builds cars, buses and a tractor. For the cars, Chassis makes the lower body, Cabin the glass,
 * roof and pillars, and Doors the lines along the sides; both buses come from Coach. The deck of
 * Chassis lies at 1, which Cabin takes as its foot, and Wrecks reads the wheel marks back to hang
 * wheels on them. Wrecks and OverturnedBus tilt and recolour finished bodies, so what they add
 * after the tilt is placed in ground coordinates.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Road vehicles, facing +Z. A body has four wheel marks, the front pair first, and comes without wheels.</summary>
public static class Cars
{
    /// <summary>
    /// Also the height of the wheel marks in Chassis, so a wheel set on one touches the ground at
    /// 0.
    /// </summary>
    public const float WheelRadius = 0.38f;

    /// <summary>Centred on its axle, which runs along X.</summary>
    public static readonly Model Wheel = new("Wheel", m => m.Group(() =>
    {
        // The tyre stands on end from 0 to 0.28; lowering the group by half of that centres it
        // before the quarter turn lays the axle along X.
        m.Cylinder(WheelRadius, 0.28f, Rubber.Tone(1.2f), 12, 0.05f);
        m.Cylinder(0.21f, 0.3f, Steel, 8, 0.02f).At(0, -0.01f, 0);
        m.Block(0.05f, 0.31f, 0.07f, Gunmetal).At(0, -0.015f, 0.13f).Around(4);
    }).At(0, -0.14f, 0).Turn(z: 90));

    public static readonly Model[] Saloons =
        Model.Variants("Saloon", 3, (m, i) => Saloon(m, new[] { Teal, Red, Yellow }[i]), Finishes.Glossy);

    public static readonly Model Pickup = new("Pickup", m =>
    {
        Chassis(m, Denim.Tone(1.2f), 2.4f);
        Cabin(m, Denim.Tone(1.2f), -0.4f, -0.3f, 0.55f, 1.05f, 0.7f);
        Doors(m, Denim.Tone(1.2f), -0.35f, 0.65f);
        m.Block(0.1f, 0.3f, 1.9f, Denim.Tone(1.2f), 0.02f).At(0.85f, 0.95f, -1.35f).MirrorX();
        m.Block(1.7f, 0.3f, 0.08f, Denim, 0.02f).At(0, 0.95f, -2.28f);
        m.Tile(1.6f, 1.8f, Gunmetal).At(0, 1.01f, -1.35f);
        m.Add(Goods.Crate).Scale(0.7f).Turn(y: 15).At(0.3f, 1, -1);
    }, Finishes.Glossy);

    public static readonly Model Ambulance = new("Ambulance", m =>
    {
        Chassis(m, White, 2.5f);
        Cabin(m, White, 0.3f, 0.3f, 1.1f, 1.6f, 0.75f);
        Doors(m, White, 0.5f, 1.1f);
        m.Block(2, 1.7f, 2.9f, White, 0.1f).At(0, 0.75f, -1).Solid();
        m.Block(2.02f, 0.2f, 2.92f, Green).At(0, 1.2f, -1);
        m.Text("+", 1.8f, Green).Turn(x: -90).At(0, 2.46f, -1);
        m.Block(1, 0.12f, 0.22f, Blue, 0.03f).Glow(0.4f).At(0, 1.8f, 0.75f);
    }, Finishes.Glossy);

    public static readonly Model Police = new("Police car", m =>
    {
        // The cabin's top is at 1.55, so only the upward faces of the roof slab above it turn
        // white. Another cabin height in Saloon would need another limit here.
        Saloon(m, Navy).PaintFaces(White, (centre, normal) => centre.Y > 1.55f && normal.Y > 0.5f);
        m.Block(0.5f, 0.12f, 0.22f, Red, 0.03f).Glow(0.5f).At(0.28f, 1.62f, -0.2f).Copy().Paint(Blue).At(-0.56f, 0, 0);
    }, Finishes.Glossy);

    /// <summary>Abandoned, on flat tyres and going to rust.</summary>
    public static readonly Model[] Wrecks = Model.Variants("Wreck", 6, (m, i) =>
    {
        // The order decides which variant is which, and the length must stay at the variant count
        // of 6.
        Model[] bodies = [.. Saloons, Pickup, Police, Ambulance];
        m.Add(bodies[i]).Glow(0).Paint((point, color) => color.Mix(Rust, 0.14f + 0.3f * MathF.Max(0, Hash.Signed(point, i))))
            .Jitter(0.012f);
        // Skips the first mark, the front wheel on the +X side. The tilt below sinks that corner,
        // and the lost wheel is added after the tilt so that it lies flat.
        foreach (var hub in bodies[i].MarksNamed(PropMarks.Wheel).Skip(1))
            m.Add(Wheel).At(hub.Position);
        m.All.Turn(x: 2.5f, z: -3).At(0, -0.09f, 0);
        m.Add(Wheel).Turn(z: 90).At(1.7f, 0.14f, 1.6f);
    }, Finishes.Structure);

    public static readonly Model Bus = new("Bus", m => Coach(m, plea: 90), Finishes.Structure);

    /// <summary>The last one out, on its side and still burning. What was its right side faces up.</summary>
    public static readonly Model OverturnedBus = new("Overturned bus", m =>
    {
        // Painted after the bus is placed, so point.Z is its final position: soot begins near 2.6
        // and reaches its full 0.75 near 4.6, with the hash making the edge ragged.
        Coach(m, plea: -90).Turn(z: 90).At(1.3f, 1.2f, 0)
            .Paint((point, color) => color.Mix(Black, 0.75f * Scalar.Smooth(2.6f, 4.6f, point.Z + Hash.Signed(point, 5) * 0.5f)));
        // Just clears the side that now faces up, whose trim reaches 1.2 + 1.22 = 2.42.
        m.Text("EVAC", 1.15f, White.Mix(Rust, 0.15f)).Turn(x: -90, y: -90).At(0.62f, 2.43f, 0.85f);
        for (var i = 0; i < 7; i++)
            m.Tile(0.2f, 0.3f, Glass).Turn(y: m.Spread(90)).At(m.Range(-2.6f, -1.6f), 0.07f, m.Spread(3.5f));
        m.Mark(PropMarks.Flame).At(0, 1.9f, 4.2f);
    }, Finishes.Structure);

    public static readonly Model Tractor = new("Tractor", m =>
    {
        m.Block(0.85f, 0.75f, 1.8f, Green, 0.12f).At(0, 0.7f, 0.7f);
        m.Block(0.7f, 0.5f, 2.8f, Gunmetal).At(0, 0.4f, 0.1f);
        m.Block(0.55f, 0.6f, 0.12f, Yellow, 0.04f).At(0, 1.1f, -1.05f);
        m.Block(0.55f, 0.12f, 0.5f, Yellow, 0.04f).At(0, 1.05f, -0.8f);
        m.Torus(0.2f, 0.025f, Black).Turn(x: -45).At(0, 1.6f, -0.3f);
        m.Cylinder(0.05f, 0.9f, Rust, 6).At(0.25f, 1.4f, 1.1f);
        m.Add(Wheel).Scale(1.6f, 2.1f, 2.1f).At(0.8f, 0.78f, -0.8f).MirrorX();
        m.Add(Wheel).At(0.65f, 0.38f, 1.25f).MirrorX();
        m.Block(0.5f, 0.07f, 1.1f, Green, 0.02f).At(0.78f, 1.62f, -0.8f).MirrorX();
        m.All.Solid();
    });

    /// <param name="plea">The side from which the words on the roof are to be read, in degrees.</param>
    private static Piece Coach(MeshBuilder m, float plea) => m.Group(() =>
    {
        var paint = Yellow.Mix(Rust, 0.2f);
        m.Block(2.4f, 2.2f, 7.5f, paint, 0.22f).Shade(0.2f).At(0, 0.45f, 0).Solid();
        m.Block(2, 1, 1.3f, paint, 0.15f).At(0, 0.45f, 4.2f).Solid();
        // Blocks wider than the body by 0.02 on either side run right through it, so one block
        // makes a window on both sides. Seven at 0.97 run from -2.9 to 2.92.
        m.Block(2.44f, 0.65f, 0.8f, Navy).Fade(Glass.Tone(0.7f)).At(0, 1.6f, -2.9f).Repeat(7, z: 0.97f);
        m.Block(1.9f, 0.7f, 7.54f, Navy).Fade(Glass.Tone(0.7f)).At(0, 1.6f, 0);
        m.Block(2.44f, 0.08f, 7.1f, Black).At(0, 1, 0).Repeat(2, y: 0.3f);
        m.Block(1.8f, 0.06f, 6.8f, Cream, 0.03f).At(0, 2.63f, 0);
        m.Text("HELP", 1.2f, Red).Turn(x: -90, y: plea).At(0, 2.7f, 0);
        m.Add(Wheel).Scale(1.3f).At(1.1f, 0.42f, -2.2f).Repeat(2, z: 6.1f).MirrorX();
    });

    private static Piece Saloon(MeshBuilder m, Color paint) => m.Group(() =>
    {
        Chassis(m, paint, 2.2f);
        Cabin(m, paint, -1.45f, -0.95f, 0.4f, 1, 0.55f);
        Doors(m, paint, -1.1f, -0.3f, 0.62f);
    });

    private static void Chassis(MeshBuilder m, Color paint, float half)
    {
        // The ends are set from half, but the bonnet starts at a fixed 1.1, so half must stay
        // above 1.22 or the outline would fold back.
        m.Profile([(-half, 0.35f), (-half, 0.88f), (0.15f - half, 1), (1.1f, 1), (half - 0.12f, 0.9f), (half, 0.72f), (half, 0.35f)],
            1.8f, paint, 0.08f)
            .Shade(0.2f).Solid();
        m.Box(1.84f, 0.15f, 0.2f, Steel, 0.04f).At(0, 0.42f, half).MirrorZ();
        m.Box(0.8f, 0.17f, 0.04f, Black).At(0, 0.64f, half);
        m.Box(0.42f, 0.11f, 0.03f, Cream).At(0, 0.44f, half + 0.1f).MirrorZ();
        m.Box(0.3f, 0.16f, 0.06f, Lamplight, 0.02f).Glow(0.8f).At(0.62f, 0.65f, half).MirrorX();
        m.Box(0.32f, 0.13f, 0.06f, Red, 0.02f).Glow(0.5f).At(0.62f, 0.75f, -half).MirrorX();
        m.Mark(PropMarks.Headlight).At(0.62f, 0.65f, half).MirrorX();
        m.Profile([(-0.5f, 0.34f), (-0.44f, 0.68f), (-0.2f, 0.85f), (0.2f, 0.85f), (0.44f, 0.68f), (0.5f, 0.34f)], 1.82f, Black)
            .At(0, 0, half - 0.85f).MirrorZ();
        // The mirrors yield the marks in a set order, front pair first, and Wrecks counts on it
        // when it skips one.
        m.Mark(PropMarks.Wheel).At(0.82f, WheelRadius, half - 0.85f).MirrorX().MirrorZ();
    }

    /// <summary>The gaps round the doors, whose edges are given from back to front, their handles, and a strip along them.</summary>
    private static void Doors(MeshBuilder m, Color paint, params ReadOnlySpan<float> edges)
    {
        // Needs at least one edge, or the indexing throws, and ascending order. Saloon's -1.1,
        // -0.3 and 0.62 give three gaps and two handles a side, and a strip 1.72 long.
        var (back, front) = (edges[0], edges[^1]);
        foreach (var edge in edges)
            m.Tile(0.5f, 0.022f, paint.Tone(0.35f)).Turn(z: -90).At(0.903f, 0.7f, edge).MirrorX();
        foreach (var edge in edges[..^1])
            m.Box(0.03f, 0.035f, 0.15f, Chrome).At(0.91f, 0.86f, edge + 0.14f).MirrorX();
        m.Box(0.02f, 0.05f, front - back, paint.Tone(0.55f)).At(0.905f, 0.6f, (front + back) / 2).MirrorX();
    }

    /// <summary>The sky in a windscreen that leans from its foot to its head.</summary>
    private static void Glint(MeshBuilder m, Vector2 foot, Vector2 head, float left, float width)
    {
        // In foot and head, X is the height and Y the place along Z. The 0.006 lifts the glint off
        // the glass so that the two do not flicker.
        Vector3 Point(float x, float share) => new(x, float.Lerp(foot.X, head.X, share) + 0.006f, float.Lerp(foot.Y, head.Y, share) + 0.006f);
        var (lower, upper) = (left, left + 0.22f);
        m.Face(Glass.Mix(White, 0.25f), Point(lower, 0.12f), Point(lower + width, 0.12f), Point(upper + width, 0.86f), Point(upper, 0.86f));
    }

    private static void Cabin(MeshBuilder m, Color paint, float back, float roofBack, float roofFront, float front, float height)
    {
        var top = 1 + height;
        // Tapers to 0.88 of its width, from 0.8 to 0.7 either side, which the pillars below
        // follow.
        m.Profile([(back, 1), (roofBack, top), (roofFront, top), (front, 1)], 1.6f, Navy).Fade(Glass.Tone(0.7f)).Taper(0.88f, 1).Solid();
        m.Block(1.5f, 0.07f, roofFront - roofBack + 0.14f, paint, 0.03f).At(0, top, (roofFront + roofBack) / 2);
        Glint(m, new(1, front), new(top, roofFront), -0.45f, 0.2f);
        Glint(m, new(1, front), new(top, roofFront), -0.16f, 0.07f);
        var middle = (roofBack + roofFront) / 2;
        // The middle pillar has the same foot and head, so it stands upright, while the front one
        // leans with the windscreen.
        foreach (var (foot, head) in new[] { (back, roofBack), (middle, middle), (front, roofFront) })
            m.Beam(new(0.79f, 0.98f, foot), new(0.7f, top + 0.02f, head), 0.08f, 0.08f, paint).MirrorX();
        m.Box(0.16f, 0.1f, 0.06f, paint, 0.02f).At(0.95f, 1.08f, front - 0.2f).MirrorX();
    }
}
