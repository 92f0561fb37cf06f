/*
 * Wraps one CounterRecorder with room for recordCount values, so that an engine counter can be
 * driven and read like the other recorders of a report. Its values come out as one column, named
 * after the counter.
 */
namespace Verdane.Development;

/// <summary>Records one of the engine's counters in every frame.</summary>
public sealed class ProfilerDataRecorder(FrameCounter counter, int recordCount) : IPerformanceRecorder, IDisposable
{
    private readonly CounterRecorder recorder = new(counter, recordCount);

    public bool IsFull => recorder.IsFull;

    public void StartRecord() => recorder.Start();

    public void ResetRecord() => recorder.Reset();

    public void StopRecord() => recorder.Stop();

    public IReadOnlyList<RecordedColumn> GetData() => [new(recorder.Counter.Name, recorder.ToArray())];

    public void Dispose() => recorder.Dispose();
}
