/*
 * Builds the skin of the right hand from rings of points, each point carrying the bones that move
 * it. Build joins the palm's rings, then each finger's and the thumb's, and lays the nails on top.
 * The palm ends in the points of Parting, and each finger begins with them, so the surfaces meet
 * without a gap. Shared makes neighbouring fingers agree on the corners between them. Rings that
 * are joined must have equally many corners, in the same order. Forearm stands apart and makes
 * both the bare forearm and the layers of a sleeve.
 */
using static Verdane.Content.Models.FingerSection;

namespace Verdane.Content.Models;

/// <summary>Models the right hand: a palm that parts into four fingers without a seam, and a thumb that grows out of its mound.</summary>
internal static class HandMesh
{
    /// <summary>
    /// Indices into HandForm.Fingers, where 0 is the thumb. HandRig.FirstFinger is something else:
    /// the number of a bone.
    /// </summary>
    private const int FirstFinger = 1;
    private const int LastFinger = 4;

    /// <summary>How far from the joint the skin still takes part when the wrist bends.</summary>
    private const float SkinAtWrist = 0.03f;

    /// <summary>
    /// Near white, since the hands take on the survivor's skin tone. The inside is only a little
    /// redder than the back.
    /// </summary>
    private static readonly Color Skin = new(0.92f, 0.9f, 0.89f);
    private static readonly Color Inside = new(0.97f, 0.89f, 0.86f);
    private static readonly Color Nail = new(1, 0.99f, 0.99f);

    /// <summary>The corners of a slice across all four fingers: down the thumb's side, along the palm, and back over the knuckles.</summary>
    private static readonly (int Finger, int Corner)[] Columns =
    [
        (1, TopNear), (1, ShoulderNear), (1, SideNear), (1, LowerNear), (1, PadNear), (1, PadFar), (1, LowerFar), (2, PadNear), (2, PadFar),
        (2, LowerFar), (3, PadNear), (3, PadFar), (3, LowerFar), (4, PadNear), (4, PadFar), (4, LowerFar), (4, SideFar), (4, ShoulderFar),
        (4, TopFar), (4, TopNear), (3, ShoulderFar), (3, TopFar), (3, TopNear), (2, ShoulderFar), (2, TopFar), (2, TopNear),
        (1, ShoulderFar), (1, TopFar),
    ];

    /// <summary>
    /// Models the right hand only; a left one comes from mirroring the finished mesh.
    /// </summary>
    public static void Build(MeshBuilder m)
    {
        // The group lets one call paint the whole skin. The palm faces -X, so faces whose normal
        // points clearly that way get the inner colour.
        m.Group(() =>
        {
            Join(m, [.. PalmRings()]);
            for (var finger = FirstFinger; finger <= LastFinger; finger++)
                Join(m, [Parting(finger), .. FingerSections(finger).Select(section => section.On(finger))]);
            Join(m, [.. ThumbSections().Select(section => Webbed(section.Along, section.On(0)))]);
        }).PaintFaces(Inside, (_, normal) => normal.X < -0.6f).Mottle(0.015f);
        // Nails come after the group, which keeps them out of the painting and the mottling. The
        // count starts at 0 to take in the thumb.
        for (var finger = 0; finger <= LastFinger; finger++)
            AddNail(m, finger);
    }

