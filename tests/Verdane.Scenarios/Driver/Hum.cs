namespace Verdane.Scenarios;

/// <summary>A microphone before somebody who hums without end. It swells, as what never changes is taken for noise.</summary>
internal sealed class Hum : IMicrophone
{
    private long position;

    private static long Now => (long)(Time.PreciseUnscaledNow * Speakers.SampleRate);

    public bool Start()
    {
        position = Now;
        return true;
    }

    public void Stop()
    {
    }

    public int Read(Span<float> samples)
    {
        var count = (int)Math.Min(samples.Length, Now - position);
        for (var index = 0; index < count; index++, position++)
            samples[index] = 0.3f * MathF.Sin(position % 24_000 / 24_000f * MathF.PI) * MathF.Sin(position % 200 / 200f * MathF.Tau);
        return count;
    }
}
