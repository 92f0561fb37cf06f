/*
 * Finds where a ray first meets a convex solid. Cast makes the ray's start relative to the solid's
 * centre and picks a routine by kind, which returns a multiple of the direction, negative for a
 * miss, along with a surface normal. The routines know nothing of the ray's length, so Cast checks
 * that last. ToTriangle is shared with the mesh and the terrain, which pass their own corners and
 * judge the result themselves.
 */
using Jitter2.Collision;

namespace Verdane.Engine.Physics;

/// <summary>Rays against convex solids. A ray that starts inside a solid does not hit it; a triangle is hit from either side.</summary>
internal static class ConvexRays
{
    /// <summary>
    /// The distance counts multiples of the direction, so it is a length only when the direction is
    /// a unit vector. The impact is filled in on a miss too, and means something only when the
    /// result is true.
    /// </summary>
    public static bool Cast(in Convex solid, Vector3 origin, Vector3 direction, float length, out Impact impact)
    {
        var start = origin - solid.Center;
        Vector3 normal;
        var distance = solid.Kind switch
        {
            ConvexKind.Capsule => ToCapsule(solid.A, solid.Radius, start, direction, out normal),
            ConvexKind.Box => ToBox(solid, start, direction, out normal),
            ConvexKind.Triangle => ToFace(solid, start, direction, out normal),
            _ => ToHull(solid, start, direction, out normal),
        };
        impact = new Impact(distance, origin + direction * distance, normal);
        return distance >= 0 && distance <= length;
    }

    /// <summary>The multiple of the direction that reaches the triangle, or a negative number.</summary>
    public static float ToTriangle(Vector3 a, Vector3 b, Vector3 c, Vector3 origin, Vector3 direction)
    {
        // Triangles overlap by this share of their size, so that no ray slips between two neighbours.
        const float seam = 1e-4f;

        var (toB, toC, fromA) = (b - a, c - a, origin - a);
        var across = Vector3.Cross(direction, toC);
        var determinant = Vector3.Dot(toB, across);
        // Near zero, the ray runs along the triangle's plane or the triangle has no area, and the
        // divisions below would blow up.
        if (MathF.Abs(determinant) < 1e-12f)
            return -1;

        var upright = Vector3.Cross(fromA, toB);
        var u = Vector3.Dot(fromA, across) / determinant;
        var v = Vector3.Dot(direction, upright) / determinant;
        // Dividing by the signed determinant lets either side count. The result can still be
        // negative, for a triangle behind the origin, so callers must test the sign.
        return u >= -seam && v >= -seam && u + v <= 1 + seam ? Vector3.Dot(toC, upright) / determinant : -1;
    }

    private static float ToFace(in Convex triangle, Vector3 start, Vector3 direction, out Vector3 normal)
    {
        normal = triangle.FaceNormal;
        if (Vector3.Dot(normal, direction) > 0)
            normal = -normal;
        return ToTriangle(triangle.A, triangle.B, triangle.C, start, direction);
    }

    private static float ToCapsule(Vector3 halfAxis, float radius, Vector3 start, Vector3 direction, out Vector3 normal)
    {
        var halfLength = halfAxis.Length();
        // Without length the axis is zero, and so are height and climb, which turns the tube test
        // below into a plain sphere test.
        var axis = halfLength > 0 ? halfAxis / halfLength : Vector3.Zero;
        var (height, climb) = (Vector3.Dot(start, axis), Vector3.Dot(direction, axis));

        // The ray meets the endless tube first; beyond the tube's ends only the nearer cap can be hit.
        var sideways = start - axis * height;
        // A start within the endless tube gives zero, which leaves only a cap to hit. With radius
        // 1, a half axis of (0, 2, 0) and a ray straight down from (0, 5, 0), height 5 lies beyond
        // 2, so the cap around (0, 2, 0) is tried and gives 3 - 1 = 2.
        var toTube = sideways.LengthSquared() <= radius * radius ? 0 : ToSphere(radius, sideways, direction - axis * climb);
        var heightThere = height + climb * toTube;
        var nearest = axis * Scalar.Clamp(heightThere, -halfLength, halfLength);
        var distance = toTube < 0 ? -1
            : MathF.Abs(heightThere) > halfLength ? ToSphere(radius, start - nearest, direction)
            : toTube > 0 ? toTube : -1;
        normal = (start + direction * distance - nearest).Normalized;
        return distance;
    }

    /// <summary>
    /// Gives the entry, not the exit, so a start inside yields a negative number just as a miss
    /// does.
    /// </summary>
    private static float ToSphere(float radius, Vector3 start, Vector3 direction)
    {
        var speedSquared = direction.LengthSquared();
        if (speedSquared < 1e-12f)
            return -1;

        var toClosest = -Vector3.Dot(start, direction) / speedSquared;
        var inside = radius * radius - (start + direction * toClosest).LengthSquared();
        return inside < 0 ? -1 : toClosest - MathF.Sqrt(inside / speedSquared);
    }

    private static float ToBox(in Convex box, Vector3 start, Vector3 direction, out Vector3 normal)
    {
        // The ray is in the box while it is between all three pairs of faces, so the latest entry
        // and the earliest exit decide. Beginning at -1 keeps the result negative for a box behind
        // the start or around it.
        var (enter, leave) = (-1f, float.MaxValue);
        normal = default;
        foreach (var toFace in (ReadOnlySpan<Vector3>)[box.A, box.B, box.C])
        {
            var half = toFace.Length();
            var axis = toFace / half;
            var (offset, speed) = (Vector3.Dot(start, axis), Vector3.Dot(direction, axis));
            if (MathF.Abs(speed) < 1e-9f)
            {
                if (MathF.Abs(offset) > half)
                    return -1;
                continue;
            }

            // With half 1, offset -5 and speed 1 the middle is 5 and the spread 1, so the ray
            // enters at 4 and leaves at 6.
            var (middle, spread) = (-offset / speed, half / MathF.Abs(speed));
            if (middle - spread > enter)
                (enter, normal) = (middle - spread, speed > 0 ? -axis : axis);
            leave = MathF.Min(leave, middle + spread);
        }

        return enter <= leave ? enter : -1;
    }

    private static float ToHull(in Convex hull, Vector3 start, Vector3 direction, out Vector3 normal)
    {
        var hit = NarrowPhase.RayCast(hull.At(default), start, direction, out var distance, out var found);
        normal = found;
        // A hit at zero is reported as a miss, in line with the other kinds for a start inside.
        return hit && distance > 0 ? distance : -1;
    }
}
