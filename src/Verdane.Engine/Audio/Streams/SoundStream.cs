namespace Verdane.Engine.Audio;

/// <summary>Mono samples at <see cref="Speakers.SampleRate"/> that are played as they arrive, such as another player's voice.</summary>
public sealed class SoundStream
{
    // Gathered before playing starts, to ride out uneven arrival. It grows whenever it was too little.
    private const int ShortestLead = Speakers.SampleRate * 80 / 1000;
    private const int LongestLead = Speakers.SampleRate * 120 / 1000;
    private const int LeadStep = Speakers.SampleRate * 20 / 1000;

    // What comes after a longer silence is taken for new, and not for late.
    private const int LongestGap = Speakers.SampleRate / 10;

    // Beyond this the oldest samples are dropped, so that delay cannot pile up.
    private const int Capacity = Speakers.SampleRate / 2;

    private readonly Lock gate = new();
    private readonly Queue<float> samples = new();
    private bool isFlowing;
    private int leadFrames = ShortestLead;
    private int waitedFrames;
    private int missedFrames;

    /// <summary>Samples written and not yet played.</summary>
    public int Buffered
    {
        get
        {
            lock (gate)
            {
                return samples.Count;
            }
        }
    }

    public void Write(ReadOnlySpan<float> mono)
    {
        lock (gate)
        {
            if (missedFrames is > 0 and < LongestGap)
                leadFrames = Math.Min(leadFrames + LeadStep, LongestLead);

            missedFrames = 0;
            foreach (var sample in mono)
            {
                if (samples.Count == Capacity)
                    samples.Dequeue();

                samples.Enqueue(float.IsFinite(sample) ? sample : 0);
            }
        }
    }

    public void Discard()
    {
        lock (gate)
        {
            samples.Clear();
        }
    }

    /// <summary>Has it gather samples again if few are left. What is written next then comes a little later, but without a gap.</summary>
    internal void Gather()
    {
        lock (gate)
        {
            // Until now there was nothing to play, and so nothing late.
            missedFrames = 0;
            isFlowing &= samples.Count >= leadFrames / 2;
        }
    }

    internal void MixInto(Span<Vector2> block, Vector2 gain, Vector2 step)
    {
        lock (gate)
        {
            waitedFrames = isFlowing || samples.Count == 0 ? 0 : waitedFrames + block.Length;
            isFlowing |= samples.Count >= leadFrames || waitedFrames >= leadFrames;
            for (var index = 0; index < block.Length && isFlowing; index++)
            {
                isFlowing = samples.TryDequeue(out var sample);
                block[index] += sample * (gain + step * index);
            }

            missedFrames = isFlowing || samples.Count > 0 ? 0 : missedFrames + block.Length;
        }
    }
}
