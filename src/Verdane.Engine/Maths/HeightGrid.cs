namespace Verdane.Engine.Maths;

/// <summary>Reads ground that is given by heights on a grid. Each cell is split along the diagonal from its first corner.</summary>
public static class HeightGrid
{
    /// <summary>The height at a point, in cells from the first corner. Beyond the edge it is the edge's.</summary>
    public static float At(ReadOnlySpan<float> heights, int columns, float x, float z)
    {
        var (column, row) = (CellOf(x, columns), CellOf(z, heights.Length / columns));
        var (u, v) = (Scalar.Clamp01(x - column), Scalar.Clamp01(z - row));
        var near = row * columns + column;
        var between = heights[u > v ? near + 1 : near + columns];
        return heights[near] * (1 - MathF.Max(u, v)) + between * MathF.Abs(u - v) + heights[near + columns + 1] * MathF.Min(u, v);
    }

    /// <summary>The nearest cell along an axis with this many points.</summary>
    internal static int CellOf(float position, int points) => (int)Scalar.Clamp(position, 0, points - 2);
}
