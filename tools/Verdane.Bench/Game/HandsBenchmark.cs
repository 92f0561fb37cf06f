using Verdane.Scenarios;
using Verdane.Scenarios.Vr;

namespace Verdane.Bench;

/// <summary>Two hands play the whole story, restarting from the save on the way. Prints what each quest took, and where they were stuck.</summary>
internal sealed class HandsBenchmark : IBenchmark
{
    public string Name => "hands";

    public void Run()
    {
        using var scenario = new Scenario(new GameSetup
        {
            Build = BuildKind.Vr, HasTutorial = true, HasRelay = false, Seed = (int)Measure.Option("seed", 1), Patience = 3600,
        });
        try
        {
            scenario.Play(HandCampaign.Begin).Wait();
            for (var sitting = 0; sitting < 4; sitting++)
                scenario.Play(HandCampaign.GoOn).Wait();
        }
        catch (AggregateException failure)
        {
            Console.Error.WriteLine(failure.InnerException!.Message);
        }

        Console.WriteLine(scenario.Note(HandCampaign.QuestsTopic));
    }
}
