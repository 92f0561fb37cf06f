namespace Verdane.Engine.Tests.Navigation;

/// <summary>Builds ground to bake out of boxes, all turned about the origin by one angle.</summary>
internal sealed class TestGround
{
    private static readonly int[] BoxFaces =
        [0, 1, 3, 0, 3, 2, 4, 5, 7, 4, 7, 6, 0, 1, 5, 0, 5, 4, 2, 3, 7, 2, 7, 6, 0, 2, 6, 0, 6, 4, 1, 3, 7, 1, 7, 5];

    private readonly Quaternion turn;

    /// <summary>Starts with a floor of 40 m by 40 m.</summary>
    public TestGround(float yaw = 0)
    {
        turn = Quaternion.FromYaw(yaw);
        Box(new(-20, -1, -20), new(20, 0, 20));
    }

    public WalkGeometry Geometry { get; } = new();

    public Vector3 At(float x, float y, float z) => turn * new Vector3(x, y, z);

    public Vector3 Unturned(Vector3 point) => turn.Inverted * point;

    public TestGround Box(Vector3 min, Vector3 max)
    {
        var corners = Enumerable.Range(0, 8)
            .Select(i => At((i & 1) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 4) == 0 ? min.Z : max.Z));
        Geometry.Add([.. corners], BoxFaces, isConvexSolid: true);
        return this;
    }

    /// <summary>A wall right across the floor at z = 0, with a door of 1.2 m under a lintel.</summary>
    public TestGround WallWithDoor(float doorX = 0) => this
        .Box(new(-20, 0, -0.1f), new(doorX - 0.6f, 3, 0.1f))
        .Box(new(doorX + 0.6f, 0, -0.1f), new(20, 3, 0.1f))
        .Box(new(doorX - 0.6f, 2.1f, -0.1f), new(doorX + 0.6f, 3, 0.1f));

    /// <summary>A deck 3 m up over x 0..10 and z 5..12, with stairs 1.2 m wide climbing to it along z at x = 5.</summary>
    public TestGround DeckWithStairs()
    {
        for (var step = 0; step < 16; step++)
            Box(new(4.4f, 0, 0.52f + step * 0.28f), new(5.6f, (step + 1) * 3f / 16, 0.8f + step * 0.28f));

        return Box(new(0, 2.8f, 5), new(10, 3, 12));
    }

    public WalkMesh Bake() => WalkMeshBaker.Bake(Geometry);
}
