/*
 * Keeps samples in a ring and gives them out as one column. While recording is on, each frame
 * calls Sample, where the derived class decides whether to pass a value to Note.
 */
namespace Verdane.Development;

/// <summary>A recorder with one column, which it fills from its frame hook.</summary>
public abstract class SampleRecorder : Component, IPerformanceRecorder
{
    internal int recordCount = 1000;

    private bool isStarted;

    public bool IsFull => Samples.IsFull;

    protected abstract string ColumnName { get; }

    /// <summary>
    /// Made on first use, so that a recordCount set after construction still counts. Once the ring
    /// exists, changing recordCount has no effect.
    /// </summary>
    private SampleRing Samples => field ??= new SampleRing(recordCount);

    public virtual void StartRecord() => isStarted = true;

    public void ResetRecord() => Samples.Clear();

    public void StopRecord() => isStarted = false;

    public IReadOnlyList<RecordedColumn> GetData() => [new(ColumnName, Samples.ToArray())];

    protected override void OnFrame()
    {
        if (isStarted)
            Sample();
    }

    protected abstract void Sample();

    protected void Note(float value) => Samples.Add(value);
}