    /// <summary>A forearm from the wrist back, <paramref name="lift"/> outside the skin.</summary>
    public static Piece Forearm(MeshBuilder m, Color color, float from, float to, float lift)
    {
        (float Back, float Height, float Depth)[] form =
        [
            (-0.01f, 0.0225f, 0.0145f), (0.004f, 0.0245f, 0.0165f), (0.016f, 0.0265f, 0.0185f), (0.035f, 0.0285f, 0.021f),
            (0.06f, 0.031f, 0.024f), (0.12f, 0.038f, 0.033f), (0.2f, 0.045f, 0.043f), (0.28f, 0.047f, 0.046f),

            // The elbow, round so that the upper arm can come from anywhere.
            (0.302f, 0.044f, 0.043f), (0.319f, 0.034f, 0.033f), (0.329f, 0.018f, 0.017f),
        ];
        (float Back, float Height, float Depth) At(float back)
        {
            // Finds the two rings around a distance and blends them. For 0.012 these are 0.004 and
            // 0.016, the share is 2/3 and the height about 0.0258. The clamp keeps a ring before
            // the first one found, so -0.01 works too. The distance must lie between -0.01 and
            // 0.329.
            var next = Math.Clamp(Array.FindIndex(form, ring => ring.Back >= back), 1, form.Length - 1);
            var (a, b) = (form[next - 1], form[next]);
            var share = (back - a.Back) / (b.Back - a.Back);
            return (back, float.Lerp(a.Height, b.Height, share), float.Lerp(a.Depth, b.Depth, share));
        }

        // Both comparisons are strict, so a ring that lies exactly at an end is not doubled by the
        // one made for that end. From 0.008 to 0.036 this gives rings at 0.008, 0.016, 0.035 and
        // 0.036.
        var rings = form.Where(ring => ring.Back > from && ring.Back < to).Prepend(At(from)).Append(At(to));
        var bend = Vector3.UnitZ * SkinAtWrist;
        // The ovals are stacked upwards, and the turn lays them back along -Z. The weight passes
        // from hand to forearm over 6 cm, from 3 cm before the wrist joint to 3 cm behind it.
        return m.Ovals([.. rings.Select(ring => (ring.Back, ring.Depth + lift, ring.Height + lift, 0f))], color, 12)
            .Turn(x: -90).At(HandForm.Wrist).Bones(HandRig.Hand, HandForm.Wrist + bend, HandRig.Forearm, HandForm.Wrist - bend);
    }

    /// <summary>
    /// Yields the rings from behind the wrist to where the fingers part, each with one point per
    /// entry of Columns. Slices blend from an oval at the wrist to the knuckle ring, and after that
    /// the rings follow the fingers themselves.
    /// </summary>
    private static IEnumerable<HandPoint[]> PalmRings()
    {
        var knuckles = Across(-0.012f, back: 1.05f, pad: 1.35f, bend: 0);
        var middle = (knuckles.Max(point => point.Position.Y) + knuckles.Min(point => point.Position.Y)) / 2;
        var reach = knuckles.Max(point => point.Position.Y) - middle;

        // The skin is drawn tight between the knuckles only near them.
        float Smoothed(int column) => Columns[column].Corner is ShoulderFar or LowerFar && Columns[column].Finger < LastFinger
            ? (knuckles[column - 1].Position.X + knuckles[column + 1].Position.X) / 2
            : knuckles[column].Position.X;

        // A share of 0 is the oval at the wrist and 1 the knuckle ring. The half width is that of
        // the oval alone, so the knuckles' width is blended in on top.
        HandPoint[] Slice(float share, float halfWidth, float back, float palm, Func<float, float> bulge) =>
        [
            .. knuckles.Select((knuckle, column) =>
            {
                // Runs from -1 at the little finger's edge to 1 at the index finger's.
                var side = (knuckle.Position.Y - middle) / reach;
                // Falls from 1 in the middle to about 0.32 at the edges, which leaves the palm
                // some thickness there.
                var round = MathF.Sqrt(MathF.Max(1 - 0.9f * side * side, 0));
                var isBack = Columns[column].Corner is TopNear or TopFar or ShoulderNear or ShoulderFar;
                var isSide = Columns[column].Corner is SideNear or SideFar;
                // The back lies towards +X and the palm towards -X. The two outermost corners stay
                // level with the bones.
                var depth = isSide ? 0 : isBack ? back * round : -(palm + bulge(side)) * round;
                var oval = HandForm.Wrist + new Vector3(depth, side * halfWidth, 0);
                var point = Vector3.Lerp(oval, knuckle.Position, share);
                // X is blended towards the smoothed knuckles, so the grooves between fingers fade
                // out towards the wrist. These points follow the hand bone alone.
                return new HandPoint(point with { X = float.Lerp(oval.X, Smoothed(column), share) }, new BoneBlend(HandRig.Hand));
            }),
        ];

        // The heel swells on the little finger's side, by 6 mm at a side of -0.5 and by nothing at
        // -1. The thumb's half gets an even 2 mm.
        static float Heel(float side) => side < 0 ? 0.006f * MathF.Sin(MathF.PI * -side) : 0.002f;

        // Round behind the wrist, which shows when that bends.
        yield return Slice(-0.3f, 0.0136f, 0.0063f, 0.0063f, _ => 0);
        // Negative shares carry on past the wrist, away from the knuckles, and take some of their
        // width off again. At -0.3 the ring lies some 2 cm behind the wrist and is only about 6 mm
        // in half width, which rounds the end off.
        yield return Slice(-0.22f, 0.0202f, 0.0116f, 0.0116f, _ => 0);
        yield return Slice(-0.1f, 0.0249f, 0.0154f, 0.0154f, _ => 0);
        yield return Slice(0.06f, 0.0275f, 0.0165f, 0.018f, Heel);
        yield return Slice(0.3f, 0.034f, 0.015f, 0.018f, Heel);
        // Half the swelling, so that the heel runs out before the knuckles.
        yield return Slice(0.65f, 0.039f, 0.0145f, 0.015f, side => 0.5f * Heel(side));
        yield return knuckles;
        // From here the skin passes from the hand bone to the first bone of each finger, by 0.5
        // and then 0.95, which spreads the bend at the knuckle over several rings.
        yield return Across(-0.001f, back: 1.38f, pad: 1.3f, bend: 0.5f);
        yield return Across(0.009f, back: 1.02f, pad: 1.25f, bend: 0.95f);
        // The very points with which Build starts each finger. Taking them from anywhere else
        // would open a seam.
        yield return [.. Columns.Select(column => Parting(column.Finger)[column.Corner])];
    }

