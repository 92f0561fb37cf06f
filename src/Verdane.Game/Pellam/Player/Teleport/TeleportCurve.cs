namespace Verdane.Game.Pellam;

/// <summary>The shapes of the curve by which a teleport is aimed.</summary>
internal static class TeleportCurve
{
    public static void Throw(Span<Vector3> points, Vector3 origin, Vector3 velocity, float timeStep)
    {
        points[0] = origin;
        for (var i = 1; i < points.Length; i++)
        {
            velocity += PhysicsWorld.Gravity * timeStep;
            points[i] = points[i - 1] + velocity * timeStep;
        }
    }

    /// <summary>Begins one step along, so that the line does not start inside the hand.</summary>
    public static void Bend(Span<Vector3> points, Vector3 start, Vector3 control, Vector3 end)
    {
        for (var i = 0; i < points.Length; i++)
            points[i] = BezierCurve.CalculateQuadraticBezierPoint((i + 1f) / points.Length, start, control, end);
    }
}
