using System.Diagnostics;

namespace Verdane.Bench;

/// <summary>One load of the island, up to the end of its first frame.</summary>
internal sealed class MapLoadBenchmark : IBenchmark
{
    public const string OwnName = "map-load";

    /// <summary>Names a cache folder to use in place of an empty one.</summary>
    public const string CacheVariable = "VERDANE_BENCH_CACHE";

    public string Name => OwnName;

    public void Run()
    {
        var options = new HostOptions(Measure.DataFolder) { CacheFolder = Environment.GetEnvironmentVariable(CacheVariable) };
        using var host = new EngineHost(options);
        var watch = Stopwatch.StartNew();
        Island.Prepare(_ => { });
        Island.Build(new SceneObject("Island"));
        host.Step(Measure.Frame);
        Measure.Report("load_s", watch.Elapsed.TotalSeconds);
    }
}
