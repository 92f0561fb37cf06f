using System.Runtime.InteropServices;

namespace Verdane.Engine.Navigation;

/// <summary>A copy of the triangles to bake. Once gathered it needs no scene, so it can go to another thread.</summary>
public sealed class WalkGeometry
{
    private readonly List<SourceTriangle> triangles = [];
    private int solids;

    internal ReadOnlySpan<SourceTriangle> Triangles => CollectionsMarshal.AsSpan(triangles);

    /// <summary>Adds the enabled static colliders on some layers at and below an object, which itself need not be awake yet.</summary>
    public void AddStaticColliders(SceneObject root, LayerMask layers)
    {
        foreach (var component in root.Components)
        {
            if (component is Collider { Enabled: true, IsStatic: true } collider && layers.Contains(root.Layer))
                Add(collider);
        }

        foreach (var child in root.Children)
        {
            if (child.IsActive)
                AddStaticColliders(child, layers);
        }
    }

    public void Add(Collider collider)
    {
        var corners = new List<Vector3>();
        collider.AppendTriangles(corners);
        var solid = collider is PrimitiveCollider or MeshCollider { IsConvex: true } ? ++solids : 0;
        for (var i = 0; i < corners.Count; i += 3)
            Add(new SourceTriangle(corners[i], corners[i + 1], corners[i + 2], solid));
    }

    /// <summary>Adds world-space triangles of either winding. The inside of a convex solid is never walkable.</summary>
    public void Add(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> indices, bool isConvexSolid = false)
    {
        var solid = isConvexSolid ? ++solids : 0;
        for (var i = 0; i + 2 < indices.Length; i += 3)
            Add(new SourceTriangle(vertices[indices[i]], vertices[indices[i + 1]], vertices[indices[i + 2]], solid));
    }

    private void Add(SourceTriangle triangle)
    {
        var area = Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A).LengthSquared();
        if (float.IsFinite(area) && area > 0)
            triangles.Add(triangle);
    }
}
