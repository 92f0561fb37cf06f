/*
 * Prepares outlines for BoxShapes.Extrude. Clockwise must run first, since Inset and Triangulate
 * both take the inside to be on the right of each edge.
 */
namespace Verdane.Content.Models;

/// <summary>Plane geometry on closed outlines that do not cross themselves.</summary>
internal static class Contour
{
    public static Vector2[] Clockwise(ReadOnlySpan<(float X, float Y)> outline)
    {
        Vector2[] points = [.. outline.ToArray().Select(point => new Vector2(point.X, point.Y))];
        // The sum is twice the signed area, positive when the points run counterclockwise.
        if (points.Select((point, i) => Turning(Vector2.Zero, point, points[(i + 1) % points.Length])).Sum() > 0)
            Array.Reverse(points);
        return points;
    }

    public static Vector2[] Inset(Vector2[] points, float distance) => [.. points.Select((point, i) =>
    {
        var before = Inward(point - points[(i + points.Length - 1) % points.Length]);
        var after = Inward(points[(i + 1) % points.Length] - point);
        // At a square corner the divisor is 1, so the point moves by the full distance from both
        // edges. The floor of 0.4 limits the spike at sharp corners.
        return point + (before + after) * distance / MathF.Max(1 + Vector2.Dot(before, after), 0.4f);
    })];

    /// <summary>Cuts off one corner after another, each time one that holds no other point.</summary>
    public static IEnumerable<(int, int, int)> Triangulate(Vector2[] points)
    {
        // Holds indices, not points, so Extrude can apply the triangles to the inset face too.
        var left = Enumerable.Range(0, points.Length).ToList();
        (int, int, int) Around(int i) => (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

        bool IsEar(int i)
        {
            var (a, b, c) = Around(i);
            return Turning(points[a], points[b], points[c]) < 0
                && !left.Any(other => other != a && other != b && other != c && Holds(points[a], points[b], points[c], points[other]));
        }

        while (left.Count >= 3)
        {
            // If no ear is found this yields 0, so a corner still goes each time and n points give
            // n - 2 triangles.
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(IsEar);
            yield return Around(ear);
            left.RemoveAt(ear);
        }
    }

    /// <summary>
    /// Points on the border count as held.
    /// </summary>
    private static bool Holds(Vector2 a, Vector2 b, Vector2 c, Vector2 point) =>
        Turning(a, b, point) <= 0 && Turning(b, c, point) <= 0 && Turning(c, a, point) <= 0;

    private static Vector2 Inward(Vector2 edge) => new Vector2(edge.Y, -edge.X).Normalized;

    private static float Turning(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
