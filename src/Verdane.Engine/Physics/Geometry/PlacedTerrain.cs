/*
 * Collides with a height grid without storing any triangles: pieces are built from the heights
 * when asked for. A piece's number holds its cell and which half it is, and CollectPieces, Piece
 * and CastRay must agree on that. Place sets the corner and the world bounds and has to come
 * before any query. Box searches visit a rectangle of cells, while rays walk from cell to cell,
 * and both use Spans to pass over cells at the wrong height.
 */
namespace Verdane.Engine.Physics;

/// <summary>A grid of heights. Each cell is two pieces, split from its (x, z) corner to its (x + 1, z + 1) corner.</summary>
internal sealed class PlacedTerrain : PlacedShape
{
    /// <summary>
    /// Stored row by row: the height at (x, z) is at z * columns + x. The array is kept, not
    /// copied.
    /// </summary>
    private readonly float[] heights;
    private readonly int columns;
    private readonly int rows;
    private readonly float cellSize;
    /// <summary>
    /// Relative to the corner, so that placing the terrain again need not scan the heights.
    /// </summary>
    private readonly Bounds extent;
    private Vector3 corner;

    public PlacedTerrain(float[] heights, int columns, float cellSize)
    {
        (this.heights, this.columns, this.cellSize) = (heights, columns, cellSize);
        // A last row that is not full is left out of the grid.
        rows = heights.Length / columns;

        // Unlike the plain minimum, this one lets a NaN through, for the collider to refuse.
        var (lowest, highest) = (heights.Aggregate(MathF.Min), heights.Aggregate(MathF.Max));
        extent = new Bounds(new Vector3(0, lowest, 0), new Vector3((columns - 1) * cellSize, highest, (rows - 1) * cellSize));
    }

    public PlacedTerrain Place(Vector3 position)
    {
        corner = position;
        Bounds = new Bounds(extent.Min + position, extent.Max + position).Grown(0.001f);
        return this;
    }

    /// <summary>The world height of the ground above or below a point. Beyond the edge it is the edge's.</summary>
    public float HeightAt(Vector3 point)
    {
        var grid = (point - corner) / cellSize;
        return corner.Y + HeightGrid.At(heights, columns, grid.X, grid.Z);
    }

    public override void CollectPieces(in Bounds area, List<int> pieces)
    {
        if (!area.Overlaps(Bounds))
            return;

        // Relative to the corner, as Spans compares with the stored heights.
        var (min, max) = (area.Min - corner, area.Max - corner);
        var (firstX, lastX) = (HeightGrid.CellOf(min.X / cellSize, columns), HeightGrid.CellOf(max.X / cellSize, columns));
        var (firstZ, lastZ) = (HeightGrid.CellOf(min.Z / cellSize, rows), HeightGrid.CellOf(max.Z / cellSize, rows));
        for (var z = firstZ; z <= lastZ; z++)
        {
            // Nothing here checks the range, so CellOf must give cells that have a neighbour on
            // both axes, which Spans reads.
            for (var cell = z * columns + firstX; cell <= z * columns + lastX; cell++)
            {
                if (!Spans(cell, min.Y, max.Y))
                    continue;
                pieces.Add(cell * 2);
                pieces.Add(cell * 2 + 1);
            }
        }
    }

    public override Convex Piece(int index)
    {
        // With 5 columns, the cell at x 3, z 2 is 2 * 5 + 3 = 13 and owns pieces 26 and 27. Back
        // again, 27 / 2 is 13, which divides into z 2 and x 3. Both halves are wound to face up.
        var (z, x) = Math.DivRem(index / 2, columns);
        return index % 2 == 0
            ? Convex.Triangle(Point(x, z), Point(x, z + 1), Point(x + 1, z + 1))
            : Convex.Triangle(Point(x, z), Point(x + 1, z + 1), Point(x + 1, z));
    }

