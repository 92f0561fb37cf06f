namespace Verdane.Engine.Input;

/// <summary>Makes up for sticks that neither centre nor reach their rim exactly.</summary>
public static class Sticks
{
    public const float RestRadius = 0.125f;
    public const float FullRadius = 0.925f;

    /// <summary>Zero inside the rest radius, length one beyond the full radius, and an even ramp between.</summary>
    public static Vector2 WithDeadZone(Vector2 stick, float rest = RestRadius, float full = FullRadius)
    {
        var length = stick.Length();
        return length <= rest ? Vector2.Zero : stick / length * MathF.Min(1, (length - rest) / (full - rest));
    }
}
