/*
 * Compares a frame of the engine with a bare loop that calls the same hooks directly, then counts
 * the bytes a frame allocates with routines and moving transforms. The result is a ratio, so it
 * depends less on the speed of the machine than a time would. Each part has a host of its own,
 * which keeps the objects of the first out of the second.
 */
namespace Verdane.Bench;

/// <summary>What the engine adds to the frame hooks, routines and transforms of a game.</summary>
internal sealed class HookBenchmark : IBenchmark
{
    public string Name => "engine";

    public void Run()
    {
        MeasureHooks();
        MeasureAllocation();
    }

    private static void MeasureHooks()
    {
        using var host = Measure.NewHost();
        // Two types take turns, so both the engine and the bare loop meet a different override
        // from one counter to the next.
        var counters = Enumerable.Range(0, 10_000)
            .Select(index => new SceneObject("Counter").Add<Counter>(index % 2 == 0 ? new Counter() : new DoubleCounter()))
            .ToArray();

        void Frame() => host.Step(Measure.Frame);

        void BareLoop()
        {
            foreach (var counter in counters)
                counter.CallHook();
        }

        var ratio = Ratio(Frame, BareLoop);
        Measure.Report("update_ratio", ratio);

        // The idle components join the same host after the first ratio, which serves as the base:
        // a ratio of 12 after 10 gives 100 * (12 / 10 - 1) = 20 percent.
        for (var index = 0; index < 100_000; index++)
            new SceneObject("Idle").Add<Idle>();
        Measure.Report("idle_components_percent", 100 * (Ratio(Frame, BareLoop) / ratio - 1));
    }

    private static void MeasureAllocation()
    {
        using var host = Measure.NewHost();
        for (var index = 0; index < 1000; index++)
            new SceneObject("Mover").Add<Mover>();
        // Warming up lets the components start and their routines get going, so that this setup
        // isn't counted as the cost of a frame.
        Measure.WarmUp(() => host.Step(Measure.Frame));
        Measure.Report("alloc_bytes_per_frame", Measure.BytesPerRun(() => host.Step(Measure.Frame)));
    }

    /// <summary>The two take turns, so that whatever else the machine does slows both alike.</summary>
    private static double Ratio(Action work, Action yardstick)
    {
        const int Turns = 101;

        // A collection moves the components, so both measurements are taken with the heap settled.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: true, compacting: true);
        Measure.WarmUp(work);
        Measure.WarmUp(yardstick);
        // The query is lazy: nothing is measured until Order reads it below, which is after both
        // warm-ups. With 101 turns, index 50 is the exact middle.
        var ratios = Enumerable.Range(0, Turns).Select(_ => Measure.MedianMs(work, 50) / Measure.MedianMs(yardstick, 50));
        return ratios.Order().ElementAt(Turns / 2);
    }

    private class Counter : Component
    {
        protected int Count { get; set; }

        /// <summary>
        /// OnFrame is protected, so the bare loop needs this way in; the call still goes to the
        /// override of the actual type.
        /// </summary>
        public void CallHook() => OnFrame();

        protected override void OnFrame() => Count++;
    }

    private sealed class DoubleCounter : Counter
    {
        protected override void OnFrame() => Count += 2;
    }

    /// <summary>
    /// It overrides no hook, so whatever it adds to a frame is the cost of merely being there.
    /// </summary>
    private sealed class Idle : Component;

    private sealed class Mover : Component
    {
        protected override void OnStart() => StartRoutine(Pace());

        protected override void OnFrame() => Transform.Position += Transform.Forward * Time.Delta;

        private IEnumerator<Wait> Pace()
        {
            while (true)
            {
                // Random waits spread the routines over different frames instead of waking them
                // all at once.
                yield return Wait.Seconds(Rng.Value());
                Transform.Turn(new Vector3(0, 90, 0));
            }
        }
    }
}
