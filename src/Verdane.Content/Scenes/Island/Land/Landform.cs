namespace Verdane.Content.Scenes;

/// <summary>The shape of the land before roads are cut into it, as functions of a point's X and Z.</summary>
internal static class Landform
{
    public const float LakeLevel = 3;
    public const float LakeReach = 54;

    public static readonly Vector2 LakeCenter = new(-25, -36);

    /// <summary>The coast's distance from the centre, every 15 degrees clockwise from north.</summary>
    private static readonly float[] CoastRadii =
        [282, 288, 292, 274, 282, 250, 292, 238, 258, 274, 236, 262, 282, 272, 286, 268, 232, 250, 272, 280, 244, 282, 288, 296];

    /// <summary>How much of a cliff the coast is, every 15 degrees clockwise from north.</summary>
    private static readonly float[] Cliffs = [1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1];

    /// <summary>The shore's distance from the middle of the lake, every 30 degrees clockwise from north.</summary>
    private static readonly float[] LakeRadii = [38, 41, 34, 44, 48, 33, 27, 36, 46, 48, 35, 39];

    private static readonly (Vector2 Spot, float Radius, float Height)[] Hills =
    [
        (new(45, 68), 85, 12), (new(-205, 85), 60, 9), (new(135, -5), 55, 8),
        (new(5, 235), 50, 6), (new(-195, -70), 45, 5), (new(75, -195), 45, 5),
    ];

    public static float HeightAt(Vector2 point)
    {
        var height = Uplands(point);
        foreach (var place in Places.All)
        {
            var outside = Vector2.Distance(point, place.Spot) - place.Radius;
            height = float.Lerp(place.Level ?? height, height, Scalar.Smooth(0, place.Bank, outside));
        }

        // The mine in the quarry's side is level with its floor.
        var fromMine = Vector2.Distance(point, Places.Quarry.Spot + new Vector2(-30, 8));
        height = float.Lerp(Places.Quarry.Level!.Value, height, Scalar.Smooth(15, 19, fromMine));

        // The sump of the mine.
        height -= 0.8f * Scalar.Smooth(2.6f, 1, Vector2.Distance(point, Places.Quarry.Spot + new Vector2(-36.7f, 4)));

        // The lake can be waded everywhere, so nobody is ever trapped in it.
        var fromLake = FromLake(point);
        height = float.Lerp(LakeLevel + Scalar.Clamp(fromLake * 0.16f, -1.15f, 0.7f), height, Scalar.Smooth(3, 24, fromLake));

        var inland = Inland(point);
        var beach = inland < 0 ? MathF.Max(inland * 0.11f, -9) : 1.7f * (1 - MathF.Exp(-inland / 18));
        var cliff = Around(Cliffs, point);
        return float.Lerp(beach, height, Scalar.Smooth(float.Lerp(28, 4, cliff), float.Lerp(75, 11, cliff), inland));
    }

    /// <summary>Metres from the sea's edge; negative at sea.</summary>
    public static float Inland(Vector2 point) => Around(CoastRadii, point) - point.Length() + Wobble(point, 30, 1) * 14;

    /// <summary>Metres from the lake's edge; negative in it.</summary>
    public static float FromLake(Vector2 point) =>
        Vector2.Distance(point, LakeCenter) - Around(LakeRadii, point - LakeCenter) + Wobble(point, 14, 2) * 5;

    public static float WaterLevelAt(Vector2 point) => Vector2.Distance(point, LakeCenter) < LakeReach ? LakeLevel : Island.SeaLevel;

    /// <summary>From 0 in open country to 1 in thick forest.</summary>
    public static float Woodland(Vector2 point) => MathF.Max(
        Scalar.Smooth(-0.02f, 0.1f, Wobble(point, 70, 3) + point.Y / 5000),
        Scalar.Smooth(85, 55, Vector2.Distance(point, Places.HuntingWood.Spot)));

    /// <summary>From 0 on soil to 1 on the sand of a beach.</summary>
    public static float Sandiness(Vector2 point, float height) =>
        Scalar.Smooth(30, 27, Inland(point) + Wobble(point, 11, 4) * 20) * Scalar.Smooth(3, 2, height);

    /// <summary>Smooth noise between -0.5 and 0.5 with features of about the given size.</summary>
    public static float Wobble(Vector2 point, float size, int seed) => Noise.Layered(point.X / size, point.Y / size, 2, seed) - 0.5f;

    private static float Uplands(Vector2 point)
    {
        var height = 5 + Scalar.Share(-160, 220, point.Y) * 8 + Wobble(point, 80, 5) * 7 + Wobble(point, 16, 6) * 1.3f;
        foreach (var (spot, radius, rise) in Hills)
            height += rise * Scalar.Smooth(radius, 0, Vector2.Distance(point, spot));

        height += Banks.ReliefAt(point);

        // The quarry is dug into a ramp: level with its floor in the south, and as high as its climbing walls in the north.
        var fromQuarry = point - Places.Quarry.Spot;
        var ramp = Places.Quarry.Level!.Value + 6 * Scalar.Smooth(-26, 18, fromQuarry.Y);
        return float.Lerp(ramp, MathF.Max(height, 3.4f), Scalar.Smooth(44, 75, fromQuarry.Length()));
    }

    private static float Around(float[] table, Vector2 point)
    {
        var step = Scalar.Wrap(point.OnGround().Yaw, 360) / 360 * table.Length;
        var index = (int)step;
        return float.Lerp(table[index % table.Length], table[(index + 1) % table.Length], Scalar.Smooth(0, 1, step - index));
    }
}
