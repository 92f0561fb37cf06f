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
        if (AreParallelCapsules(a, b))
            return BetweenCores(a, b).LengthSquared() <= radii * radii;

        return !CoresApart(a, b, out var gap) || gap.Distance <= 0;
    }

    /// <summary>The gap between a solid and an obstacle, negative when they overlap. The normal leads the solid away.</summary>
    public static Impact Separation(in Convex solid, in Convex obstacle)
    {
        if (CoresApart(solid, obstacle, out var gap))
            return gap;
        if (AreParallelCapsules(solid, obstacle))
            return new Impact(-solid.Radius - obstacle.Radius, solid.Center, Across(solid.A + obstacle.A));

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
        if (AreParallelCapsules(solid, obstacle))
            return ParallelCoresApart(solid, obstacle, out gap);

        var apart = NarrowPhase.Distance(solid.Core.At(default), obstacle.Core.At(default), JQuaternion.Identity,
            obstacle.Center - solid.Center, out var ownPoint, out var point, out var towards, out var distance);

        // When the centres themselves are the nearest points, the search ends before it has filled any in.
        if (point == ownPoint)
            point = obstacle.Center - solid.Center;
        var normal = -(Vector3)towards;
        gap = new Impact(distance - solid.Radius - obstacle.Radius, solid.Center + (Vector3)point + normal * obstacle.Radius, normal);
        return apart && normal.LengthSquared() > 0.5f;
    }

    /// <summary>Characters are upright capsules, and many can stand in one another. What lies between two is known at once.</summary>
    private static bool AreParallelCapsules(in Convex a, in Convex b) =>
        a.Kind == ConvexKind.Capsule && b.Kind == ConvexKind.Capsule && Vector3.Cross(a.A, b.A).LengthSquared() < 1e-10f;

    private static bool ParallelCoresApart(in Convex solid, in Convex obstacle, out Impact gap)
    {
        var between = BetweenCores(solid, obstacle);
        var distance = between.Length();
        var normal = between / MathF.Max(distance, 1e-20f);
        var nearest = obstacle.Center + Along(solid.Center - obstacle.Center, obstacle.A);
        gap = new Impact(distance - solid.Radius - obstacle.Radius, nearest + normal * obstacle.Radius, normal);
        return distance > 1e-5f;
    }

    /// <summary>The shortest way from the second of two parallel cores to the first.</summary>
    private static Vector3 BetweenCores(in Convex a, in Convex b)
    {
        var offset = a.Center - b.Center;
        return offset - Along(offset, Vector3.Dot(a.A, b.A) < 0 ? a.A - b.A : a.A + b.A);
    }

    private static Vector3 Across(Vector3 line)
    {
        var across = Vector3.Cross(line, MathF.Abs(line.X) < MathF.Abs(line.Y) ? Vector3.UnitX : Vector3.UnitY).Normalized;
        return across == Vector3.Zero ? Vector3.UnitY : across;
    }

    /// <summary>The point of a line through the origin that is nearest to another point.</summary>
    private static Vector3 Along(Vector3 point, Vector3 halfLine) =>
        halfLine * Scalar.Clamp(Vector3.Dot(point, halfLine) / MathF.Max(halfLine.LengthSquared(), 1e-12f), -1, 1);
}
