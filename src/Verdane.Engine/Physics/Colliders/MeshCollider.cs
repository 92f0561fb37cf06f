namespace Verdane.Engine.Physics;

/// <summary>A surface of triangles, solid from both sides but hollow, or the solid hull around them.</summary>
public sealed class MeshCollider : Collider
{
    private PlacedConvex? hull;
    private PlacedMesh? surface;

    public CollisionMesh? Mesh
    {
        get;
        set
        {
            (field, surface) = (value, null);
            Entry.Reconsider();
        }
    }

    /// <summary>Collides as the hull. On a body that is not kinematic, a mesh always does.</summary>
    public bool IsConvex
    {
        get;
        set
        {
            field = value;
            Entry.Reconsider();
        }
    }

    private protected override PlacedShape? BuildShape()
    {
        if (Mesh is not { TriangleCount: > 0 })
            return null;

        ref readonly var matrix = ref Transform.Matrix;
        if (IsConvex || Body is { IsKinematic: false })
            return (hull ??= new PlacedConvex()).Become(Mesh.Hull.Transformed(matrix));

        surface ??= new PlacedMesh(Mesh);
        return surface.Place(matrix) ? surface : null;
    }
}
