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
        var counters = Enumerable.Range(0, 10_000)
            .Select(index => new SceneObject("Counter").Add<Counter>(index % 2 == 0 ? new Counter() : new DoubleCounter()))
            .ToArray();

        var frame = WarmMedian(() => host.Step(Measure.Frame));
        var bare = WarmMedian(() =>
        {
            foreach (var counter in counters)
                counter.CallHook();
        });
        Measure.Report("update_ratio", frame / bare);

        for (var index = 0; index < 100_000; index++)
            new SceneObject("Idle").Add<Idle>();
        Measure.Report("idle_components_percent", 100 * (WarmMedian(() => host.Step(Measure.Frame)) / frame - 1));
    }

    private static void MeasureAllocation()
    {
        using var host = Measure.NewHost();
        for (var index = 0; index < 1000; index++)
            new SceneObject("Mover").Add<Mover>();
        Measure.WarmUp(() => host.Step(Measure.Frame));
        Measure.Report("alloc_bytes_per_frame", Measure.BytesPerRun(() => host.Step(Measure.Frame)));
    }

    private static double WarmMedian(Action work)
    {
        Measure.WarmUp(work);
        return Measure.MedianMs(work, 2000);
    }

    private class Counter : Component
    {
        protected int Count { get; set; }

        public void CallHook() => OnFrame();

        protected override void OnFrame() => Count++;
    }

    private sealed class DoubleCounter : Counter
    {
        protected override void OnFrame() => Count += 2;
    }

    private sealed class Idle : Component;

    private sealed class Mover : Component
    {
        protected override void OnStart() => StartRoutine(Pace());

        protected override void OnFrame() => Transform.Position += Transform.Forward * Time.Delta;

        private IEnumerator<Wait> Pace()
        {
            while (true)
            {
                yield return Wait.Seconds(Rng.Value());
                Transform.Turn(new Vector3(0, 90, 0));
            }
        }
    }
}
