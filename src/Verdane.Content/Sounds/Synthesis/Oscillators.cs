namespace Verdane.Content.Sounds;

/// <summary>The raw materials of sound.</summary>
internal static class Oscillators
{
    /// <summary>A pure tone that glides through the pitches.</summary>
    public static Wave Tone(this Synth synth, float seconds, params ReadOnlySpan<float> hertz)
    {
        var wave = new Wave(seconds);
        var (phase, step) = (0f, 0f);
        for (var index = 0; index < wave.Samples.Length; index++)
        {
            step = index % Wave.SweepStep == 0 ? Step(synth, hertz, index, wave) : step;
            wave.Samples[index] = MathF.Sin(MathF.Tau * phase);
            phase = Wrap(phase + step);
        }

        return wave;
    }

    /// <summary>A sawtooth that glides through the pitches: every harmonic, for filters to carve.</summary>
    public static Wave Buzz(this Synth synth, float seconds, params ReadOnlySpan<float> hertz)
    {
        var wave = new Wave(seconds);
        var (phase, step) = (synth.Between(0, 1), 0f);
        for (var index = 0; index < wave.Samples.Length; index++)
        {
            step = index % Wave.SweepStep == 0 ? Step(synth, hertz, index, wave) : step;
            wave.Samples[index] = Sawtooth(phase, step);
            phase = Wrap(phase + step);
        }

        return wave;
    }

    public static Wave Hiss(this Synth synth, float seconds)
    {
        var wave = new Wave(seconds);
        foreach (ref var sample in wave.Samples.AsSpan())
            sample = synth.Between(-1, 1);

        return wave;
    }

    /// <summary>Random sparks, so many a second, most of them faint: gravel, twigs, flames, rain.</summary>
    public static Wave Crackle(this Synth synth, float seconds, params ReadOnlySpan<float> perSecond)
    {
        var wave = new Wave(seconds);
        var damping = Wave.Damping(0.004f);
        var level = 0f;
        for (var index = 0; index < wave.Samples.Length; index++)
        {
            if (synth.Between(0, Wave.Rate) < Breakpoints.Level(perSecond, (float)index / wave.Samples.Length))
                level = MathF.Max(level, MathF.Pow(synth.Between(0.25f, 1), 3));

            wave.Samples[index] = level * synth.Between(-1, 1);
            level = level > 1e-6f ? level * damping : 0;
        }

        return wave;
    }

    /// <summary>Uneven ticks, so many a second: slow ones are a ratchet, quick ones a creak.</summary>
    public static Wave Ticks(this Synth synth, float seconds, params ReadOnlySpan<float> perSecond)
    {
        var wave = new Wave(seconds);
        for (var index = 0; index < wave.Samples.Length;)
        {
            wave.Samples[index] = synth.Between(0.6f, 1);
            index += 1 + (int)(Wave.Rate / Breakpoints.Pitch(perSecond, (float)index / wave.Samples.Length) * synth.Between(0.93f, 1.07f));
        }

        return wave;
    }

    /// <summary>A struck body: each of its overtones rings, the higher ones more briefly.</summary>
    public static Wave Ring(this Synth synth, Timbre timbre, float hertz, float seconds)
    {
        var wave = new Wave(seconds);
        foreach (var (ratio, strength) in timbre.Overtones)
        {
            var pitch = hertz * synth.Tuning * ratio * (1 + synth.Between(-1, 1) * timbre.Unevenness);
            if (pitch > Wave.Rate * 0.4f)
                continue;

            var damping = Wave.Damping(seconds / MathF.Pow(ratio, timbre.Dullness));
            var turn = Complex.FromPolarCoordinates(damping, Math.Tau * pitch / Wave.Rate);
            var swing = new Complex(strength, 0);
            foreach (ref var sample in wave.Samples.AsSpan())
            {
                sample += (float)swing.Imaginary;
                swing *= turn;
            }
        }

        return wave.Fade(0.0004f, seconds * 0.1f);
    }

    /// <summary>A plucked string: a burst of noise that circles and softens.</summary>
    public static Wave Pluck(this Synth synth, float hertz, float seconds, float brightness = 2500)
    {
        var wave = new Wave(seconds);
        var samples = wave.Samples;
        var period = Wave.Rate / (hertz * synth.Tuning);

        // Averaging neighbours delays by half a sample, and the fraction is interpolated, so the string is in tune.
        var whole = (int)(period - 0.5f);
        var fraction = period - 0.5f - whole;
        var loss = MathF.Pow(Wave.Damping(seconds * 1.3f), period);
        var burst = synth.Hiss(period / Wave.Rate).LowPass(brightness).Samples;
        var offset = burst.Average();
        for (var index = 0; index < samples.Length; index++)
        {
            var back = index - whole;
            var circled = At(back) * (1 - fraction) + At(back - 1) + At(back - 2) * fraction;
            var finger = index < burst.Length ? burst[index] - offset + 0.25f * MathF.Sin(MathF.Tau * index / burst.Length) : 0;
            samples[index] = finger + circled * 0.5f * loss;
        }

        return wave.Fade(0.002f, seconds * 0.2f);

        float At(int index) => index < 0 ? 0 : samples[index];
    }

    /// <summary>Lets the loudness drift at random, so many times a second and by a depth from 0 to 1.</summary>
    public static Wave Drift(this Wave wave, Synth synth, float perSecond, float depth) =>
        wave.Swell(synth.Wander(2 + (int)(perSecond * wave.Samples.Length / Wave.Rate), 1 - depth, 1));

    /// <summary>A sawtooth with its corner rounded over two samples, which keeps it from aliasing.</summary>
    public static float Sawtooth(float phase, float step)
    {
        var value = 2 * phase - 1;
        if (phase < step)
            return value + (1 - phase / step) * (1 - phase / step);

        var past = (phase - 1) / step + 1;
        return past > 0 ? value - past * past : value;
    }

    private static float Wrap(float phase) => phase >= 1 ? phase - 1 : phase;

    private static float Step(Synth synth, ReadOnlySpan<float> hertz, int index, Wave wave) =>
        Breakpoints.Pitch(hertz, (float)index / wave.Samples.Length) * synth.Tuning / Wave.Rate;
}
