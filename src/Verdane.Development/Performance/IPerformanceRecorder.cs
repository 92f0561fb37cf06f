namespace Verdane.Development;

/// <summary>Samples something for the performance report.</summary>
public interface IPerformanceRecorder
{
    /// <summary>Whether any further sample drives out the oldest.</summary>
    bool IsFull { get; }

    void StartRecord();

    void ResetRecord();

    /// <summary>The samples stay.</summary>
    void StopRecord();

    /// <summary>A column for each thing that is sampled, the oldest value first.</summary>
    IReadOnlyList<RecordedColumn> GetData();
}
