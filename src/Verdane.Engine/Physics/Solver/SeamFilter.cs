using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>Makes separate triangles feel like one surface. Jitter's own edge filter works only on its own triangle shapes.</summary>
internal sealed class SeamFilter : INarrowPhaseFilter
{
    private const float SeamDepth = 0.04f;

    public bool Filter(
        RigidBodyShape shapeA, RigidBodyShape shapeB, ref JVector pointA, ref JVector pointB, ref JVector normal, ref float penetration)
    {
        var (a, b) = ((SolverShape)shapeA, (SolverShape)shapeB);
        if (a.Solid.Kind == ConvexKind.Triangle)
            normal = MeetTriangle(a, b, normal, ref pointA, ref pointB);
        else if (b.Solid.Kind == ConvexKind.Triangle)
            normal = -MeetTriangle(b, a, -normal, ref pointB, ref pointA);
        return true;
    }

    /// <summary>
    /// A body sliding over a mesh has sunk into it a little, and would trip on the edge of each next triangle. A shallow contact is
    /// therefore taken to be with the face. Terrain has no real edges at all, and only ever pushes up.
    /// </summary>
    private static Vector3 MeetTriangle(
        SolverShape triangle, SolverShape other, Vector3 normal, ref JVector onTriangle, ref JVector onOther)
    {
        var face = (Quaternion)triangle.RigidBody.Orientation * triangle.Solid.FaceNormal;
        var solid = other.Solid.Placed(new Pose(other.RigidBody.Position - triangle.RigidBody.Position, other.RigidBody.Orientation));
        var isBehind = Vector3.Dot(face, solid.Center) < 0;
        if (triangle.Entry.Shape is not PlacedTerrain)
        {
            face = isBehind ? -face : face;
            return Vector3.Dot(face, solid.Furthest(-face)) > -SeamDepth ? face : normal;
        }

        // For a body more than half buried, the points that were found are those of the shorter way out: downwards.
        if (isBehind)
        {
            var middle = solid.Center + (Vector3)triangle.RigidBody.Position;
            onOther = middle + face * Vector3.Dot(face, solid.Furthest(-face) - solid.Center);
            onTriangle = middle - face * Vector3.Dot(face, solid.Center);
        }

        return face;
    }
}
