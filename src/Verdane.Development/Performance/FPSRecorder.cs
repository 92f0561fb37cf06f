namespace Verdane.Development;

/// <summary>Records the frame rate of every frame.</summary>
public sealed class FPSRecorder : SampleRecorder
{
    protected override string ColumnName => "FPS";

    protected override void Sample() => Note(1 / Time.UnscaledDelta);
}
