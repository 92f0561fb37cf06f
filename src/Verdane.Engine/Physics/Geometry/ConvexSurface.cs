/*
 * Appends a solid's surface to a caller's list as world-space triangles, leaving what the list
 * already holds. Boxes, capsules and hulls are built from points relative to the centre and pass
 * through AppendOutwards, which drops empty triangles, corrects the winding and adds the centre
 * back. A lone triangle skips that step and keeps the order of its corners.
 */
using Jitter2.Collision.Shapes;

namespace Verdane.Engine.Physics;

/// <summary>Turns a convex solid into triangles, three corners each, wound so that <c>Cross(b - a, c - a)</c> points outwards.</summary>
internal static class ConvexSurface
{
    /// <summary>
    /// A capsule gets five bands of this many sides, two triangles each. Of those 80, the 16 that
    /// collapse at the poles are dropped, which leaves 64.
    /// </summary>
    private const int Sides = 8;

    public static void Append(in Convex solid, List<Vector3> corners)
    {
        switch (solid.Kind)
        {
            case ConvexKind.Triangle:
                corners.AddRange([solid.Center + solid.A, solid.Center + solid.B, solid.Center + solid.C]);
                break;
            case ConvexKind.Box:
                AppendOppositeFaces(solid.Center, solid.A, solid.B, solid.C, corners);
                AppendOppositeFaces(solid.Center, solid.B, solid.C, solid.A, corners);
                AppendOppositeFaces(solid.Center, solid.C, solid.A, solid.B, corners);
                break;
            case ConvexKind.Capsule:
                AppendCapsule(solid, corners);
                break;
            default:
                foreach (var face in ShapeHelper.Tessellate(solid.At(default), subdivisions: 3))
                    AppendOutwards(solid.Center, face.V0, face.V1, face.V2, corners);
                break;
        }
    }

    /// <summary>
    /// Here u and v are half edges, so each face is face ± u ± v, cut in two along a diagonal. Both
    /// faces use the same corner order, which winds one of them inwards until AppendOutwards turns
    /// it.
    /// </summary>
    private static void AppendOppositeFaces(Vector3 center, Vector3 toFace, Vector3 u, Vector3 v, List<Vector3> corners)
    {
        foreach (var face in (ReadOnlySpan<Vector3>)[toFace, -toFace])
        {
            AppendOutwards(center, face - u - v, face + u - v, face + u + v, corners);
            AppendOutwards(center, face - u - v, face + u + v, face - u + v, corners);
        }
    }

    private static void AppendCapsule(in Convex capsule, List<Vector3> corners)
    {
        // A sphere has no axis of its own, so any will do.
        var axis = capsule.A.Normalized == Vector3.Zero ? Vector3.UnitY : capsule.A.Normalized;
        // The cross product vanishes for parallel vectors, so an axis close to X is crossed with Y
        // instead.
        var u = Vector3.Cross(axis, MathF.Abs(axis.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY).Normalized * capsule.Radius;
        var v = Vector3.Cross(axis, u);
        var (end, cap) = (capsule.A, axis * capsule.Radius);
        // Rings run from pole to pole. At 0.707 both up and out, the middle ring of a cap lies on
        // the sphere, since 0.707² + 0.707² is about 1.
        ReadOnlySpan<(Vector3 Center, float Width)> rings =
            [(-end - cap, 0), (-end - cap * 0.707f, 0.707f), (-end, 1), (end, 1), (end + cap * 0.707f, 0.707f), (end + cap, 0)];

        for (var side = 0; side < Sides; side++)
        {
            var left = u * MathF.Cos(MathF.Tau * side / Sides) + v * MathF.Sin(MathF.Tau * side / Sides);
            var right = u * MathF.Cos(MathF.Tau * (side + 1) / Sides) + v * MathF.Sin(MathF.Tau * (side + 1) / Sides);
            for (var ring = 1; ring < rings.Length; ring++)
            {
                var (low, high) = (rings[ring - 1], rings[ring]);
                var (lowLeft, highRight) = (low.Center + left * low.Width, high.Center + right * high.Width);
                AppendOutwards(capsule.Center, lowLeft, low.Center + right * low.Width, highRight, corners);
                AppendOutwards(capsule.Center, lowLeft, highRight, high.Center + left * high.Width, corners);
            }
        }
    }

    /// <summary>
    /// Takes corners relative to the centre. In a convex solid around that centre, an outward
    /// normal points the same way as any corner of its face, so a negative dot product means the
    /// winding must be swapped.
    /// </summary>
    private static void AppendOutwards(Vector3 center, Vector3 a, Vector3 b, Vector3 c, List<Vector3> corners)
    {
        var normal = Vector3.Cross(b - a, c - a);
        // Triangles without area have no direction to test. They arise at the poles, and between
        // the two end rings of a sphere.
        if (normal.LengthSquared() < 1e-14f)
            return;

        if (Vector3.Dot(normal, a) < 0)
            (b, c) = (c, b);
        corners.AddRange([center + a, center + b, center + c]);
    }
}
