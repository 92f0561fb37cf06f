/*
 * Writes the latest values of a chosen set of engine counters to a label in every frame. Enabling
 * looks the counters up and starts a recorder for each one found, OnFrame rebuilds the text from
 * those recorders, and disabling disposes them.
 */
using System.Globalization;
using System.Text;

namespace Verdane.Development;

/// <summary>Shows engine counters on the screen.</summary>
public sealed class ProfilerUsageDisplayer : Component
{
    private const float MillisecondsPerNanosecond = 0.000001f;

    [Wired] internal Label uiText;
    internal List<MetricData> metrics = [];

    private readonly List<CounterRecorder> profilerRecorders = [];
    private readonly StringBuilder text = new();

    protected override void OnEnable()
    {
        foreach (var metric in metrics)
        {
            // Only LastValue is read, so room for one value will do. A counter that isn't found is
            // logged and left out of the text.
            if (FrameCounter.Find(metric.ProfilerCategory, metric.MetricName) is { } counter)
                profilerRecorders.Add(new CounterRecorder(counter, capacity: 1));
            else
                Log.Error($"Metric with name {metric.MetricName} doesn't exist. Check if name and category are correct", this);
        }

        profilerRecorders.ForEach(static recorder => recorder.Start());
    }

    protected override void OnFrame()
    {
        text.Clear();
        foreach (var recorder in profilerRecorders)
        {
            var (name, value) = (recorder.Counter.Name, recorder.LastValue);
            // Times come in nanoseconds and are shown in milliseconds: 16,600,000 becomes 16.60
            // ms. Other values are printed unchanged.
            if (recorder.Counter.Unit == CounterUnit.Nanoseconds)
                text.Append(CultureInfo.InvariantCulture, $"{name}: {value * MillisecondsPerNanosecond:F2} ms \n");
            else
                text.Append(CultureInfo.InvariantCulture, $"{name}: {value} \n");
        }

        uiText.Text = text.ToString();
    }

    protected override void OnDisable()
    {
        profilerRecorders.ForEach(static recorder => recorder.Dispose());
        // OnEnable adds to this list, so without clearing it the disposed recorders would be
        // started and read again.
        profilerRecorders.Clear();
    }

    public sealed record MetricData(string MetricName, CounterCategory ProfilerCategory);
}