    /// <summary>A slice across the four fingers at the same distance from their roots.</summary>
    private static HandPoint[] Across(float along, float back, float pad, float bend) => [.. Columns.Select(column =>
    {
        var form = HandForm.Fingers[column.Finger];
        var point = Shared(column.Finger, finger =>
        {
            var width = HandForm.Fingers[finger].Width;
            return new FingerSection(along, width * 1.02f, width * back, width * pad);
        })[column.Corner];
        // Corners other than the tops and pads follow the finger only 0.7 as far, for example 0.35
        // at a bend of 0.5. This replaces the bones that Shared has set.
        var isValley = column.Corner is not (TopNear or TopFar or PadNear or PadFar);
        return point with { Bones = new BoneBlend(HandRig.Hand, HandRig.Bone(column.Finger, 0), isValley ? bend * 0.7f : bend) };
    })];

    /// <summary>The slice in which a finger leaves the palm.</summary>
    private static HandPoint[] Parting(int finger) => Shared(finger, other =>
    {
        // Each finger is cut at 0.43 of its own first bone, 18.5 mm for the index finger.
        // FingerSections starts 5 mm further on and relies on the same factor.
        var form = HandForm.Fingers[other];
        return new FingerSection(form.Lengths[0] * 0.43f, form.Width, form.Width * 0.93f, form.Width * 1.12f);
    });

    /// <summary>A slice of a finger whose sides are those of its neighbours too.</summary>
    private static HandPoint[] Shared(int finger, Func<int, FingerSection> sectionOf)
    {
        // The neighbour's ring is made afresh and not yet averaged. Both fingers therefore reach
        // the same midpoints, whichever of them is asked for.
        var ring = sectionOf(finger).On(finger);
        Share(finger - 1, [(ShoulderNear, ShoulderFar), (SideNear, SideFar), (LowerNear, LowerFar)]);
        Share(finger + 1, [(ShoulderFar, ShoulderNear), (SideFar, SideNear), (LowerFar, LowerNear)]);
        return ring;

        void Share(int other, ReadOnlySpan<(int Own, int Theirs)> corners)
        {
            // The outer sides of the index and little fingers have no neighbour and keep their own
            // corners.
            if (other is < FirstFinger or > LastFinger)
                return;

            var neighbour = sectionOf(other).On(other);
            // The lower finger is named first whichever one asks, so both give the shared corner
            // the same blend.
            var bones = new BoneBlend(HandRig.Bone(Math.Min(finger, other), 0), HandRig.Bone(Math.Max(finger, other), 0), 0.5f);
            foreach (var (own, theirs) in corners)
                ring[own] = HandPoint.Between(ring[own], neighbour[theirs], bones);
        }
    }

