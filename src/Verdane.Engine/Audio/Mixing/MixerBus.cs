namespace Verdane.Engine.Audio;

/// <summary>A branch of a mixer: what plays on it passes its filters and its volume, and then goes to its parent.</summary>
public sealed class MixerBus
{
    /// <summary>At this many decibels and below, a bus is silent.</summary>
    public const float Silence = -80;

    private const float Loudest = 20;

    /// <summary>Seconds from silence to full volume, so that muting neither crackles nor chops the music off.</summary>
    private const float Glide = 0.2f;

    private BusFilter[] filters = [];
    private float gain;

    internal MixerBus(Mixer mixer, MixerBus? parent, string name, float decibels)
    {
        Mixer = mixer;
        Parent = parent;
        Name = name;
        Volume = mixer.AddParameter(decibels);
    }

    public Mixer Mixer { get; }

    public MixerBus? Parent { get; }

    public string Name { get; }

    /// <summary>In decibels.</summary>
    public MixerParameter Volume { get; }

    internal Vector2[] Buffer { get; } = new Vector2[VoiceMix.BlockFrames];

    private float TargetGain => Volume.Value > Silence ? MathF.Pow(10, MathF.Min(Volume.Value, Loudest) / 20) : 0;

    public MixerBus AddBus(string name, float decibels = 0) => new(Mixer, this, name, decibels);

    /// <summary>Cuts what lies below a frequency. Returns that frequency, in hertz.</summary>
    public MixerParameter AddHighPass(float hertz) => AddFilter(hertz, cutoff => Biquad.HighPass(cutoff));

    /// <summary>Raises or lowers a band. Returns its gain, a factor that starts at 1.</summary>
    public MixerParameter AddBand(float hertz, float octaves) => AddFilter(1, factor => Biquad.Peak(hertz, octaves, factor));

    internal void BeginBlock(bool wasIdle)
    {
        Array.Clear(Buffer);
        if (!wasIdle)
            return;

        gain = TargetGain;
        foreach (var filter in filters)
            filter.Forget();
    }

    internal void MixInto(Span<Vector2> output)
    {
        var input = Buffer.AsSpan(0, output.Length);
        foreach (var filter in filters)
            filter.Apply(input);

        var reach = output.Length / (Speakers.SampleRate * Glide);
        var target = Scalar.Clamp(TargetGain, gain - reach, gain + reach);
        var step = (target - gain) / output.Length;
        for (var index = 0; index < output.Length; index++)
            output[index] += input[index] * (gain + step * index);

        gain = target;
    }

    private MixerParameter AddFilter(float standard, Func<float, Biquad> design)
    {
        var parameter = Mixer.AddParameter(standard);
        filters = [.. filters, new BusFilter(parameter, design)];
        return parameter;
    }
}
