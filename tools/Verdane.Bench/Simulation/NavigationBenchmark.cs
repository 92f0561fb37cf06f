using System.Diagnostics;

namespace Verdane.Bench;

/// <summary>Bakes an island, then finds routes through its town and walks a crowd about in it.</summary>
internal sealed class NavigationBenchmark : IBenchmark
{
    public string Name => "simulation";

    public void Run()
    {
        using var host = Measure.NewHost();
        var geometry = BenchIsland.Build();
        var watch = Stopwatch.StartNew();
        var mesh = WalkMeshBaker.Bake(geometry);
        Measure.Report("bake_s", watch.Elapsed.TotalSeconds);

        new SceneObject("Island").Add(new WalkSurface(mesh));
        MeasureRoutes();
        MeasureCrowd(host);
    }

    private static void MeasureRoutes()
    {
        const int Routes = 100;
        var route = new Route();
        var starts = Enumerable.Range(0, Routes).Select(i => Quaternion.FromYaw(i * 360f / Routes) * Vector3.Forward * 50).ToArray();
        Measure.WarmUp(FindAll);
        Measure.Report("path_us", Measure.MedianMs(FindAll, runs: 30) * 1000 / Routes);
        Measure.Report("path_alloc_bytes_per_frame", Measure.BytesPerRun(FindAll, runs: 10));

        void FindAll()
        {
            foreach (var start in starts)
            {
                if (WalkWorld.FindRoute(start, -start, route) != RouteStatus.Complete)
                    Log.Error($"No route across the town from {start}.");
            }
        }
    }

    private static void MeasureCrowd(EngineHost host)
    {
        var agents = Enumerable.Range(0, 200).Select(_ => new SceneObject("Agent").At(InTown()).Add<WalkAgent>()).ToArray();
        Measure.WarmUp(Frame, seconds: 2);
        Measure.Report("crowd_ms", Measure.Times(Frame, runs: 1000).Average());
        Measure.Report("crowd_alloc_bytes_per_frame", Measure.BytesPerRun(Frame));

        static Vector3 InTown() => new(Rng.Range(-25f, 25f), 0, Rng.Range(-25f, 25f));

        void Frame()
        {
            foreach (var agent in agents)
            {
                if (!agent.IsRoutePending && agent.DistanceLeft < 2)
                    agent.GoTo(InTown());
            }

            host.Step(Measure.Frame);
        }
    }
}
