/*
 * Draws paving, painted lines, earth and gravel straight into a MeshBuilder that the caller
 * supplies, so a larger model can combine them. Flagstones and Neglect work out the same grid from
 * width, depth and slab, and need the same values for the weeds to fall on the joints. Shards,
 * Drain and Skid are steps of Flagstones, Neglect and FailedRefuge. Layers that overlap are kept
 * apart by small heights, from 0.01 to 0.02, and much of the wear is drawn from the builder's
 * random calls.
 */
using static Verdane.Content.Models.Palette;

namespace Verdane.Content.Models;

/// <summary>Flat things to lay over the ground, centred on the origin.</summary>
internal static class GroundMarkings
{
    private static readonly Color WornPaint = White.Mix(Asphalt, 0.25f);
    private static readonly Color CourtPaint = Yellow.Mix(Concrete, 0.35f);

    /// <summary>A few are cracked in two, and a few are broken to pieces.</summary>
    public static void Flagstones(MeshBuilder m, Color color, float width, float depth, float slab)
    {
        // Rounding down and then dividing the full width stretches the slabs to fill the area: 5.5
        // wide with slabs of 1 gives 5 columns of 1.1. The minimum of one avoids a division by
        // zero when the area is narrower than a slab.
        var (columns, rows) = (Math.Max(1, (int)(width / slab)), Math.Max(1, (int)(depth / slab)));
        // Half a slab less 0.025 on each side, which leaves joints of 0.05.
        var (x, z) = (width / columns / 2 - 0.025f, depth / rows / 2 - 0.025f);
        for (var i = 0; i < columns * rows; i++)
        {
            var place = new Vector3(((i % columns + 0.5f) / columns - 0.5f) * width, 0, ((i / columns + 0.5f) / rows - 0.5f) * depth);
            if (m.Chance(0.025f))
            {
                Shards(m, color, x, z).At(place);
                continue;
            }

            var shade = color.Tone(m.Range(0.92f, 1.03f)).Mix(Moss, m.Chance(0.1f) ? 0.12f : 0);
            // The slab is drawn as two quads along a slanting cut. With a gap of 0 they meet and
            // have the same tone, so it looks whole; otherwise the second starts 0.04 further on
            // and is slightly darker. The factor 0.8 keeps the cut away from the slab's sides.
            var (near, far, gap) = (m.Spread(x * 0.8f), m.Spread(x * 0.8f), m.Chance(0.16f) ? 0.04f : 0);
            m.Group(() =>
            {
                m.Face(shade, new(-x, 0, -z), new(-x, 0, z), new(far, 0, z), new(near, 0, -z));
                m.Face(shade.Tone(1 - gap), new(near + gap, 0, -z), new(far + gap, 0, z), new(x, 0, z), new(x, 0, -z));
            }).At(place);
        }
    }

    /// <summary>What outdoor paving comes to: weeds in its joints, a drain, and the soil around it creeping over its rim.</summary>
    public static void Neglect(MeshBuilder m, float width, float depth, float slab, Func<Vector3, Color> soilAt)
    {
        var (columns, rows) = (Math.Max(1, (int)(width / slab)), Math.Max(1, (int)(depth / slab)));
        // Takes grid units, not metres: whole numbers lie on joints or the rim, and halves on the
        // middle of a slab.
        Vector3 Joint(float column, float row) => new((column / columns - 0.5f) * width, 0, (row / rows - 0.5f) * depth);
        for (var i = 0; i < columns * rows * 0.28f; i++)
        {
            // The cast makes the first range a float, so a weed may stand anywhere along a joint,
            // while the second stays a whole number and puts it on a line between two rows.
            var (along, across) = (m.Range(0, (float)columns), m.Range(1, rows));
            m.Add(m.Pick(Plants.Tufts[0], Plants.Clover, Plants.DryTuft)).Scale(m.Range(0.35f, 0.7f)).At(Joint(along, across));
        }

        // Integer division plus a half lands on the middle of a slab for odd and even counts
        // alike: 5 columns give 2.5 and 6 give 3.5.
        if (columns > 4 && rows > 4)
            Drain(m).At(Joint(columns / 2 + 0.5f, rows / 2 + 0.5f));

        var rim = width + depth;
        for (var at = 0f; at < rim * 2; at += m.Range(0.6f, 2.4f))
        {
            // The first lap of rim covers the +Z and +X edges, and the second negates the point to
            // reach the opposite two. With width 4 and depth 2, at 5 gives (2, 0, 0) and at 11
            // gives (-2, 0, 0).
            var (side, isAcross) = (at % rim, at % rim < width);
            var edge = isAcross ? new Vector3(side - width / 2, 0, depth / 2) : new Vector3(width / 2, 0, side - width - depth / 2);
            edge = at < rim ? edge : -edge;
            // The colour is sampled 1.6 beyond the edge, where the soil is. The disc is stretched
            // along X and turned for the other edges so that it follows the rim, and Warp comes
            // last to flatten what Jitter may have lifted.
            m.Disc(m.Range(0.2f, 0.55f), soilAt(edge + edge.Normalized * 1.6f), 9).Scale(m.Range(1, 3), 1, 1).Turn(y: isAcross ? 0 : 90)
                .Jitter(0.1f).At(edge).Warp(static point => point with { Y = 0.012f });
            if (m.Chance(0.2f))
                m.Add(Plants.Tufts[0]).Scale(m.Range(0.5f, 0.8f)).At(edge + new Vector3(m.Spread(0.4f), 0, m.Spread(0.4f)));
        }
    }

