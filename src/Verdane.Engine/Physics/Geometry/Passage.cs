namespace Verdane.Engine.Physics;

/// <summary>The straight path of a point or a box, prepared for testing against many boxes.</summary>
internal readonly struct Passage(Vector3 origin, Vector3 direction, Vector3 halfSize = default)
{
    private readonly Vector3 reciprocal = new(Reciprocal(direction.X), Reciprocal(direction.Y), Reciprocal(direction.Z));

    /// <summary>The stretch of the first <paramref name="length"/> of the path that lies in the bounds.</summary>
    public bool Crosses(in Bounds bounds, float length, out float enter, out float leave)
    {
        var toMin = (bounds.Min - halfSize - origin) * reciprocal;
        var toMax = (bounds.Max + halfSize - origin) * reciprocal;
        var near = Vector3.MinNative(toMin, toMax);
        var far = Vector3.MaxNative(toMin, toMax);
        enter = float.MaxNative(float.MaxNative(near.X, near.Y), float.MaxNative(near.Z, 0));
        leave = float.MinNative(float.MinNative(far.X, far.Y), float.MinNative(far.Z, length));
        return enter <= leave;
    }

    // Large rather than infinite, since zero times infinity is NaN.
    private static float Reciprocal(float value) => MathF.Abs(value) < 1e-20f ? 1e20f : 1 / value;
}
