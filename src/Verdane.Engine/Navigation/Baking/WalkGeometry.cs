using System.Runtime.InteropServices;

namespace Verdane.Engine.Navigation;

/// <summary>A copy of the triangles to bake. Once gathered it needs no scene, so it can go to another thread.</summary>
public sealed class WalkGeometry
{
    private readonly List<SourceTriangle> triangles = [];
    private int solids;

    internal ReadOnlySpan<SourceTriangle> Triangles => CollectionsMarshal.AsSpan(triangles);

    /// <summary>Adds world-space triangles of either winding. The inside of a convex solid is never walkable.</summary>
    public void Add(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices, bool isConvexSolid = false)
    {
        var solid = isConvexSolid ? ++solids : 0;
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var triangle = new SourceTriangle(vertices[indices[i]], vertices[indices[i + 1]], vertices[indices[i + 2]], solid);
            var area = Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A).LengthSquared();
            if (float.IsFinite(area) && area > 0)
            {
                triangles.Add(triangle);
            }
        }
    }
}