    private static Piece Shards(MeshBuilder m, Color color, float x, float z) => m.Group(() =>
    {
        var middle = new Vector3(m.Spread(x * 0.5f), 0, m.Spread(z * 0.5f));
        Vector3[] rim =
            [new(-x, 0, -z), new(-x, 0, m.Spread(z * 0.5f)), new(-x, 0, z), new(m.Spread(x * 0.5f), 0, z), new(x, 0, z), new(x, 0, -z)];
        for (var i = 0; i < rim.Length; i++)
        {
            var next = rim[(i + 1) % rim.Length];
            var center = (middle + rim[i] + next) / 3;
            // About one shard in fourteen is missing. The others are moved to the origin, shrunk
            // and turned about their own centre, then put back, which opens cracks without
            // shifting them.
            if (m.Chance(0.93f))
                m.Triangle(middle, rim[i], next, color.Tone(m.Range(0.85f, 1))).At(-center).Scale(0.92f).Turn(y: m.Spread(5)).At(center);
        }
    });

    private static Piece Drain(MeshBuilder m) => m.Group(() =>
    {
        m.Tile(0.7f, 0.7f, Gunmetal).At(0, 0.01f, 0);
        m.Tile(0.62f, 0.05f, Iron).At(0, 0.018f, -0.25f).Repeat(6, z: 0.1f);
    });

    /// <summary>Paving laid in circles, a metre to each.</summary>
    public static void Rings(MeshBuilder m, Color color, int count)
    {
        m.Disc(0.9f, color.Tone(1.1f));
        for (var ring = 1; ring < count; ring++)
        {
            var stones = 4 + ring * 5;
            // Half a stone's width at distance 1; multiplying both corners by the inner and outer
            // radius gives a wedge. Ring 1 has 9 stones, so this is tan(20°) * 0.93 = 0.34, and
            // the 0.93 leaves the joints.
            var half = MathF.Tan(MathF.PI / stones) * 0.93f;
            var (left, right) = (new Vector3(-half, 0, 1), new Vector3(half, 0, 1));
            var (inner, outer) = (ring, ring + 0.88f);
            for (var i = 0; i < stones; i++)
            {
                var shade = color.Tone(m.Range(0.88f, 1.1f)).Mix(Moss, m.Range(0, 0.1f) * ring);
                m.Face(shade, left * inner, left * outer, right * outer, right * inner).Turn(y: 360f * i / stones);
            }
        }
    }

    /// <summary>Ridges of earth that run along X.</summary>
    public static void Furrows(MeshBuilder m, float length, int count, float spacing)
    {
        // A remainder shorter than 1.5 is dropped: a length of 7 gives 4 pieces, centred at -2.25,
        // -0.75, 0.75 and 2.25. Jitter follows Repeat, so it acts on the copies too.
        var lengths = (int)(length / 1.5f);
        m.Profile([(-0.45f, -0.03f), (-0.15f, 0.1f), (0.15f, 0.1f), (0.45f, -0.03f)], 1.5f, Mud.Tone(1.2f))
            .At((1 - lengths) * 0.75f, 0, (1 - count) * spacing / 2).Repeat(lengths, x: 1.5f).Repeat(count, z: spacing)
            .Jitter(0.03f).Mottle();
    }

