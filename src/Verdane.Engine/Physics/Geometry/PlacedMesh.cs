namespace Verdane.Engine.Physics;

/// <summary>A shared triangle mesh seen through one object's matrix. Each triangle is a piece.</summary>
internal sealed class PlacedMesh(CollisionMesh mesh) : PlacedShape
{
    private Matrix4x4 toWorld;
    private Matrix4x4 toMesh;

    /// <summary>False when a scale of zero has flattened the mesh, which leaves nothing to collide with.</summary>
    public bool Place(in Matrix4x4 matrix)
    {
        toWorld = matrix;
        Bounds = mesh.Bounds.Transformed(matrix).Grown(Convex.LeastHalfSize);
        return Matrix4x4.Invert(matrix, out toMesh);
    }

    public override void CollectPieces(in Bounds area, List<int> pieces) => mesh.Tree.Collect(area.Transformed(toMesh), ~0, pieces);

    public override Convex Piece(int index)
    {
        var corners = mesh.Triangle(index);
        return Convex.Triangle(
            Vector3.Transform(corners[0], toWorld), Vector3.Transform(corners[1], toWorld), Vector3.Transform(corners[2], toWorld));
    }

    public override bool CastRay(Vector3 origin, Vector3 direction, float length, out Impact impact)
    {
        // The direction is scaled along with the mesh, so distances stay in world units.
        var (start, heading) = (Vector3.Transform(origin, toMesh), Vector3.TransformNormal(direction, toMesh));
        var search = new NearestTriangle(mesh, start, heading, length);
        mesh.Tree.Follow(new Passage(start, heading), ~0, ref search);
        impact = default;
        if (search.Index < 0)
            return false;

        var normal = Piece(search.Index).FaceNormal;
        impact = new Impact(search.Reach, origin + direction * search.Reach, Vector3.Dot(normal, direction) > 0 ? -normal : normal);
        return true;
    }

    private struct NearestTriangle(CollisionMesh mesh, Vector3 origin, Vector3 direction, float length) : IPassageVisitor<int>
    {
        public float Reach { get; private set; } = length;

        public int Index { get; private set; } = -1;

        public void Visit(int index)
        {
            var corners = mesh.Triangle(index);
            var distance = ConvexRays.ToTriangle(corners[0], corners[1], corners[2], origin, direction);
            if (distance >= 0 && distance <= Reach)
                (Reach, Index) = (distance, index);
        }
    }
}
