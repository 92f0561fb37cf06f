namespace Verdane.Scenarios;

/// <summary>The story by hand, from any quest to any other, with a new start of the game every few quests.</summary>
public static class HandCampaign
{
    public const string QuestsTopic = "quests-by-hand";
    public const int QuestsASitting = 5;

    /// <summary>Takes the lessons, which are the first quests.</summary>
    public static async Task Learn(PlayedGame game)
    {
        await Enter(game);
        await new Pupil(game).PlayUntil(() => HavenChapter.FirstPistol.Quest.IsCompleted);
        game.Tell(QuestsTopic, $"The lessons took {Time.UnscaledNow:0} s.\n");
    }

    public static async Task GoOn(PlayedGame game)
    {
        if (game.HasHeard(QuestsTopic))
            await Enter(game);
        else
            await game.SkipTo(game.Setup.FirstQuest);
        var report = game.HasHeard(QuestsTopic) ? await game.Hear(QuestsTopic) : "";
        var ahead = Campaign.All.Quests.Where(quest => !quest.IsCompleted && quest.Id <= game.Setup.LastQuest);
        foreach (var quest in ahead.Take(QuestsASitting).ToList())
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