    /// <summary>Crosses a road that runs along X.</summary>
    public static void Crossing(MeshBuilder m) => m.Tile(2.6f, 0.45f, WornPaint).At(0, 0, -2.7f).Repeat(7, z: 0.9f).Mottle(0.1f);

    /// <summary>
    /// A junction between two crossings, where somebody painted the way to safety, and the tyres of a bus show how far it came.
    /// </summary>
    public static void FailedRefuge(MeshBuilder m)
    {
        m.Group(() => Crossing(m)).At(-6.5f, 0, 0).MirrorX();
        m.Text("SAFE", 1.5f, WornPaint).Turn(x: -90, y: 180).At(0, 0, 0);
        m.Text("ZONE", 1.5f, WornPaint).Turn(x: -90, y: 180).At(0, 0, -1.9f);
        m.Face(WornPaint, new(-0.9f, 0, 1.6f), new(0, 0, 3), new(0.9f, 0, 1.6f));
        m.Tile(0.5f, 0.9f, WornPaint).At(0, 0, 1.2f);
        for (var angle = 0; angle < 80; angle += 8)
            Skid(m, angle, angle + 8);
    }

    /// <summary>Two dark stripes on a bend round a point in the north-east. They set in faintly.</summary>
    private static void Skid(MeshBuilder m, float from, float to)
    {
        static Vector3 On(float angle, float radius) => new Vector3(9, 0.02f, 8) - Quaternion.FromYaw(angle) * Vector3.UnitZ * radius;

        foreach (var radius in (ReadOnlySpan<float>)[7.4f, 9.4f])
        {
            for (var groove = 0; groove < 3; groove++)
            {
                // Wear grows with the angle up to 30 degrees: a segment ending at 8 has about 0.27
                // of its strength, one ending at 32 all of it. The inner track is fainter still.
                var (inner, wear) = (radius + groove * 0.1f, m.Range(0.5f, 0.85f) * MathF.Min(1, to / 30));
                m.Face(Asphalt.Mix(Rubber, radius < 8 ? wear * 0.7f : wear),
                    On(from, inner), On(to, inner), On(to, inner + 0.085f), On(from, inner + 0.085f)).TwoSided();
            }
        }
    }

    /// <summary>Places to park side by side, open towards the south.</summary>
    public static void Bays(MeshBuilder m, int count)
    {
        // The row starts at x 0 and grows towards +X, so place it by its end, not its middle: 3
        // bays put lines at 0, 2.7, 5.4 and 8.1.
        m.Tile(0.12f, 4.6f, WornPaint).Repeat(count + 1, x: 2.7f).Mottle(0.1f);
        m.Tile(count * 2.7f, 0.12f, WornPaint).At(count * 1.35f, 0, 2.3f).Mottle(0.1f);
    }

    public static void Hatching(MeshBuilder m, float width) =>
        m.Face(Yellow, new(0, 0, -0.5f), new(0.6f, 0, 0.5f), new(0.95f, 0, 0.5f), new(0.35f, 0, -0.5f))
            .At(-width / 2, 0, 0).Repeat((int)(width / 0.7f), x: 0.7f).Mottle(0.1f);

    /// <summary>The lines of a ball court, eighteen metres by twelve.</summary>
    public static void Court(MeshBuilder m)
    {
        m.Tile(18, 0.14f, CourtPaint).At(0, 0, 6).MirrorZ();
        m.Tile(0.14f, 12, CourtPaint).At(-9, 0, 0).Repeat(3, x: 9);
        // Twenty steps round a radius of 2 are 0.628 apart, so tiles of 0.64 overlap slightly and
        // close the circle.
        m.Tile(0.64f, 0.14f, CourtPaint).At(0, 0, 2).Around(20);
        m.Tile(4, 0.14f, CourtPaint).At(7, 0, 1.8f).MirrorX().MirrorZ();
        m.Tile(0.14f, 3.6f, CourtPaint).At(5, 0, 0).MirrorX();
        for (var angle = -80; angle <= 80; angle += 20)
        {
            // Turning between the two At calls swings the dash round the point at x 5. Steps are
            // 0.63 long there, so dashes of 0.5 leave gaps.
            m.Tile(0.14f, 0.5f, CourtPaint).At(-1.8f, 0, 0).Turn(y: angle).At(5, 0, 0).MirrorX();
            if (Math.Abs(angle) < 70)
                m.Tile(0.14f, 1.6f, CourtPaint).At(-5.4f, 0, 0).Turn(y: angle).At(8.3f, 0, 0).MirrorX();
        }
    }

