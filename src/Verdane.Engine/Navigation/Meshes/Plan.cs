namespace Verdane.Engine.Navigation;

/// <summary>Geometry seen from above: a plan vector's X is world X and its Y is world Z.</summary>
internal static class Plan
{
    /// <summary>Positive when <paramref name="b"/> points to the left of <paramref name="a"/>.</summary>
    public static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    public static Vector2 RightOf(Vector2 direction) => new(direction.Y, -direction.X);

    public static Vector2 NearestOnSegment(Vector2 point, Vector2 a, Vector2 b)
    {
        var along = b - a;
        var lengthSquared = along.LengthSquared();
        return lengthSquared > 0 ? a + along * Scalar.Clamp(Vector2.Dot(point - a, along) / lengthSquared, 0, 1) : a;
    }
}
