using Verdane.Scenarios;
using Verdane.Scenarios.Stress;

namespace Verdane.Bench;

/// <summary>Eight real games fight a horde in one room, and the master's frames are measured. Needs a display.</summary>
internal sealed class GameBenchmark : IBenchmark
{
    public string Name => "game";

    public void Run()
    {
        using var scenario = new Scenario(new GameSetup
        {
            Windowed = true,
            RealTime = true,
            PlaySeconds = Measure.Option("seconds", 300),
            Patience = 1200,
        });
        scenario.Play([.. Enumerable.Repeat<Script>(TownFight.Play, (int)Measure.Option("players", 8))]).Wait();
        Console.WriteLine(scenario.Note(TownFight.FiguresTopic));
    }
}
