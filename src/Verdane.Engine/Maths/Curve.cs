/*
 * Evaluates a smooth curve through keys that are sorted once, at construction. Evaluate deals with
 * the ends first, then finds the two keys around the time by bisection and blends their values and
 * slopes. Linear and Eased differ only in the slopes they give the keys.
 */
namespace Verdane.Engine.Maths;

/// <summary>Hermite keys, held flat beyond the first and the last. Without keys it is 0.</summary>
public sealed class Curve(params IEnumerable<CurveKey> keys)
{
    private readonly CurveKey[] keys = [.. keys.OrderBy(static key => key.Time)];

    public ReadOnlySpan<CurveKey> Keys => keys;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>Straight lines through the points.</summary>
    public static Curve Linear(params (float Time, float Value)[] points) =>
        new(points.Select((point, index) => new CurveKey(point.Time, point.Value, Slope(points, index - 1), Slope(points, index))));

    /// <summary>Through the points, and flat at each.</summary>
    public static Curve Eased(params (float Time, float Value)[] points) =>
        new(points.Select(static point => new CurveKey(point.Time, point.Value)));

    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0;
        // Written as a negation so that NaN also ends here.
        if (!(time > keys[0].Time))
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;

        // Throughout, the low key's time is at or before the time and the high key's after it, so
        // span is above zero even where keys share a time.
        var (low, high) = (0, keys.Length - 1);
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            (low, high) = keys[middle].Time <= time ? (middle, high) : (low, middle);
        }

        var (from, to) = (keys[low], keys[high]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        return from.Value + (to.Value - from.Value) * t * t * (3 - 2 * t) + span * t * (1 - t) * (from.SlopeOut * (1 - t) - to.SlopeIn * t);
    }

    /// <summary>
    /// Zero past either end and between points of equal time, which would divide by zero.
    /// Neighbours are taken as given, so Linear needs its points in order of time.
    /// </summary>
    private static float Slope((float Time, float Value)[] points, int from) =>
        from < 0 || from + 1 >= points.Length || points[from + 1].Time == points[from].Time
            ? 0
            : (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
}
