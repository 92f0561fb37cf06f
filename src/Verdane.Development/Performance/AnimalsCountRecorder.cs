namespace Verdane.Development;

/// <summary>Records how many animals there are.</summary>
public sealed class AnimalsCountRecorder : ZombiesCountRecorder
{
    protected override string ColumnName => "AnimalsCount";

    protected override float Measure(int frameCount, double seconds) => GameProfilerStats.Instance.AnimalsCount;
}
