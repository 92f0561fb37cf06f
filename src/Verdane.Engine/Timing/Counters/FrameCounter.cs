/*
 * Pairs a category, name and unit with a delegate that fetches the figure. All is a fixed table,
 * filled mostly through Render and Clock, whose delegates look up RenderStats.Last at each call,
 * so a counter can be kept from frame to frame. Find searches that table.
 */
namespace Verdane.Engine.Timing;

/// <summary>A figure that the engine has of every frame.</summary>
/// <param name="Read">The last whole frame's value.</param>
public sealed record FrameCounter(CounterCategory Category, string Name, CounterUnit Unit, Func<long> Read)
{
    private const float NanosecondsPerMillisecond = 1e6f;

    public static IReadOnlyList<FrameCounter> All { get; } =
    [
        Render("Batches Count", static stats => stats.Batches),
        Render("Draw Calls Count", static stats => stats.DrawCalls),
        Render("Triangles Count", static stats => stats.Triangles),
        Render("Vertices Count", static stats => stats.Vertices),
        Render("SetPass Calls Count", static stats => stats.ShaderChanges),
        Clock("GPU Frame Time", static stats => stats.GpuMilliseconds),
        Clock("CPU Render Time", static stats => stats.SubmitMilliseconds),
        Clock("Frame Time", static stats => stats.FrameMilliseconds),
        new(CounterCategory.Memory, "GC Used Memory", CounterUnit.Bytes, static () => GC.GetTotalMemory(forceFullCollection: false)),
    ];

    /// <summary>
    /// Category and name must both match exactly, case included; an unknown pair gives null.
    /// </summary>
    public static FrameCounter? Find(CounterCategory category, string name)
    {
        foreach (var counter in All)
        {
            if (counter.Category == category && counter.Name == name)
                return counter;
        }

        return null;
    }

    private static FrameCounter Render(string name, Func<RenderStats, long> read) =>
        new(CounterCategory.Render, name, CounterUnit.Count, () => read(RenderStats.Last));

    /// <summary>
    /// Turns milliseconds into whole nanoseconds and cuts off the rest: 16.5 ms reads as
    /// 16,500,000.
    /// </summary>
    private static FrameCounter Clock(string name, Func<RenderStats, float> read) => new(
        CounterCategory.Internal, name, CounterUnit.Nanoseconds, () => (long)(read(RenderStats.Last) * NanosecondsPerMillisecond));
}
