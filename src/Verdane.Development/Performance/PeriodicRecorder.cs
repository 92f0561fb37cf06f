namespace Verdane.Development;

/// <summary>Takes a sample every so often, however many frames that is.</summary>
public abstract class PeriodicRecorder : SampleRecorder
{
    /// <summary>Samples a second.</summary>
    internal float updateRate = 1;

    /// <summary>By how much the last samples came late. The next one comes that much sooner.</summary>
    private double lateness;

    private double elapsed;
    private int frames;

    protected override void Sample()
    {
        frames++;
        elapsed += Time.Delta;
        if (lateness + elapsed <= 1 / updateRate)
            return;

        Note(Measure(frames, elapsed));
        lateness += elapsed - 1 / updateRate;
        (elapsed, frames) = (0, 0);
    }

    /// <summary>Gives the sample for the frames since the last one, and the seconds they took.</summary>
    protected abstract float Measure(int frameCount, double seconds);
}
