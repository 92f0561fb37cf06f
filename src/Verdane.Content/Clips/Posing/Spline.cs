namespace Verdane.Content.Clips;

/// <summary>
/// Eases through keys without overshooting: motion slows into each extreme and flows through the keys between, and a value that two
/// neighbouring keys share stays perfectly still, as a planted foot must.
/// </summary>
internal static class Spline
{
    public static float Through(float time, params ReadOnlySpan<(float Time, float Value)> keys)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;

        var next = 1;
        while (keys[next].Time < time)
            next++;

        var (from, to) = (keys[next - 1], keys[next]);
        var span = to.Time - from.Time;
        return Hermite(from.Value, Slope(keys, next - 1) * span, to.Value, Slope(keys, next) * span, (time - from.Time) / span);
    }

    public static float Hermite(float from, float fromSlope, float to, float toSlope, float t) =>
        from + (to - from) * t * t * (3 - 2 * t) + t * (1 - t) * (fromSlope * (1 - t) - toSlope * t);

    /// <summary>One full swing from -1 to 1 for each whole number of <paramref name="phase"/>, starting at 0.</summary>
    public static float Wave(float phase) => float.SinPi(2 * phase);

    private static float Slope(ReadOnlySpan<(float Time, float Value)> keys, int index)
    {
        if (index == 0 || index == keys.Length - 1)
            return 0;

        var before = (keys[index].Value - keys[index - 1].Value) / (keys[index].Time - keys[index - 1].Time);
        var after = (keys[index + 1].Value - keys[index].Value) / (keys[index + 1].Time - keys[index].Time);
        return before * after > 0 ? 2 * before * after / (before + after) : 0;
    }
}
