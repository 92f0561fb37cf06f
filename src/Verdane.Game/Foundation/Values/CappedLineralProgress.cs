namespace Verdane.Game.Foundation;

/// <summary>Maps a range of times onto a range of values, and holds the ends beyond it.</summary>
public sealed class CappedLineralProgress(MinMax<float> values, MinMax<float> times)
{
    public float Evaluate(float value) => Scalar.Mix(values.Min, values.Max, Scalar.Share(times.Min, times.Max, value));
}
