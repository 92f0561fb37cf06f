/*
 * Projects points onto lines, measures their distance from them, and averages vectors with zero
 * for an empty list.
 */
namespace Verdane.Game.Foundation;

/// <summary>The lines here run on without end in both directions.</summary>
public static class VectorFunctions
{
    public static Vector3 NearestPointOnLine(Vector3 directionOrigin, Vector3 direction, Vector3 point) =>
        directionOrigin + (point - directionOrigin).Along(direction.Normalized);

    public static Vector3 AverageOfVectors(IReadOnlyList<Vector3> vectors) =>
        vectors.Count == 0 ? Vector3.Zero : MathFunctions.GetAverageVector(vectors);

    /// <summary>
    /// With a unit direction, the cross product's length is the perpendicular distance: for the x
    /// axis and (3, 4, 0) it is 4.
    /// </summary>
    public static float DistanceFromPointToLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd) =>
        Vector3.Cross((lineEnd - lineStart).Normalized, point - lineStart).Length();
}
