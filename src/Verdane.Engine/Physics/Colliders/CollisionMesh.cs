namespace Verdane.Engine.Physics;

/// <summary>Triangles prepared for collision. Any number of <see cref="MeshCollider"/>s can share one.</summary>
public sealed class CollisionMesh
{
    // Three to a triangle.
    private readonly Vector3[] corners;
    private Convex? hull;

    /// <summary>Copies the triangles, leaving out those with no area or with a corner that is not a finite point.</summary>
    public CollisionMesh(ReadOnlySpan<Vector3> positions, ReadOnlySpan<int> indices)
    {
        var kept = new List<Vector3>(indices.Length);
        for (var first = 0; first + 2 < indices.Length; first += 3)
        {
            var (a, b, c) = (positions[indices[first]], positions[indices[first + 1]], positions[indices[first + 2]]);
            if (Vector3.Cross(b - a, c - a).LengthSquared() is > 1e-16f and < float.PositiveInfinity)
                kept.AddRange([a, b, c]);
        }

        corners = [.. kept];
        Bounds = Bounds.OfPoints(corners);
    }

    public int TriangleCount => corners.Length / 3;

    internal Bounds Bounds { get; }

    /// <summary>The convex hull, centred on the mean of the corners, which always lies inside it.</summary>
    internal Convex Hull => hull ??= FindHull();

    internal BoundsTree<int> Tree => field ??= BuildTree();

    internal ReadOnlySpan<Vector3> Triangle(int index) => corners.AsSpan(index * 3, 3);

    private Convex FindHull()
    {
        var distinct = corners.Distinct().ToArray();
        var center = distinct.Aggregate(Vector3.Add) / distinct.Length;
        var points = Array.ConvertAll(distinct, point => point - center);
        return new Convex(ConvexKind.Hull, center, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, Points: points);
    }

    private BoundsTree<int> BuildTree()
    {
        var tree = new BoundsTree<int>();
        for (var index = 0; index < TriangleCount; index++)
            tree.Add(index, Bounds.OfPoints(Triangle(index)).Grown(Convex.LeastHalfSize));
        return tree;
    }
}
