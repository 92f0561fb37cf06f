/*
 * Keeps the list that recorders join and leave through Current, the instance made last, and
 * samples them in the order they joined.
 */
namespace Verdane.Engine.Timing;

/// <summary>Has the running recorders take their samples once a frame is over.</summary>
internal sealed class CounterSystem : EngineSystem
{
    private readonly List<CounterRecorder> running = [];

    public CounterSystem() => Current = this;

    public static CounterSystem Current { get; private set; } = null!;

    public void Add(CounterRecorder recorder)
    {
        // Listed twice, a recorder would take two samples a frame and outlast one Stop.
        if (!running.Contains(recorder))
            running.Add(recorder);
    }

    public void Remove(CounterRecorder recorder) => running.Remove(recorder);

    public override void EndFrame()
    {
        foreach (var recorder in running)
            recorder.Sample();
    }
}
