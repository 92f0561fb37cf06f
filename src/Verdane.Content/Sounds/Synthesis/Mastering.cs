namespace Verdane.Content.Sounds;

/// <summary>Brings clips to their intended loudness, so that all of them can be played at full volume.</summary>
internal static class Mastering
{
    private const float Ceiling = 0.95f;
    private const int Window = Wave.Rate / 10;

    public static float GainFor(ReadOnlySpan<float> samples, float decibels)
    {
        var (energy, mostEnergy, peak) = (0.0, 1e-12, 1e-6f);
        for (var index = 0; index < samples.Length; index++)
        {
            var leaving = index >= Window ? samples[index - Window] : 0;
            energy += samples[index] * samples[index] - leaving * leaving;
            mostEnergy = Math.Max(mostEnergy, energy);
            peak = MathF.Max(peak, MathF.Abs(samples[index]));
        }

        return MathF.Min(Ceiling / peak, MathF.Pow(10, decibels / 20) / (float)Math.Sqrt(mostEnergy / Window));
    }
}