    /// <summary>
    /// The sections must run from root to tip. A joint has three: one before it, one on it that
    /// takes half the turn, and one after it that follows the next bone. On the joint the back
    /// stands out and the pad draws in, like a knuckle over a crease.
    /// </summary>
    private static FingerSection[] FingerSections(int finger)
    {
        var form = HandForm.Fingers[finger];
        var w = form.Width;
        var (second, third, tip) = (form.At(1), form.At(2), form.Length);
        return
        [
            new(form.Lengths[0] * 0.43f + 0.005f, w * 0.95f, w * 0.88f, w * 1.02f),
            new(second - 0.0075f, w * 0.93f, w * 0.84f, w * 0.92f),
            new(second, w * 0.98f, w * 1.08f, w * 0.78f, 0.5f),
            new(second + 0.0075f, w * 0.92f, w * 0.84f, w * 0.88f, 1),
            new(third - 0.006f, w * 0.87f, w * 0.76f, w * 0.84f, 1),
            new(third, w * 0.9f, w * 0.9f, w * 0.72f, 1.5f),
            new(third + 0.006f, w * 0.87f, w * 0.74f, w * 0.84f, 2),
            new(tip - 0.0095f, w * 0.85f, w * 0.66f, w * 0.84f, 2),
            new(tip - 0.0035f, w * 0.66f, w * 0.46f, w * 0.6f, 2),
            new(tip, w * 0.34f, w * 0.14f, w * 0.22f, 2),
        ];
    }

    /// <summary>
    /// Starts 20 mm behind the thumb's root and swells to 1.45 widths at 10 mm, which forms the
    /// mound. From the second joint on it follows the same pattern as a finger.
    /// </summary>
    private static FingerSection[] ThumbSections()
    {
        var form = HandForm.Thumb;
        var w = form.Width;
        var (second, third, tip) = (form.At(1), form.At(2), form.Length);
        return
        [
            new(-0.020f, w * 0.5f, w * 0.2f, w * 0.5f),
            new(-0.006f, w * 1.1f, w * 0.55f, w * 1.15f),
            new(0.010f, w * 1.45f, w * 0.8f, w * 1.5f),
            new(0.020f, w * 1.4f, w * 0.88f, w * 1.45f),
            new(0.028f, w * 1.25f, w * 0.92f, w * 1.25f),
            new(0.035f, w * 1.1f, w * 0.95f, w * 1.1f),
            new(second, w * 1.08f, w * 1.12f, w * 0.95f, 0.5f),
            new(second + 0.008f, w * 1.02f, w * 0.9f, w * 0.95f, 1),
            new(third - 0.007f, w * 0.95f, w * 0.82f, w * 0.85f, 1),
            new(third, w * 1.0f, w * 0.98f, w * 0.76f, 1.5f),
            new(third + 0.007f, w * 1.02f, w * 0.8f, w * 0.88f, 2),
            new(tip - 0.012f, w * 1.04f, w * 0.7f, w * 0.9f, 2),
            new(tip - 0.004f, w * 0.78f, w * 0.48f, w * 0.62f, 2),
            new(tip, w * 0.36f, w * 0.14f, w * 0.2f, 2),
        ];
    }