    public override bool CastRay(Vector3 origin, Vector3 direction, float length, out Impact impact)
    {
        impact = default;
        if (!new Passage(origin, direction).Crosses(Bounds, length, out var enter, out var leave))
            return false;

        var start = origin - corner;
        var entry = (start + direction * enter) / cellSize;
        var (x, z) = (HeightGrid.CellOf(entry.X, columns), HeightGrid.CellOf(entry.Z, rows));
        // Cells come in the order the ray crosses them, so the first hit is the nearest and ends
        // the walk. Stepping off the grid ends it too.
        while (x >= 0 && z >= 0 && x < columns - 1 && z < rows - 1)
        {
            var (leaveX, leaveZ) = (ToCellEdge(x, start.X, direction.X), ToCellEdge(z, start.Z, direction.Z));
            var exit = MathF.Min(leave, MathF.Min(leaveX, leaveZ));
            var (heightIn, heightOut) = (start.Y + direction.Y * enter, start.Y + direction.Y * exit);
            var cell = z * columns + x;
            // The ray's heights over this cell rule out most work. The margin keeps rounding from
            // skipping ground that the ray barely touches.
            if (Spans(cell, MathF.Min(heightIn, heightOut) - 0.01f, MathF.Max(heightIn, heightOut) + 0.01f)
                && (CastOnPiece(cell * 2, origin, direction, length, out impact)
                    || CastOnPiece(cell * 2 + 1, origin, direction, length, out impact)))
            {
                return true;
            }

            // A vertical ray ends here in its first cell, as both edges are infinitely far away.
            if (exit >= leave)
                break;

            // The nearer edge decides the step. On a tie z goes first, and x follows in the next
            // round with no distance covered.
            enter = exit;
            if (leaveX < leaveZ)
                x += MathF.Sign(direction.X);
            else
                z += MathF.Sign(direction.Z);
        }

        return false;
    }

    // The ground is seen from above only, so a ray cannot hit both triangles of a cell. The corners are taken relative to the
    // ray's origin, which rounds those that neighbours share alike and leaves no crack between them.
    private bool CastOnPiece(int index, Vector3 origin, Vector3 direction, float length, out Impact impact)
    {
        var (z, x) = Math.DivRem(index / 2, columns);
        var (near, far) = (Point(x, z) - origin, Point(x + 1, z + 1) - origin);
        var (b, c) = index % 2 == 0 ? (Point(x, z + 1) - origin, far) : (far, Point(x + 1, z) - origin);
        var distance = ConvexRays.ToTriangle(near, b, c, Vector3.Zero, direction);
        // Filled in before the test below, so after a miss the point is meaningless.
        impact = new Impact(distance, origin + direction * distance, Vector3.Cross(b - near, c - near).Normalized);
        return distance >= 0 && distance <= length && Vector3.Dot(impact.Normal, direction) < 0;
    }

    /// <summary>
    /// The multiple of the direction at which the ray leaves the cell on one axis. In cell 3 of
    /// size 2, from 7 at speed -0.5, the edge is at 6 and is reached at 2.
    /// </summary>
    private float ToCellEdge(int cell, float start, float speed) =>
        speed == 0 ? float.PositiveInfinity : ((speed > 0 ? cell + 1 : cell) * cellSize - start) / speed;

    /// <summary>
    /// Whether the cell's heights, lowest to highest, meet the range. Corners 1, 2, 2 and 3 meet
    /// 2.4 to 2.6 though none lies in it, because 3 is above 2.4 and 1 below 2.6.
    /// </summary>
    private bool Spans(int cell, float low, float high)
    {
        var corners = new Vector4(heights[cell], heights[cell + 1], heights[cell + columns], heights[cell + columns + 1]);
        return Vector4.GreaterThanOrEqualAny(corners, new Vector4(low)) && Vector4.LessThanOrEqualAny(corners, new Vector4(high));
    }

    private Vector3 Point(int x, int z) => corner + new Vector3(x * cellSize, heights[z * columns + x], z * cellSize);
}
