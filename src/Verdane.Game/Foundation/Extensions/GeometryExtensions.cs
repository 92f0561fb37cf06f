/*
 * Compares points within a tolerance, and turns points and rotations by given amounts.
 */
namespace Verdane.Game.Foundation;

public static class GeometryExtensions
{
    /// <summary>
    /// The limit is a squared distance, so the default 0.001 accepts points up to about 0.032
    /// apart.
    /// </summary>
    public static bool ArePointsCloseEnough(this Vector2 point1, Vector2 point2, float minSquaredDistanceBetweenPoints = 0.001f) =>
        Vector2.DistanceSquared(point1, point2) <= minSquaredDistanceBetweenPoints;

    public static bool ArePointsCloseEnough(this Vector3 point1, Vector3 point2, float minSquaredDistanceBetweenPoints = 0.001f) =>
        Vector3.DistanceSquared(point1, point2) <= minSquaredDistanceBetweenPoints;

    /// <summary>Clockwise for positive degrees, with y up.</summary>
    public static Vector2 RotateAroundPoint(this Vector2 point, Vector2 origin, float theta) => origin + (point - origin).Rotated(-theta);

    /// <summary>
    /// Solves to = difference * from. Quaternion products depend on order, so Add must also put the
    /// difference on the left.
    /// </summary>
    public static Quaternion Difference(this Quaternion to, Quaternion from) => to * from.Inverted;

    /// <summary>Undoes <see cref="Difference"/>: <c>from.Add(to.Difference(from))</c> is <c>to</c>.</summary>
    public static Quaternion Add(this Quaternion start, Quaternion diff) => diff * start;
}
