namespace Verdane.Engine.Physics;

/// <summary>
/// Puts a fast body back before what it went through. The solver looks along its path too, but not round the turn that a knife takes when
/// its point is stopped, nor for what came to meet it between two steps.
/// </summary>
internal static class PassGuard
{
    public static void Check(BodyMotion motion)
    {
        var (pose, nearest, wayBack) = (motion.Pose, 1f, Vector3.Zero);
        foreach (var (entry, solid) in motion.Parts.Solids)
        {
            // The collider is still where the step began.
            var (start, end) = (((PlacedConvex)entry.Shape!).Solid.Center, pose * solid.Center);
            foreach (var standIn in entry.StandIns.Held)
            {
                if (standIn.Rigid is null || !PhysicsSystem.Current.Solver.StopEachOther(entry, standIn.Entry))
                    continue;

                // As seen from the obstacle.
                var from = start + standIn.Shift;
                var way = end - from;
                var obstacle = standIn.Entry.Shape!.Piece(standIn.Piece);
                if (!ConvexRays.Cast(obstacle, from, way, nearest, out var impact) || IsFromBelow(standIn.Entry, obstacle, way))
                    continue;

                nearest = impact.Distance;
                wayBack = impact.Point - way.Normalized * motion.Parts.LeastHalfSize - end;
            }
        }

        if (nearest < 1)
            motion.Rigid!.Position += wayBack;
    }

    /// <summary>Whether terrain would be met from below, where it lets things through: it only pushes up.</summary>
    private static bool IsFromBelow(ColliderEntry entry, in Convex triangle, Vector3 way) =>
        entry.Shape is PlacedTerrain && Vector3.Dot(triangle.FaceNormal, way) > 0;
}
