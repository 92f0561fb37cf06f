/*
 * Turns triangles into vertical stretches in a grid of columns. Each is moved into cell
 * coordinates and cut into rows; gentle ones then take their height from their plane, while steep
 * ones are cut again for each cell. Stretches with owner 0 go straight to the columns, but those
 * of a convex solid are merged until the owner changes. The triangles of a solid must therefore
 * follow each other in the chosen list, or its inside may be left open.
 */
namespace Verdane.Engine.Navigation;

/// <summary>Fills every column that a triangle touches.</summary>
internal sealed class TriangleRasteriser(SolidColumns columns, int size, WalkSettings settings)
{
    private readonly float gentleCosine = MathF.Cos(float.DegreesToRadians(settings.SlopeDegrees));

    // The faces of a convex solid are gathered here first, so that it fills its columns from its bottom to its top.
    private readonly Stretch?[] solidStretches = new Stretch?[size * size];
    /// <summary>
    /// The columns the current solid has touched, so that finishing it need not go over the whole
    /// grid.
    /// </summary>
    private readonly List<int> solidColumns = [];
    private int solid;

    public void Rasterise(ReadOnlySpan<SourceTriangle> triangles, List<int> chosen, Vector2 origin)
    {
        var offset = origin.OnGround();
        var scale = new Vector3(1 / settings.CellSize, 1, 1 / settings.CellSize);
        columns.Clear();
        foreach (var index in chosen)
        {
            var (a, b, c, owner) = triangles[index];
            if (owner != solid)
            {
                FinishSolid();
                solid = owner;
            }

            var normal = Vector3.Cross(b - a, c - a);
            // Taking the absolute value makes the winding irrelevant, and multiplying by the
            // length spares normalising.
            var isGentle = MathF.Abs(normal.Y) >= gentleCosine * normal.Length();
            // The plane rises by -X / Y and -Z / Y a metre, here turned into a rise a cell: a
            // normal of (-1, 1, 0) with cells of 0.15 gives 0.15 along X.
            var slope = isGentle ? normal.XZ * (-settings.CellSize / normal.Y) : (Vector2?)null;
            Rasterise([(a - offset) * scale, (b - offset) * scale, (c - offset) * scale], slope);
        }

        // No change of owner follows the last solid, so it is filled here.
        FinishSolid();
    }

    /// <summary>The ends of the outline's edges after cutting them to a band along one axis. They outline what is in the band.</summary>
    private static int Cut(ReadOnlySpan<Vector3> outline, int axis, float low, float high, Span<Vector3> ends)
    {
        var count = 0;
        var from = outline[^1];
        foreach (var to in outline)
        {
            var (start, end) = (from[axis], to[axis]);
            if ((start >= low || end >= low) && (start <= high || end <= high))
            {
                // For a band from 2 to 3, an edge from 1.5 to 4 is cut at 0.2 and 0.6 of its
                // length. An end outside the band differs from the other end, or the edge would
                // have been skipped, so the division is not by zero.
                if (start < low || start > high)
                    ends[count++] = Vector3.Lerp(from, to, ((start < low ? low : high) - start) / (end - start));

                ends[count++] = end < low || end > high ? Vector3.Lerp(from, to, ((end < low ? low : high) - start) / (end - start)) : to;
            }

            from = to;
        }

        return count;
    }

    private static (Vector3 Min, Vector3 Max) Extent(ReadOnlySpan<Vector3> points)
    {
        var (min, max) = (points[0], points[0]);
        foreach (var point in points)
        {
            min = Vector3.MinNative(min, point);
            max = Vector3.MaxNative(max, point);
        }

        return (min, max);
    }

    /// <summary>X and Z are in cells. A gentle triangle comes with its rise a cell, which spares cutting it to every cell.</summary>
    private void Rasterise(ReadOnlySpan<Vector3> corners, Vector2? slope)
    {
        // A cut yields at most two points an edge: 6 from a triangle, then 12 from those 6.
        Span<Vector3> strip = stackalloc Vector3[6];
        Span<Vector3> piece = stackalloc Vector3[12];
        var whole = Extent(corners);
        for (var z = First(whole.Min.Z); z <= Last(whole.Max.Z); z++)
        {
            var outline = strip[..Cut(corners, 2, z, z + 1, strip)];
            var (min, max) = Extent(outline);
            for (int x = First(min.X), last = Last(max.X); x <= last; x++)
            {
                if (slope is { } rise)
                {
                    var middle = corners[0].Y + rise.X * (x + 0.5f - corners[0].X) + rise.Y * (z + 0.5f - corners[0].Z);
                    // The middle of a cell may lie outside the triangle, where the plane runs on
                    // too high or too low, so the height is held to the range of this row.
                    var height = float.ClampNative(middle, min.Y, max.Y);
                    Fill(z * size + x, new Stretch(height - settings.CellSize, height, isGentle: true));
                }
                else
                {
                    var (bottom, top) = Extent(piece[..Cut(outline, 0, x, x + 1, piece)]);
                    Fill(z * size + x, new Stretch(bottom.Y, top.Y, isGentle: false));
                }
            }
        }
    }

    /// <summary>
    /// Beyond the far side this gives size while Last gives at most size - 1, and before the near
    /// side Last gives -1, so triangles off the grid fill nothing.
    /// </summary>
    private int First(float coordinate) => (int)MathF.Floor(float.ClampNative(coordinate, 0, size));

    private int Last(float coordinate) => (int)MathF.Floor(float.ClampNative(coordinate, -1, size - 1));

    private void Fill(int column, Stretch stretch)
    {
        if (solid == 0)
        {
            columns.Fill(column, stretch);
            return;
        }

        if (solidStretches[column] is { } earlier)
            stretch.Absorb(earlier);
        else
            solidColumns.Add(column);

        solidStretches[column] = stretch;
    }

    private void FinishSolid()
    {
        foreach (var column in solidColumns)
        {
            columns.Fill(column, solidStretches[column]!.Value);
            solidStretches[column] = null;
        }

        solidColumns.Clear();
    }
}
