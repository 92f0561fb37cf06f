using Verdane.Scenarios.Player;
using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>A mortal player of middling skill fights through the story's places and bosses.</summary>
internal sealed class DifficultyBenchmark : IBenchmark
{
    public string Name => "difficulty";

    public void Run()
    {
        using var scenario = new Scenario(new GameSetup { HasRelay = false, Seed = (int)Measure.Option("seed", 1), Patience = 900 });
        scenario.Play(Gauntlet.Play).Wait();
        Console.WriteLine(scenario.Note(Gauntlet.FiguresTopic));
    }
}
