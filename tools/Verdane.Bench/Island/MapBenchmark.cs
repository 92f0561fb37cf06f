using System.Diagnostics;
using Verdane.Content.Scenes;
using Verdane.Desktop;

namespace Verdane.Bench;

/// <summary>Loading the island, and drawing it from the game's camera. Needs a display.</summary>
internal sealed class MapBenchmark : IBenchmark
{
    public string Name => "map";

    public void Run()
    {
        using var host = Measure.NewHost();
        var watch = Stopwatch.StartNew();
        Island.Prepare(_ => { });
        Measure.Report("prepare_s", watch.Elapsed.TotalSeconds);
        var planning = TimeWarmLoad(watch);

        using var window = new GameWindow("Verdane benchmark");
        Display.VerticalSync = false;
        window.PumpEvents();
    }
}
