namespace Verdane.Engine.Logging;

/// <summary>Keeps out NaN and infinity, which would spread to everything they touch.</summary>
internal static class Finite
{
    /// <summary>Tests the squared length, since that would overflow too.</summary>
    public static bool Accepts(Vector3 value, string what, object? owner) => Accepts(value.LengthSquared(), what, owner);

    public static bool Accepts(float value, string what, object? owner)
    {
        if (float.IsFinite(value))
            return true;
        Log.Error($"The {what} is not finite and was refused.", owner);
        return false;
    }
}
