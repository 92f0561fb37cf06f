namespace Verdane.Content.Sounds;

/// <summary>The desk that one clip is layered on. In a loop, whatever runs past the end comes back at the start.</summary>
internal sealed class Synth
{
    private const float SeamSeconds = 0.4f;

    private readonly RandomStream random;
    private readonly float[][] channels;
    private readonly bool loops;

    public Synth(SoundClip clip, bool loops)
    {
        this.loops = loops;
        Seconds = clip.Length;
        random = new RandomStream(SeedOf(clip.Name));
        channels = [.. Enumerable.Range(0, clip.Channels).Select(_ => new float[clip.Frames])];
    }

    public float Seconds { get; }

    /// <summary>Multiplies the pitch of every oscillator; it is what tells the takes of one sound apart.</summary>
    public float Tuning { get; set; } = 1;

    /// <summary>Unlike a string's hash code, this is the same in every run.</summary>
    public static int SeedOf(string text) => text.Aggregate(17, (hash, letter) => unchecked(hash * 31 + letter));

    public float Between(float low, float high) => random.Range(low, high);

    public T OneOf<T>(params ReadOnlySpan<T> choices) => choices[random.Range(0, choices.Length)];

    /// <summary>Random points for a sweep to pass through.</summary>
    public float[] Wander(int points, float low, float high) => [.. Enumerable.Range(0, points).Select(_ => Between(low, high))];

    /// <summary>Random moments, one in each equal share of the span, so that they neither bunch nor tick.</summary>
    public IEnumerable<float> Moments(int count, float from, float to) =>
        Enumerable.Range(0, count).Select(index => from + (to - from) * (index + Between(0, 0.85f)) / count);

    public IEnumerable<float> Moments(int count) => Moments(count, 0, Seconds);

    /// <summary>Lays a wave down with its peak at the given level; the pan runs from -1 (left) to 1.</summary>
    public void Add(Wave wave, float level = 1, float at = 0, float pan = 0)
    {
        var (right, left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
        var gain = level / wave.Peak;
        for (var channel = 0; channel < channels.Length; channel++)
            Add(channels[channel], wave, gain * (channels.Length == 1 ? 1 : channel == 0 ? left : right), (int)(at * Wave.Rate));
    }

    /// <summary>Lays an unbroken layer under a whole loop. The maker is given its length, and is asked once for each ear.</summary>
    public void AddBed(float level, Func<float, Wave> make)
    {
        foreach (var channel in channels)
        {
            var wave = make(Seconds + SeamSeconds);
            var overlap = wave.Samples.Length - channel.Length;
            for (var index = 0; index < overlap; index++)
            {
                var (rising, falling) = MathF.SinCos(MathF.PI / 2 * index / overlap);
                wave.Samples[index] *= rising;
                wave.Samples[channel.Length + index] *= falling;
            }

            Add(channel, wave, level / wave.Peak, 0);
        }
    }

    /// <summary>Puts what has been laid down so far into a space.</summary>
    public void Reverberate(float amount, float seconds)
    {
        for (var channel = 0; channel < channels.Length; channel++)
        {
            var reverb = new Reverb(seconds, stretch: channel * 46);
            Process(channels[channel], seconds, sample => sample + reverb.Next(sample) * amount);
        }
    }

    /// <summary>Interleaves the result, with its loudest tenth of a second at the given decibels if its peaks allow.</summary>
    public float[] Finish(float decibels)
    {
        foreach (var channel in channels)
        {
            var rumbleCut = Biquad.HighPass(28);
            Process(channel, 0.3f, sample => rumbleCut.Next(sample));
        }

        var gain = channels.Min(channel => Mastering.GainFor(channel, decibels));
        var frames = channels[0].Length;
        var fadeFrames = MathF.Min(frames * 0.1f, Wave.Rate / 2f);
        var result = new float[frames * channels.Length];
        for (var index = 0; index < result.Length; index++)
        {
            var frame = index / channels.Length;
            var edge = loops ? 1 : MathF.Min(1, MathF.Min(frame / 8f, (frames - 1 - frame) / fadeFrames));
            result[index] = channels[index % channels.Length][frame] * gain * edge;
        }

        return result;
    }

    private void Add(float[] channel, Wave wave, float gain, int start)
    {
        var count = loops ? wave.Samples.Length : Math.Min(wave.Samples.Length, channel.Length - start);
        for (var index = 0; index < count; index++)
            channel[(start + index) % channel.Length] += wave.Samples[index] * gain;
    }

    /// <summary>Runs an effect over a channel. In a loop it hears the end first, so that the start follows on from it.</summary>
    private void Process(float[] channel, float memorySeconds, Func<float, float> effect)
    {
        var leadIn = loops ? Math.Min(channel.Length, (int)(memorySeconds * Wave.Rate)) : 0;
        foreach (var sample in channel.AsSpan(^leadIn))
            effect(sample);

        foreach (ref var sample in channel.AsSpan())
            sample = effect(sample);
    }
}
