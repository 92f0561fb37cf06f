/*
 * Fills an array in order, then overwrites the oldest sample; ToArray joins the two parts back in
 * order of age.
 */
namespace Verdane.Engine.Timing;

/// <summary>The latest so many samples of something.</summary>
public sealed class SampleRing(int capacity)
{
    private readonly float[] samples = new float[capacity];
    private int next;
    private bool hasWrapped;

    public bool IsFull => hasWrapped || next == samples.Length;

    public void Add(float sample)
    {
        // With a capacity of 3, the fourth sample lands in slot 0 and the oldest is then in slot
        // 1.
        if (next == samples.Length)
            (next, hasWrapped) = (0, true);
        samples[next++] = sample;
    }

    public void Clear() => (next, hasWrapped) = (0, false);

    /// <summary>The oldest first.</summary>
    public float[] ToArray() => hasWrapped ? [.. samples[next..], .. samples[..next]] : samples[..next];
}
