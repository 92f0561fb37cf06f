using Verdane.Scenarios;

namespace Verdane.Bench;

/// <summary>
/// A good and a poor player, who can die, go through the story side by side, or through a part of it, as "first=12 last=14".
/// Prints what each quest took from them. With "players=2" they are friends in one room, which takes a "first" past the guided lessons. With
/// "bouts=1" a middling one fights for the story's places and bosses alone.
/// </summary>
internal sealed class DifficultyBenchmark : IBenchmark
{
    private static readonly int FirstQuest = (int)Measure.Option("first", 1);

    private static readonly GameSetup Setup = new()
    {
        HasRelay = false, HasTutorial = FirstQuest == 1, Patience = 3 * 3600,
        Seed = (int)Measure.Option("seed", 1),
        FirstQuest = FirstQuest,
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

        Script[] players = [MortalCampaign.PlayWell, MortalCampaign.PlayPoorly];
        var tolls = Measure.Option("players", 1) > 1
            ? Play(players)
            : Task.WhenAll(players.Select(player => Task.Run(() => Play(player)[0]))).Result;
        Console.WriteLine($"A good player\n{QuestToll.Header}\n{tolls[0]}\n\nA poor player\n{QuestToll.Header}\n{tolls[1]}");
    }

    private static string?[] Play(params Script[] players)
    {
        using var scenario = new Scenario(Setup with { HasRelay = players.Length > 1 });
        try
        {
            scenario.Play(players).Wait();
        }
        catch (AggregateException failure)
        {
            Log.Error($"The story was not played to its end: {failure.InnerException!.Message}");
        }

        return [.. players.Select((_, peer) => scenario.Note(MortalCampaign.TollsTopic(peer)))];
    }
}
