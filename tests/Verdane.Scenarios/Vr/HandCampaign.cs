using Verdane.Scenarios.Quests;

namespace Verdane.Scenarios.Vr;

/// <summary>The whole story by hand, from the first lesson to the last film, with a new start of the game every few quests.</summary>
public static class HandCampaign
{
    public const string QuestsTopic = "quests-by-hand";
    private const int QuestsASitting = 5;

    public static async Task Begin(PlayedGame game)
    {
        await Enter(game);
        await new Pupil(game).PlayUntil(() => HavenChapter.FirstPistol.Quest.IsCompleted);
        game.Tell(QuestsTopic, $"The lessons took {Time.UnscaledNow:0} s.\n");
    }

    public static async Task GoOn(PlayedGame game)
    {
        await Enter(game);
        var report = await game.Hear(QuestsTopic);
        foreach (var quest in Campaign.All.Quests.Where(quest => !quest.IsCompleted).Take(QuestsASitting).ToList())
        {
            var start = Time.UnscaledNow;
            await new HandWalk(game).PlayUntil(() => quest.IsCompleted);
            report += $"{quest.AssetName} took {Time.UnscaledNow - start:0} s.\n";
            game.Tell(QuestsTopic, report);
        }
    }

    private static async Task Enter(PlayedGame game)
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
    }
}
