namespace Verdane.Development;

/// <summary>Records the frames of each second.</summary>
public sealed class AVGFPSRecorder : PeriodicRecorder
{
    protected override string ColumnName => "FPS";

    protected override float Measure(int frameCount, double seconds) => (float)(frameCount / seconds);
}
