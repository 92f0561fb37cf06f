namespace Verdane.Content.Sounds;

/// <summary>A voice: vocal folds buzzing through the resonances of a mouth.</summary>
/// <param name="Hertz">Its resting pitch.</param>
/// <param name="Size">1 is a man's; a larger throat resonates lower.</param>
/// <param name="Rasp">From 0, clean, to 1, a growl.</param>
/// <param name="Breath">From 0, all voice, to 1, a whisper.</param>
internal sealed record Throat(float Hertz, float Size, float Rasp, float Breath)
{
    private static readonly Vector4 Strengths = new(1, -0.9f, 0.55f, -0.3f);
    private static readonly Vector4 Widths = new(110, 140, 220, 300);

    /// <summary>Glides through the vowels (a, e, i, o, u, or m for a hum), and through multiples of the resting pitch.</summary>
    public Wave Utter(Synth synth, float seconds, string vowels, params ReadOnlySpan<float> melody)
    {
        var wave = Folds(synth, seconds, melody);
        var mouth = new Biquad[4];
        for (var index = 0; index < wave.Samples.Length; index++)
        {
            if (index % Wave.SweepStep == 0)
            {
                var resonances = Resonances(vowels, (float)index / wave.Samples.Length);
                for (var band = 0; band < mouth.Length; band++)
                {
                    // A high voice has few harmonics, and would slip between narrow resonances.
                    var width = Widths[band] + Hertz * 0.3f;
                    mouth[band].Retune(Biquad.BandPass(resonances[band] / Size, resonances[band] / width));
                }
            }

            var output = 0f;
            for (var band = 0; band < mouth.Length; band++)
                output += mouth[band].Next(wave.Samples[index]) * Strengths[band];

            wave.Samples[index] = output;
        }

        return wave.Fade(MathF.Min(0.02f, seconds / 5), MathF.Min(0.06f, seconds / 3));
    }

    private static Vector4 Resonances(string vowels, float progress)
    {
        var position = progress * (vowels.Length - 1);
        var index = (int)position;
        return Vector4.Lerp(Resonances(vowels[index]), Resonances(vowels[Math.Min(index + 1, vowels.Length - 1)]), position - index);
    }

    private static Vector4 Resonances(char vowel) => vowel switch
    {
        'a' => new(730, 1150, 2450, 3400),
        'e' => new(520, 1800, 2500, 3500),
        'i' => new(310, 2200, 2950, 3600),
        'o' => new(520, 860, 2400, 3300),
        'u' => new(340, 820, 2250, 3300),
        _ => new(250, 1100, 2200, 3200),
    };

    private Wave Folds(Synth synth, float seconds, ReadOnlySpan<float> melody)
    {
        var wave = new Wave(seconds);
        var waver = synth.Wander(3 + (int)(seconds * 11), 0.99f - Rasp * 0.07f, 1.01f + Rasp * 0.07f);
        var (phase, step, strength, isOddBeat) = (1f, 0f, 1f, false);
        for (var index = 0; index < wave.Samples.Length; index++)
        {
            if (phase >= 1)
            {
                // A rasp is uneven beats, with every second one weaker, which adds the octave below.
                var progress = (float)index / wave.Samples.Length;
                var jitter = 1 + synth.Between(-1, 1) * (0.004f + Rasp * Rasp * 0.16f);
                step = Hertz * synth.Tuning * Breakpoints.Pitch(melody, progress) * Breakpoints.Level(waver, progress) * jitter / Wave.Rate;
                isOddBeat = !isOddBeat;
                strength = 1 - Rasp * (synth.Between(0, 0.4f) + (isOddBeat ? 0.5f : 0));
                phase--;
            }

            var air = synth.Between(-1, 1) * (0.4f + phase);
            wave.Samples[index] = strength * (Oscillators.Sawtooth(phase, step) * (1 - Breath) + air * Breath);
            phase += step;
        }

        return wave;
    }
}
