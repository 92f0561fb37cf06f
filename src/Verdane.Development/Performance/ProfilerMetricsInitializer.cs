/*
 * Turns each listed MetricType into a recorder for an engine counter and hands it to the metrics
 * controller when the component starts. The component keeps the same recorders in a list of its
 * own and disposes them when it is destroyed.
 */
namespace Verdane.Development;

/// <summary>Adds engine counters to a recording.</summary>
public sealed class ProfilerMetricsInitializer : Component
{
    [Wired] internal PerformanceMetricController metricsController;
    internal List<MetricType> metrics = [];
    internal int recordCount = 1000;

    private readonly List<ProfilerDataRecorder> recorders = [];

    protected override void OnStart()
    {
        foreach (var metric in metrics)
        {
            // Null means that CounterOf has no case for the metric or that Find gave no counter.
            // Either way the metric is logged and left out, and the rest still get their
            // recorders.
            if (CounterOf(metric) is { } counter)
            {
                recorders.Add(new ProfilerDataRecorder(counter, recordCount));
                metricsController.AddRecorder(recorders[^1]);
            }
            else
            {
                Log.Error("MetricType is not implemented", this);
            }
        }
    }

    protected override void OnDestroy() => recorders.ForEach(static recorder => recorder.Dispose());

    /// <summary>
    /// A new MetricType needs a case here, or OnStart only logs an error for it.
    /// </summary>
    private static FrameCounter? CounterOf(MetricType metric) => metric switch
    {
        MetricType.batches => FrameCounter.Find(CounterCategory.Render, "Batches Count"),
        MetricType.drawcalls => FrameCounter.Find(CounterCategory.Render, "Draw Calls Count"),
        MetricType.Triangles => FrameCounter.Find(CounterCategory.Render, "Triangles Count"),
        MetricType.Vertices => FrameCounter.Find(CounterCategory.Render, "Vertices Count"),
        MetricType.SetPass => FrameCounter.Find(CounterCategory.Render, "SetPass Calls Count"),
        MetricType.GPUFrameTime => FrameCounter.Find(CounterCategory.Internal, "GPU Frame Time"),
        _ => null,
    };
}
