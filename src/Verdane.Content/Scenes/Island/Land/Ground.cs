namespace Verdane.Content.Scenes;

/// <summary>The terrain's grid: a height, a colour and how much grows at each point.</summary>
internal sealed class Ground
{
    public const float HalfSize = 360;
    public const float CellSize = 1.5f;
    public const int Points = (int)(HalfSize * 2 / CellSize) + 1;

    private const float SteepestWalk = 0.82f;

    public float[] Heights { get; } = new float[Points * Points];

    /// <summary>Alpha is how firm the ground is: 0 is loose sand.</summary>
    public Color[] Colors { get; } = new Color[Points * Points];

    /// <summary>From 0 on bare ground to 1 in lush grass.</summary>
    public float[] Growth { get; } = new float[Points * Points];

    public static Vector2 SpotOf(int index) => new Vector2(index % Points, index / Points) * CellSize - new Vector2(HalfSize);

    public static int IndexNear(Vector2 spot) => Line(spot.Y + CellSize / 2) * Points + Line(spot.X + CellSize / 2);

    /// <summary>The grid points of a rectangle.</summary>
    public static IEnumerable<int> Within(Rect area)
    {
        for (var z = Line(area.Min.Y); z <= Line(area.Max.Y) + 1; z++)
        {
            for (var x = Line(area.Min.X); x <= Line(area.Max.X) + 1; x++)
                yield return z * Points + x;
        }
    }

    /// <summary>Visits every grid point, on several threads.</summary>
    public static void ForEachPoint(Action<int, Vector2> visit) => Parallel.For(0, Points, row =>
    {
        for (var index = row * Points; index < (row + 1) * Points; index++)
            visit(index, SpotOf(index));
    });

    /// <summary>Follows the triangles that are drawn and walked on exactly.</summary>
    public float HeightAt(Vector2 spot) =>
        HeightGrid.At(Heights, Points, (spot.X + HalfSize) / CellSize, (spot.Y + HalfSize) / CellSize);

    public Color ColorAt(Vector2 spot)
    {
        var index = Line(spot.Y) * Points + Line(spot.X);
        var (u, v) = ((spot.X - SpotOf(index).X) / CellSize, (spot.Y - SpotOf(index).Y) / CellSize);
        return Color.Mix(Color.Mix(Colors[index], Colors[index + 1], u), Color.Mix(Colors[index + Points], Colors[index + Points + 1], u), v);
    }

    public Vector3 PointAt(Vector2 spot) => spot.OnGround(HeightAt(spot));

    public Vector3 NormalAt(Vector2 spot) => new Vector3(
        HeightAt(spot - Vector2.UnitX) - HeightAt(spot + Vector2.UnitX),
        2,
        HeightAt(spot - Vector2.UnitY) - HeightAt(spot + Vector2.UnitY)).Normalized;

    /// <summary>Negative on dry land.</summary>
    public float DepthAt(Vector2 spot) => Landform.WaterLevelAt(spot) - HeightAt(spot);

    public bool IsWalkable(Vector2 spot) => DepthAt(spot) < -0.05f && NormalAt(spot).Y > SteepestWalk;

    /// <summary>Wears the ground bare, in a colour, wherever <paramref name="outside"/> is below zero metres. The edge is ragged.</summary>
    public void Wear(Rect area, Color color, Func<Vector2, float> outside)
    {
        foreach (var index in Within(area.Grown(3)))
        {
            var spot = SpotOf(index);
            var cover = Scalar.Smooth(0.6f, -0.5f, outside(spot) + Landform.Wobble(spot, 4, 7) * 2);
            Colors[index] = Color.Mix(Colors[index], color * (1 + Landform.Wobble(spot, 3.3f, 8) * 0.3f), cover);
            Growth[index] *= 1 - Scalar.Clamp01(cover * 1.3f);
        }
    }

    /// <summary>Shifts the colour of a circle, most at its centre and least where it is worn bare.</summary>
    public void Stain(Vector2 center, float radius, Color color)
    {
        foreach (var index in Within(new Rect(center, Vector2.Zero).Grown(radius)))
        {
            var share = Scalar.Smooth(radius, radius * 0.6f, Vector2.Distance(SpotOf(index), center));
            Colors[index] = Color.Mix(Colors[index], color, share * float.Lerp(0.3f, 0.8f, Growth[index]));
        }
    }

    /// <summary>Wears a strip between two points.</summary>
    public void Wear(Vector2 from, Vector2 to, float halfWidth, Color color) =>
        Wear(Rect.Between(Vector2.Min(from, to), Vector2.Max(from, to)).Grown(halfWidth), color,
            spot => Vector2.Distance(spot, Vector2.Lerp(from, to, ShareAlong(from, to, spot))) - halfWidth);

    /// <summary>How far along a line, from 0 to 1, its nearest point to a spot lies.</summary>
    public static float ShareAlong(Vector2 from, Vector2 to, Vector2 spot) =>
        from == to ? 0 : Scalar.Clamp01(Vector2.Dot(spot - from, to - from) / (to - from).LengthSquared());

    private static int Line(float coordinate) => Scalar.Clamp((int)((coordinate + HalfSize) / CellSize), 0, Points - 2);
}
