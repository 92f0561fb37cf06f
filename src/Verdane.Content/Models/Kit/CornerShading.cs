/*
 * Estimates how crowded each corner is by marching rays through a coarse grid. ShadeCorners marks
 * the cells that the piece's triangles pass through, then sends seven rays from each corner and
 * darkens it by the share that hit. Colours are multiplied in place, so a second call darkens
 * again.
 */
namespace Verdane.Content.Models;

/// <summary>Bakes soft shadow into the corners of a model that other parts of it crowd.</summary>
public static class CornerShading
{
    private const int CellsPerReach = 4;

    private static readonly Vector3[] Leans =
        [Vector3.Zero, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    /// <summary>Darkens corners with surfaces within <paramref name="reach"/> metres in front. Call it last, on <c>m.All</c>.</summary>
    public static Piece ShadeCorners(this Piece piece, float reach, float depth = 0.35f)
    {
        var corners = piece.Corners;
        var cellSize = reach / CellsPerReach;
        var filled = FilledCells(corners, cellSize);
        for (var i = 0; i < corners.Length; i++)
        {
            // Glowing corners, negative glow included, keep their colour but still cast shade on
            // others.
            if (corners[i].Glow != 0)
                continue;

            var normal = Normals.OfTriangle(corners, i - i % 3);
            // Starting 1.2 cells off the surface helps keep the corner's own triangle from
            // blocking its rays.
            var origin = corners[i].Position / cellSize + normal * 1.2f;
            var blocked = 0;
            foreach (var lean in Leans)
                blocked += IsBlocked(filled, origin, (normal + lean * 0.9f).Normalized) ? 1 : 0;
            // With a depth of 0.35, three blocked rays of seven give a factor of 0.85.
            corners[i].Color = corners[i].Color.Tone(1 - depth * blocked / Leans.Length);
        }

        return piece;
    }

    private static bool IsBlocked(HashSet<(int, int, int)> filled, Vector3 origin, Vector3 direction)
    {
        for (var step = 1; step <= CellsPerReach; step++)
        {
            if (filled.Contains(CellOf(origin + direction * step)))
                return true;
        }

        return false;
    }

    private static HashSet<(int, int, int)> FilledCells(ReadOnlySpan<Corner> corners, float cellSize)
    {
        var filled = new HashSet<(int, int, int)>();
        for (var i = 0; i < corners.Length; i += 3)
        {
            var origin = corners[i].Position / cellSize;
            var side = corners[i + 1].Position / cellSize - origin;
            var otherSide = corners[i + 2].Position / cellSize - origin;
            // Sides of 2.5 and 1 cells give 3 steps, so samples along a side are under a cell
            // apart; the added 1 also prevents division by zero.
            var steps = (int)MathF.Max(side.Length(), otherSide.Length()) + 1;
            for (var u = 0; u <= steps; u++)
            {
                for (var v = 0; u + v <= steps; v++)
                    filled.Add(CellOf(origin + (side * u + otherSide * v) / steps));
            }
        }

        return filled;
    }

    /// <summary>
    /// A plain cast would put -0.5 and 0.5 both in cell 0.
    /// </summary>
    private static (int, int, int) CellOf(Vector3 point) =>
        ((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y), (int)MathF.Floor(point.Z));
}
