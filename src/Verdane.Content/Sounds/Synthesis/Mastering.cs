namespace Verdane.Content.Sounds;

/// <summary>Brings clips to their intended loudness, so that all of them can be played at full volume.</summary>
internal static class Mastering
{
    private const float Ceiling = 0.95f;
    private const int Window = Wave.Rate / 10;

    public static float GainFor(ReadOnlySpan<float> samples, float decibels)
    {
        var peak = 1e-6f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));

        return MathF.Min(Ceiling / peak, MathF.Pow(10, decibels / 20) / LoudestMoment(samples));
    }

    /// <summary>The root mean square of the loudest tenth of a second.</summary>
    public static float LoudestMoment(ReadOnlySpan<float> samples)
    {
        var (energy, mostEnergy) = (0.0, 1e-12);
        for (var index = 0; index < samples.Length; index++)
        {
            var leaving = index >= Window ? samples[index - Window] : 0;
            energy += samples[index] * samples[index] - leaving * leaving;
            mostEnergy = Math.Max(mostEnergy, energy);
        }

        return (float)Math.Sqrt(mostEnergy / Window);
    }
}
