using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>Four players in headsets fight a horde in the town, and the master is measured. Needs a display.</summary>
internal sealed class VrBenchmark : IBenchmark
{
    public string Name => "vr";

    public void Run()
    {
        using var town = new Scenario(Measure.Explained(new GameSetup
        {
            Build = BuildKind.Vr, Windowed = true, RealTime = true, PlaySeconds = Measure.Option("seconds", 60),
        }));
        town.Play([.. Enumerable.Repeat<Script>(TownFromTheEyes.Play, (int)Measure.Option("players", 4))]).Wait();
        Console.WriteLine(town.Note(Figures.Topic));
        if (Measure.Explains)
            Console.Error.WriteLine(town.Note(FrameDiary.Topic));
    }
}