    /// <summary>Draws the thumb's side out to the edge of the palm, in a web that stretches as the thumb moves.</summary>
    private static HandPoint[] Webbed(float along, HandPoint[] ring)
    {
        // The position as a share of the first bone: the section at 10 mm has about 0.24, and
        // those behind the root are negative. Where the pull has run out, the ring stays as it is.
        var share = along / HandForm.Thumb.Lengths[0];
        var pull = Scalar.Smooth(1, 0.45f, share);
        if (pull <= 0)
            return ring;

        // A point on the palm's edge, level with its bones. At a share of 0.24 it has a Y of about
        // 0.027 and a Z of about -0.029. Z stops growing at a share of 0.75.
        var edge = new Vector3(HandForm.Depth, float.Lerp(0.024f, 0.037f, share), float.Lerp(-0.046f, 0.024f, MathF.Min(share, 0.75f)));
        // The stronger the pull, the more the corner follows the hand instead of the thumb. The
        // web thus stays fixed to the palm while its other side moves.
        ring[SideFar] = new HandPoint(
            Vector3.Lerp(ring[SideFar].Position, edge, pull), new BoneBlend(HandRig.Bone(0, 0), HandRig.Hand, pull));
        return ring;
    }

    private static void AddNail(MeshBuilder m, int finger)
    {
        var form = HandForm.Fingers[finger];
        var (w, tip) = (form.Width, form.Length);
        var size = finger == 0 ? 1.15f : 1;
        // Distances across are in finger widths, with 0.5 mm added to lift the nail off the skin.
        Vector3 At(float back, float side, float fromTip) => form.Point(tip - fromTip, new Vector2(w * back + 0.0005f, w * side * size));

        // Rows run from the nail's root to its free edge and sink with the fingertip. They have to
        // stay above the backs in FingerSections and ThumbSections: at 10.5 mm from the index
        // fingertip the nail is at 0.69 widths and the skin at about 0.67.
        Vector3[][] rows =
        [
            [At(0.71f, 0.3f, 0.0135f), At(0.71f, -0.3f, 0.0135f)], [At(0.69f, 0.47f, 0.0105f), At(0.69f, -0.47f, 0.0105f)],
            [At(0.58f, 0.48f, 0.005f), At(0.58f, -0.48f, 0.005f)], [At(0.38f, 0.3f, 0.002f), At(0.38f, -0.3f, 0.002f)],
        ];
        m.Group(() =>
        {
            for (var row = 1; row < rows.Length; row++)
                m.Face(Nail, rows[row - 1][1], rows[row - 1][0], rows[row][0], rows[row][1]);
        }).Glow(0.12f).Bone(HandRig.Bone(finger, 2));
    }

    /// <summary>Joins rings of equally many points, and closes the last one.</summary>
    private static void Join(MeshBuilder m, params ReadOnlySpan<HandPoint[]> rings)
    {
        // The points carry bones of their own, so the mesh is marked as skinned.
        m.IsSkinned = true;
        var count = rings[0].Length;
        for (var ring = 1; ring < rings.Length; ring++)
        {
            for (var corner = 0; corner < count; corner++)
            {
                // Wraps from the last corner to the first, which closes the tube round its side.
                var next = (corner + 1) % count;
                Triangle(m, rings[ring - 1][corner], rings[ring - 1][next], rings[ring][next]);
                Triangle(m, rings[ring - 1][corner], rings[ring][next], rings[ring][corner]);
            }
        }

        // Closes the last ring with a fan from its first corner, eight triangles for a finger's
        // ten corners. The palm's rings are as long as Columns and stay open, because the fingers
        // carry on from there.
        for (var corner = 2; corner < count && count < Columns.Length; corner++)
            Triangle(m, rings[^1][0], rings[^1][corner - 1], rings[^1][corner]);
    }

    /// <summary>
    /// Drops triangles with next to no area, which have no usable normal. The rest get three
    /// corners of their own, so nothing is shared between faces.
    /// </summary>
    private static void Triangle(MeshBuilder m, HandPoint a, HandPoint b, HandPoint c)
    {
        if (Vector3.Cross(b.Position - a.Position, c.Position - a.Position).LengthSquared() < 1e-16f)
            return;
        foreach (var point in (ReadOnlySpan<HandPoint>)[a, b, c])
            m.Corners.Add(new Corner(point.Position, Skin) { Bones = point.Bones });
    }
}
