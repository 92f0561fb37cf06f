namespace Verdane.Engine.Animation;

/// <summary>Blends the two motions nearest to a parameter: <c>new LineBlend(speed, (0, idle), (0.3f, walk), (0.6f, run))</c>.</summary>
public sealed class LineBlend(FloatParameter parameter, params (float At, Motion Motion)[] points) : Motion
{
    /// <summary>Keeps rounding in a parameter that picks one variant from waking the next.</summary>
    private const float Negligible = 1e-3f;

    private readonly (float At, Motion Motion)[] points = [.. points.OrderBy(point => point.At)];

    internal override IEnumerable<MotionClip> Clips => points.SelectMany(point => point.Motion.Clips);

    internal override IEnumerable<MotionParameter> Parameters => points.SelectMany(point => point.Motion.Parameters).Append(parameter);

    internal override void Mix(ParameterValues values, float weight, List<WeightedClip> mix)
    {
        var value = (float)values[parameter];
        var next = 0;
        while (next < points.Length - 1 && points[next].At < value)
            next++;

        var lower = points[Math.Max(0, next - 1)];
        var upper = points[next];
        var share = upper.At > lower.At ? (value - lower.At) / (upper.At - lower.At) : 1;
        if (share is < Negligible or > 1 - Negligible)
        {
            (share < Negligible ? lower : upper).Motion.Mix(values, weight, mix);
            return;
        }

        lower.Motion.Mix(values, weight * (1 - share), mix);
        upper.Motion.Mix(values, weight * share, mix);
    }
}
