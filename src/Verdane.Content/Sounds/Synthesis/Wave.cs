namespace Verdane.Content.Sounds;

/// <summary>One mono layer of a sound. Each step changes it in place; where one takes several numbers, it sweeps through them.</summary>
internal sealed class Wave(float seconds)
{
    public const int Rate = Speakers.SampleRate;

    /// <summary>Sweeps are followed once in this many samples.</summary>
    public const int SweepStep = 32;

    public float[] Samples { get; } = new float[Math.Max(1, (int)MathF.Round(seconds * Rate))];

    public float Peak
    {
        get
        {
            var peak = 1e-9f;
            foreach (var sample in Samples)
                peak = MathF.Max(peak, MathF.Abs(sample));

            return peak;
        }
    }

    /// <summary>The factor per sample that brings a sound down by 60 dB in the given time.</summary>
    public static float Damping(float seconds) => MathF.Exp(-6.9f / (seconds * Rate));

    public Wave LowPass(params ReadOnlySpan<float> hertz) => Filter(Biquad.LowPass, Biquad.Flat, hertz);

    public Wave HighPass(params ReadOnlySpan<float> hertz) => Filter(Biquad.HighPass, Biquad.Flat, hertz);

    public Wave Band(float resonance, params ReadOnlySpan<float> hertz) => Filter(Biquad.BandPass, resonance, hertz);

    /// <summary>Rises over the attack and then dies away, reaching silence at its end.</summary>
    public Wave Decay(float attack = 0.001f)
    {
        var damping = MathF.Exp(-5.5f / Samples.Length);
        var level = 1f;
        foreach (ref var sample in Samples.AsSpan())
        {
            sample *= level;
            level *= damping;
        }

        return Fade(attack, 0.15f * Samples.Length / Rate);
    }

    public Wave Fade(float inSeconds, float outSeconds)
    {
        var rise = Math.Min((int)(inSeconds * Rate), Samples.Length);
        for (var index = 0; index < rise; index++)
            Samples[index] *= (float)index / rise;

        var fall = Math.Min((int)(outSeconds * Rate), Samples.Length);
        for (var index = 0; index < fall; index++)
            Samples[^(index + 1)] *= (float)index / fall;

        return this;
    }

    /// <summary>Moves the loudness smoothly through the levels.</summary>
    public Wave Swell(params ReadOnlySpan<float> levels)
    {
        for (var index = 0; index < Samples.Length; index++)
            Samples[index] *= Breakpoints.Level(levels, (float)index / Samples.Length);

        return this;
    }

    /// <summary>Makes it throb, by a depth from 0 to 1.</summary>
    public Wave Throb(float depth, params ReadOnlySpan<float> hertz)
    {
        var phase = 0f;
        for (var index = 0; index < Samples.Length; index++)
        {
            phase = (phase + Breakpoints.Level(hertz, (float)index / Samples.Length) / Rate) % 1;
            Samples[index] *= 1 - depth * (0.5f + 0.5f * MathF.Cos(MathF.Tau * phase));
        }

        return this;
    }

    /// <summary>Saturates it: denser and dirtier the higher the amount.</summary>
    public Wave Drive(float amount)
    {
        var gain = amount / Peak;
        foreach (ref var sample in Samples.AsSpan())
            sample = MathF.Tanh(sample * gain);

        return this;
    }

    private Wave Filter(Func<float, float, Biquad> design, float resonance, ReadOnlySpan<float> hertz)
    {
        var filter = design(hertz[0], resonance);
        for (var index = 0; index < Samples.Length; index++)
        {
            if (hertz.Length > 1 && index % SweepStep == 0)
                filter.Retune(design(Breakpoints.Pitch(hertz, (float)index / Samples.Length), resonance));

            Samples[index] = filter.Next(Samples[index]);
        }

        return this;
    }
}