    /// <summary>Where people were counted: two rows of numbered places, behind a line that is not to be crossed.</summary>
    public static void RollCall(MeshBuilder m)
    {
        for (var i = 0; i < 8; i++)
        {
            // The division of i by 4 is a whole one, so places 0 to 3 get z 0 and 4 to 7 get -1.6.
            var place = new Vector3((i % 4 - 1.5f) * 1.7f, 0, i / 4 * -1.6f);
            m.Tile(1.1f, 0.1f, WornPaint).At(0, 0, 0.55f).MirrorZ().At(place);
            m.Tile(0.1f, 1.2f, WornPaint).At(0.55f, 0, 0).MirrorX().At(place);
            m.Text($"{i + 1}", 0.6f, WornPaint).Turn(x: -90, y: 180).At(place + Vector3.Back * 0.2f);
        }

        m.Tile(7.2f, 0.16f, CourtPaint).At(0, 0, 1.2f);
    }

    /// <summary>A crack across paving, which weeds hold open.</summary>
    public static void Crack(MeshBuilder m, Vector3 from, Vector3 to)
    {
        const float step = 0.5f;
        var along = (to - from).Normalized;
        // A quarter turn from the crack's direction on the ground. Flipping it would reverse the
        // winding of the faces below.
        var right = new Vector3(along.Z, 0, -along.X);
        var (start, startHalf) = (from, Vector3.Zero);
        // Stops short of the end: 2 metres give points at 0.5, 1 and 1.5, and 0.5 or less draws
        // nothing. Sideways drift is measured from the straight line, so it does not add up.
        for (var reach = step; reach < Vector3.Distance(from, to); reach += step)
        {
            var (end, endHalf) = (from + along * reach + right * m.Spread(0.22f), right * m.Range(0.03f, 0.07f));
            m.Face(Mud, start - startHalf, end - endHalf, end + endHalf, start + startHalf);
            if (m.Chance(0.75f))
            {
                m.Add(m.Pick(Plants.Tufts[0], Plants.Tufts[1], Plants.DryTuft, Plants.Clover)).Scale(m.Range(0.5f, 0.95f))
                    .Turn(y: m.Spread(180)).At(end);
            }

            (start, startHalf) = (end, endHalf);
        }
    }

    /// <summary>Pale gravel between kerbs, and a line of lids over the cables that cross it.</summary>
    public static void GravelBed(MeshBuilder m, float width, float depth)
    {
        // There is no minimum of one here, so width and depth must each be at least 1.5 for the
        // divisions below to hold.
        var (columns, rows) = ((int)(width / 1.5f), (int)(depth / 1.5f));
        m.Tile(width / columns, depth / rows, Gravel.Tone(1.22f)).At((1 - columns) * width / columns / 2, 0, (1 - rows) * depth / rows / 2)
            .Repeat(columns, x: width / columns).Repeat(rows, z: depth / rows).Mottle(0.02f);
        m.Block(width + 0.3f, 0.12f, 0.22f, Concrete).At(0, 0, depth / 2).MirrorZ();
        m.Block(0.22f, 0.12f, depth, Concrete).At(width / 2, 0, 0).MirrorX();
        m.Block(0.75f, 0.06f, 0.9f, Concrete.Tone(0.85f)).At(-width / 2 + 0.6f, 0, 0).Repeat((int)(width / 0.8f), x: 0.8f).Mottle(0.1f);
        for (var i = 0; i < width * depth / 4; i++)
        {
            m.Add(i % 9 == 0 ? Plants.DryTuft : Rocks.Grit).Scale(0.8f).Turn(y: m.Spread(180))
                .At(m.Spread(width / 2 - 0.6f), 0, m.Spread(depth / 2 - 0.6f));
        }
    }
}
