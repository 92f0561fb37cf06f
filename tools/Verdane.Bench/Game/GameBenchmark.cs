using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>A launch is timed; then eight real games fight a horde in one room while the master is measured. Needs a display.</summary>
internal sealed class GameBenchmark : IBenchmark
{
    private static readonly GameSetup Setup = new() { Windowed = true, RealTime = true, Patience = 1200 };

    public string Name => "game";

    public void Run()
    {
        if (!Measure.Explains)
            TimeLaunch();

        using var fight = new Scenario(Measure.Explained(Setup with { PlaySeconds = Measure.Option("seconds", 300) }));
        fight.Play([.. Enumerable.Repeat<Script>(TownFight.Play, (int)Measure.Option("players", 8))]).Wait();
        Console.WriteLine(fight.Note(Figures.Topic));
        if (Measure.Explains)
            Console.Error.WriteLine(fight.Note(FrameDiary.Topic));
    }

    private static void TimeLaunch()
    {
        using var launch = new Scenario(Setup);
        launch.Play(TimedLaunch.FirstVisit).Wait();
        launch.Play(TimedLaunch.Return).Wait();
        Console.WriteLine(launch.Note(Figures.Topic));
    }
}
