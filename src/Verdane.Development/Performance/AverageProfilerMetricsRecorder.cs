/*
 * Turns render counters into one mean a second. StartRecord makes a Column for each name that is
 * found, OnFrame adds the counters' latest values to the sums, and once a second has passed each
 * Column puts its mean in its ring. StopRecord keeps the columns, so GetData can still be called
 * after it.
 */
namespace Verdane.Development;

/// <summary>Records the mean of render counters over each second.</summary>
public sealed class AverageProfilerMetricsRecorder : Component, IPerformanceRecorder
{
    private const double SecondsBetweenSamples = 1;

    /// <summary>The counters' names.</summary>
    internal List<string> metrics = [];
    internal int recordCount = 1000;

    private readonly List<Column> columns = [];
    private bool isStarted;
    private double elapsed;

    /// <summary>
    /// The columns get their means in the same frames and hold equally many, so the first speaks
    /// for the rest. With no columns there is nothing to fill.
    /// </summary>
    public bool IsFull => columns.Count > 0 && columns[0].Means.IsFull;

    public void StartRecord()
    {
        // Stops the counters of an earlier recording while the list still holds them.
        StopRecord();
        columns.Clear();
        foreach (var name in metrics)
        {
            if (FrameCounter.Find(CounterCategory.Render, name) is { } counter)
                columns.Add(new Column(new CounterRecorder(counter, capacity: 1), new SampleRing(recordCount)));
            else
                Log.Error($"There is no render counter named '{name}'.", this);
        }

        columns.ForEach(static column => column.Counter.Start());
        isStarted = true;
    }

    public void ResetRecord() => columns.ForEach(static column => column.Means.Clear());

    public void StopRecord()
    {
        columns.ForEach(static column => column.Counter.Stop());
        isStarted = false;
    }

    public IReadOnlyList<RecordedColumn> GetData() =>
        columns.ConvertAll(static column => new RecordedColumn(column.Counter.Counter.Name, column.Means.ToArray()));

    protected override void OnFrame()
    {
        if (!isStarted)
            return;

        foreach (var column in columns)
            column.Add();
        elapsed += Time.Delta;
        if (elapsed <= SecondsBetweenSamples)
            return;

        // Subtracts instead of starting from zero, so the excess counts for the next second: 1.01
        // leaves 0.01.
        elapsed -= SecondsBetweenSamples;
        foreach (var column in columns)
            column.TakeMean();
    }

    protected override void OnDestroy() => StopRecord();

    private sealed class Column(CounterRecorder counter, SampleRing means)
    {
        private float sum;
        private long frames;

        public CounterRecorder Counter => counter;

        public SampleRing Means => means;

        public void Add()
        {
            sum += counter.LastValue;
            frames++;
        }

        public void TakeMean()
        {
            // OnFrame calls Add first, so frames is at least 1 here.
            means.Add(sum / frames);
            (sum, frames) = (0, 0);
        }
    }
}
