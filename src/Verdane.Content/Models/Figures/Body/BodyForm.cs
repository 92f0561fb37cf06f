namespace Verdane.Content.Models;

/// <summary>
/// The surface of an upright part of the body, addressed by height and by degrees around it (0 in front, 90 on the figure's right).
/// Skin, cloth, hair and wounds are all cut from the same form at different lifts, so they always fit one another.
/// </summary>
internal sealed class BodyForm(float centreX, Vector2[] outline, Func<Vector3, BoneBlend> weigh, params FormSection[] sections)
{
    public Func<Vector3, BoneBlend> Weigh => weigh;

    private float DegreesPerSide => 360f / outline.Length;

    /// <summary>The point <paramref name="lift"/> metres above the surface.</summary>
    public Vector3 Point(float angle, float y, float lift = 0)
    {
        var section = SectionAt(y);
        var side = (angle + 720) / DegreesPerSide;
        var around = Vector2.Lerp(outline[(int)side % outline.Length], outline[((int)side + 1) % outline.Length], side % 1);
        var outward = lift * MathF.Sqrt(1 - section.Rise * section.Rise);
        return new Vector3(
            centreX + section.X + around.X * (section.HalfWidth + outward),
            y + lift * section.Rise,
            section.Z + around.Y * (section.HalfDepth + outward));
    }

    /// <summary>A closed layer all the way round. <paramref name="flare"/> adds to the lift towards the bottom.</summary>
    public Piece Shell(MeshBuilder m, Color color, float bottom, float top, float lift = 0, float flare = 0)
    {
        Vector3[] Ring(float y) =>
            [.. outline.Select((_, side) => Point(side * DegreesPerSide, y, lift + flare * (top - y) / (top - bottom)))];

        return m.Loft(color, [.. Heights(bottom, top).Select(Ring)]).Bones(weigh);
    }

    /// <summary>A stripe all the way round, with no thickness.</summary>
    public Piece Band(MeshBuilder m, Color color, float bottom, float top, float lift) =>
        Decal(m, color, lift, (0, bottom, top), (360, bottom, top));

    public Piece Patch(MeshBuilder m, Color color, float lift, float fromAngle, float toAngle, float bottom, float top) =>
        Panel(m, color, lift, (fromAngle, bottom, top), (toAngle, bottom, top));

    /// <summary>A raised area whose lower and upper edges are given at rising angles. A thick one gets a rim down to the skin.</summary>
    public Piece Panel(MeshBuilder m, Color color, float lift, params (float Angle, float Bottom, float Top)[] edges) =>
        Sheet(m, color, lift, edges, hasRim: lift > 0.008f);

    /// <summary>A panel that lies flat on the layer below, and so needs no rim.</summary>
    public Piece Decal(MeshBuilder m, Color color, float lift, params (float Angle, float Bottom, float Top)[] edges) =>
        Sheet(m, color, lift, edges, hasRim: false);

    private Piece Sheet(MeshBuilder m, Color color, float lift, (float Angle, float Bottom, float Top)[] edges, bool hasRim)
    {
        var heights = Heights(edges.Min(edge => edge.Bottom), edges.Max(edge => edge.Top));

        Vector3[] Column((float Angle, float Bottom, float Top) edge, float height)
        {
            var points = heights.Select(y => Point(edge.Angle, Scalar.Clamp(y, edge.Bottom, edge.Top), height));
            return hasRim ? [Point(edge.Angle, edge.Bottom), .. points, Point(edge.Angle, edge.Top)] : [.. points];
        }

        var columns = WithCreases(edges).Select(edge => Column(edge, lift)).ToList();
        if (hasRim)
            columns = [Column(edges[0], 0), .. columns, Column(edges[^1], 0)];

        var start = m.Here;
        foreach (var (left, right) in columns.Zip(columns.Skip(1)))
        {
            for (var row = 1; row < left.Length; row++)
                m.Face(color, left[row - 1], right[row - 1], right[row], left[row]);
        }

        return m.Since(start).Bones(weigh);
    }

    /// <summary>Adds an edge wherever the outline bends, or a wide panel would cut through the body there.</summary>
    private IEnumerable<(float Angle, float Bottom, float Top)> WithCreases((float Angle, float Bottom, float Top)[] edges)
    {
        yield return edges[0];
        foreach (var (from, to) in edges.Zip(edges.Skip(1)))
        {
            for (var angle = (MathF.Floor(from.Angle / DegreesPerSide) + 1) * DegreesPerSide; angle < to.Angle; angle += DegreesPerSide)
            {
                var share = (angle - from.Angle) / (to.Angle - from.Angle);
                yield return (angle, float.Lerp(from.Bottom, to.Bottom, share), float.Lerp(from.Top, to.Top, share));
            }

            yield return to;
        }
    }

    private float[] Heights(float bottom, float top) =>
        [bottom, .. sections.Select(section => section.Y).Where(y => y > bottom && y < top), top];

    private FormSection SectionAt(float y)
    {
        var next = Array.FindIndex(sections, section => section.Y >= y);
        if (next <= 0)
            return next == 0 ? sections[0] : sections[^1];

        var (lower, upper) = (sections[next - 1], sections[next]);
        return FormSection.Lerp(lower, upper, (y - lower.Y) / (upper.Y - lower.Y));
    }
}
