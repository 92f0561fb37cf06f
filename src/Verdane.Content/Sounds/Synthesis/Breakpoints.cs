namespace Verdane.Content.Sounds;

/// <summary>Reads a row of numbers as a line through evenly spaced points, from progress 0 to 1.</summary>
internal static class Breakpoints
{
    public static float Level(ReadOnlySpan<float> points, float progress)
    {
        var (from, to, share) = Segment(points, progress);
        return from + (to - from) * share * share * (3 - 2 * share);
    }

    /// <summary>Glides by ratio and not by difference, as the ear hears pitch.</summary>
    public static float Pitch(ReadOnlySpan<float> points, float progress)
    {
        var (from, to, share) = Segment(points, progress);
        return from == to ? from : from * MathF.Pow(to / from, share);
    }

    private static (float From, float To, float Share) Segment(ReadOnlySpan<float> points, float progress)
    {
        var position = progress * (points.Length - 1);
        var index = Math.Min((int)position, points.Length - 1);
        return (points[index], points[Math.Min(index + 1, points.Length - 1)], position - index);
    }
}
