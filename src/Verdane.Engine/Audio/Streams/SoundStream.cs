namespace Verdane.Engine.Audio;

/// <summary>Mono samples at <see cref="Speakers.SampleRate"/> that are played as they arrive, such as another player's voice.</summary>
public sealed class SoundStream
{
    // Gathered before playing starts, to ride out uneven arrival.
    private const int LeadFrames = Speakers.SampleRate * 60 / 1000;

    // Beyond this the oldest samples are dropped, so that delay cannot pile up.
    private const int Capacity = Speakers.SampleRate / 2;

    private readonly Lock gate = new();
    private readonly Queue<float> samples = new();
    private bool isFlowing;
    private int waitedFrames;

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
            isFlowing &= samples.Count >= LeadFrames / 2;
        }
    }

    internal void MixInto(Span<Vector2> block, Vector2 gain, Vector2 step)
    {
        lock (gate)
        {
            waitedFrames = isFlowing || samples.Count == 0 ? 0 : waitedFrames + block.Length;
            isFlowing |= samples.Count >= LeadFrames || waitedFrames >= LeadFrames;
            for (var index = 0; index < block.Length && isFlowing; index++)
            {
                isFlowing = samples.TryDequeue(out var sample);
                block[index] += sample * (gain + step * index);
            }
        }
    }
}
