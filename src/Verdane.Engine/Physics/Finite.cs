namespace Verdane.Engine.Physics;

/// <summary>Keeps NaN and infinity out of the simulation, where they would spread to everything they touch.</summary>
internal static class Finite
{
    /// <summary>Tests the squared length, since the solver would overflow on that too.</summary>
    public static bool Accepts(Vector3 value, string what, Component? owner) => Accepts(value.LengthSquared(), what, owner);

    public static bool Accepts(float value, string what, Component? owner)
    {
        if (float.IsFinite(value))
            return true;
        Log.Error($"The {what} is not finite and was refused.", owner);
        return false;
    }
}
