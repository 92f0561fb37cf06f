using Verdane.Content.Builds;
using Verdane.Scenarios.Stress;
using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>The town and its zombies from the eyes of a player in a headset. Needs a display.</summary>
internal sealed class VrBenchmark : IBenchmark
{
    public string Name => "vr";

    public void Run()
    {
        using var town = new Scenario(new GameSetup
        {
            Build = BuildKind.Vr, HasRelay = false, Windowed = true, RealTime = true, PlaySeconds = Measure.Option("seconds", 60),
        });
        town.Play(TownFromTheEyes.Play).Wait();
        Console.WriteLine(town.Note(Figures.Topic));
    }
}
