namespace Verdane.Development;

/// <summary>Takes a sample every so often, however many frames that is.</summary>
public abstract class PeriodicRecorder : SampleRecorder
{
    /// <summary>Samples a second.</summary>
    internal float updateRate = 1;

    private double elapsed;
    private int frames;

    protected override void Sample()
    {
        frames++;
        elapsed += Time.Delta;
        if (elapsed <= 1 / updateRate)
            return;

        Note(Measure(frames, elapsed));
        elapsed -= 1 / updateRate;
        frames = 0;
    }

    /// <summary>Gives the sample for the frames since the last one, and the seconds they took.</summary>
    protected abstract float Measure(int frameCount, double seconds);
}
