namespace Verdane.Development;

/// <summary>Records how many enemies there are, animals aside.</summary>
public class ZombiesCountRecorder : PeriodicRecorder
{
    protected override string ColumnName => "ZombiesCount";

    protected override float Measure(int frameCount, double seconds) => GameProfilerStats.Instance.ZombiesCount;
}
