using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>
/// A good and a poor player, who can die, go through the story side by side, or through a part of it, as "first=12 last=14".
/// Prints what each quest took from them. With "bouts=1" a middling one fights for the story's places and bosses alone.
/// </summary>
internal sealed class DifficultyBenchmark : IBenchmark
{
    private static readonly GameSetup Setup = new()
    {
        HasRelay = false, HasTutorial = true, Patience = 3 * 3600,
        Seed = (int)Measure.Option("seed", 1),
        FirstQuest = (int)Measure.Option("first", 1),
        LastQuest = (int)Measure.Option("last", Campaign.Scripts.Count),
    };

    public string Name => "difficulty";

    public void Run()
    {
        if (Measure.Option("bouts", 0) != 0)
        {
            using var scenario = new Scenario(Setup with { HasTutorial = false });
            scenario.Play(Gauntlet.Play).Wait();
            Console.WriteLine(scenario.Note(Gauntlet.FiguresTopic));
            return;
        }

        var (good, poor) = (Task.Run(() => Play(MortalCampaign.PlayWell)), Task.Run(() => Play(MortalCampaign.PlayPoorly)));
        Console.WriteLine($"A good player\n{QuestToll.Header}\n{good.Result}\n\nA poor player\n{QuestToll.Header}\n{poor.Result}");
    }

    private static string? Play(Script player)
    {
        using var scenario = new Scenario(Setup);
        try
        {
            scenario.Play(player).Wait();
        }
        catch (AggregateException failure)
        {
            Console.Error.WriteLine(failure.InnerException!.Message);
        }

        return scenario.Note(MortalCampaign.TollsTopic);
    }
}
