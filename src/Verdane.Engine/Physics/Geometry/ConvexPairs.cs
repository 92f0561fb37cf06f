using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Verdane.Engine.Physics;

/// <summary>Tests between two convex solids. Each is made relative to the first, which keeps its precision far from the origin.</summary>
internal static class ConvexPairs
{
    private const float Touching = 2e-4f;
    private const int MostAdvances = 24;

    public static bool Overlap(in Convex a, in Convex b)
    {
        var radii = a.Radius + b.Radius;
        if (a.Kind == ConvexKind.Capsule && b.Kind == ConvexKind.Capsule && (a.A == Vector3.Zero || b.A == Vector3.Zero))
            return SquaredDistanceToSegment(a.Center - b.Center, a.A + b.A) <= radii * radii;

        return !CoresApart(a, b, out var gap) || gap.Distance <= 0;
    }

    /// <summary>The gap between a solid and an obstacle, negative when they overlap. The normal leads the solid away.</summary>
    public static Impact Separation(in Convex solid, in Convex obstacle)
    {
        if (CoresApart(solid, obstacle, out var gap))
            return gap;

        var overlapping = NarrowPhase.MprEpa(obstacle.At(default), solid.At(default), JQuaternion.Identity, solid.Center - obstacle.Center,
            out var point, out _, out var normal, out var depth, epaThreshold: 0);
        return overlapping && ((Vector3)normal).LengthSquared() > 0.5f
            ? new Impact(-depth, obstacle.Center + (Vector3)point, normal)
            : new Impact(0, solid.Center, Vector3.UnitY);
    }

    /// <summary>
    /// How far a solid can move along a unit direction before it meets an obstacle. One that already overlaps is stopped at once
    /// if it is heading further in, and is free to leave.
    /// </summary>
    public static bool Sweep(in Convex solid, Vector3 direction, float length, in Convex obstacle, out Impact impact)
    {
        impact = Separation(solid, obstacle);
        var travelled = 0f;
        for (var advance = 0; advance < MostAdvances; advance++)
        {
            // The gap is a convex function of the distance moved, so following its slope can never overshoot.
            var closing = -Vector3.Dot(direction, impact.Normal);
            if (closing < 1e-3f && impact.Distance - closing * (length - travelled) > -0.01f * solid.Radius || closing <= 0)
                return false;
            if (impact.Distance <= Touching)
                break;

            travelled += (impact.Distance - Touching / 2) / closing;
            if (travelled > length)
                return false;
            if (!CoresApart(solid.At(solid.Center + direction * travelled), obstacle, out var nearer))
                break;
            impact = nearer;
        }

        impact = impact with { Distance = travelled };
        return true;
    }

    private static bool CoresApart(in Convex solid, in Convex obstacle, out Impact gap)
    {
        var apart = NarrowPhase.Distance(solid.Core.At(default), obstacle.Core.At(default), JQuaternion.Identity,
            obstacle.Center - solid.Center, out var ownPoint, out var point, out var towards, out var distance);

        // When the centres themselves are the nearest points, the search ends before it has filled any in.
        if (point == ownPoint)
            point = obstacle.Center - solid.Center;
        var normal = -(Vector3)towards;
        gap = new Impact(distance - solid.Radius - obstacle.Radius, solid.Center + (Vector3)point + normal * obstacle.Radius, normal);
        return apart && normal.LengthSquared() > 0.5f;
    }

    private static float SquaredDistanceToSegment(Vector3 point, Vector3 halfAxis)
    {
        var along = Scalar.Clamp(Vector3.Dot(point, halfAxis) / MathF.Max(halfAxis.LengthSquared(), 1e-12f), -1, 1);
        return Vector3.DistanceSquared(point, halfAxis * along);
    }
}
