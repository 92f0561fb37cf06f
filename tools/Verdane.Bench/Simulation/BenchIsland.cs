namespace Verdane.Bench;

/// <summary>Geometry of 600 m by 600 m to bake: hills, 15,000 trees, and a level town of houses at all angles in the middle.</summary>
internal static class BenchIsland
{
    public const float TownReach = 75;

    private const int Size = 600;
    private const int TerrainStep = 2;

    private static readonly int[] BoxFaces =
        [0, 1, 3, 0, 3, 2, 4, 5, 7, 4, 7, 6, 0, 1, 5, 0, 5, 4, 2, 3, 7, 2, 7, 6, 0, 2, 6, 0, 6, 4, 1, 3, 7, 1, 7, 5];

    public static WalkGeometry Build()
    {
        var random = new RandomStream(1);
        var geometry = new WalkGeometry();
        AddTerrain(geometry);
        for (var trees = 0; trees < 15_000;)
        {
            var place = Ground(random.Range(-0.5f, 0.5f) * Size, random.Range(-0.5f, 0.5f) * Size);
            if (MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Z)) > TownReach)
            {
                AddBox(geometry, new Pose(place, random.Range(0f, 90f)), new(-0.25f, -1, -0.25f), new(0.25f, 6, 0.25f));
                trees++;
            }
        }

        for (var house = 0; house < 64; house++)
            AddHouse(geometry, new Pose(new Vector3(house % 8 - 3.5f, 0, house / 8 - 3.5f) * 18, random.Range(0f, 360f)));

        return geometry;
    }

    public static Vector3 Ground(float x, float z)
    {
        var wildness = Scalar.Share(TownReach, TownReach + 60, MathF.Max(MathF.Abs(x), MathF.Abs(z)));
        return new Vector3(x, wildness * (14 * MathF.Sin(x / 31) * MathF.Cos(z / 23) + 3 * MathF.Sin((x + z) / 9)), z);
    }

    private static void AddTerrain(WalkGeometry geometry)
    {
        for (var z = -Size / 2; z < Size / 2; z += TerrainStep)
        {
            for (var x = -Size / 2; x < Size / 2; x += TerrainStep)
            {
                var (east, north) = (x + TerrainStep, z + TerrainStep);
                geometry.Add([Ground(x, z), Ground(east, z), Ground(east, north), Ground(x, north)], [0, 1, 2, 0, 2, 3]);
            }
        }
    }

    private static void AddHouse(WalkGeometry geometry, Pose pose)
    {
        AddBox(geometry, pose, new(-5, 0, 3.8f), new(5, 3, 4));
        AddBox(geometry, pose, new(-5, 0, -4), new(-4.8f, 3, 4));
        AddBox(geometry, pose, new(4.8f, 0, -4), new(5, 3, 4));
        AddBox(geometry, pose, new(-5, 0, -4), new(-0.6f, 3, -3.8f));
        AddBox(geometry, pose, new(0.6f, 0, -4), new(5, 3, -3.8f));
        AddBox(geometry, pose, new(-5, 2.8f, -4), new(5, 3, 4));
        for (var step = 0; step < 16; step++)
            AddBox(geometry, pose, new(5, 0, -4 + step * 0.28f), new(6.2f, (step + 1) * 3f / 16, 4));
    }

    private static void AddBox(WalkGeometry geometry, Pose pose, Vector3 min, Vector3 max)
    {
        var corners = Enumerable.Range(0, 8)
            .Select(i => pose * new Vector3((i & 1) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 4) == 0 ? min.Z : max.Z));
        geometry.Add([.. corners], BoxFaces, isConvexSolid: true);
    }
}
