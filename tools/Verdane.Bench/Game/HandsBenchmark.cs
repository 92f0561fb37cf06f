using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>
/// Two hands play the story, from one quest to another, restarting from the save on the way. Prints what each quest took, and where they
/// were stuck.
/// </summary>
internal sealed class HandsBenchmark : IBenchmark
{
    public string Name => "hands";

    public void Run()
    {
        using var scenario = new Scenario(new GameSetup
        {
            Build = BuildKind.Vr, HasTutorial = true, HasRelay = false, Patience = 3600,
            Seed = (int)Measure.Option("seed", 1),
            FirstQuest = (int)Measure.Option("first", 1),
            LastQuest = (int)Measure.Option("last", Campaign.Scripts.Count),
        });
        try
        {
            if (scenario.Setup.FirstQuest == 1)
                scenario.Play(HandCampaign.Learn).Wait();
            for (var quest = scenario.Setup.FirstQuest; quest <= scenario.Setup.LastQuest; quest += HandCampaign.QuestsASitting)
                scenario.Play(HandCampaign.GoOn).Wait();
        }
        catch (AggregateException failure)
        {
            Console.Error.WriteLine(failure.InnerException!.Message);
        }

        Console.WriteLine(scenario.Note(HandCampaign.QuestsTopic));
    }
}
