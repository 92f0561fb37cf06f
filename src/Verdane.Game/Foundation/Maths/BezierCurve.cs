namespace Verdane.Game.Foundation;

/// <summary>Points on a curve that is pulled towards a control point.</summary>
public static class BezierCurve
{
    public static Vector3 CalculateQuadraticBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2) =>
        (1 - t) * (1 - t) * p0 + 2 * (1 - t) * t * p1 + t * t * p2;
}
