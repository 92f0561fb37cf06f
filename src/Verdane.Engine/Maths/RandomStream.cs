namespace Verdane.Engine.Maths;

/// <summary>A generator of its own: the same seed gives the same numbers on every machine.</summary>
public sealed class RandomStream(int seed)
{
    private ulong state = (ulong)seed;

    /// <summary>In [0, 1], both included.</summary>
    public float Value() => (Next() >> 40) / 16777215f;

    /// <summary>The upper bound is excluded; equal bounds give that bound.</summary>
    public int Range(int min, int max) => (int)(min + (long)((Next() >> 33) / 2147483648.0 * ((long)max - min)));

    /// <summary>Both bounds are included.</summary>
    public float Range(float min, float max) => min + (max - min) * Value();

    /// <summary>Never for 0 and always for 1.</summary>
    public bool Chance(float probability) => (Next() >> 40) / 16777216f < probability;

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    public Vector2 InCircle()
    {
        while (true)
        {
            var point = new Vector2(Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }

    public Vector3 InSphere()
    {
        while (true)
        {
            var point = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (point.LengthSquared() is <= 1 and > 1e-6f)
                return point;
        }
    }

    public Vector3 Direction() => InSphere().Normalized;

    private ulong Next()
    {
        var bits = state += 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return bits ^ bits >> 31;
    }
}
