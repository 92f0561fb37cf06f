namespace Verdane.Scenarios;

/// <summary>The whole story as players of different skill live and die through it.</summary>
public static class MortalCampaign
{
    public const string TollsTopic = "tolls";

    public static Task PlayWell(PlayedGame game) => Play(game, Prowess.Good);

    public static Task PlayPoorly(PlayedGame game) => Play(game, Prowess.Poor);

    private static async Task Play(PlayedGame game, Prowess skill)
    {
        await game.PlaySolo();
        await new TutorialWalk(game).Play();
        var walk = new MortalWalk(game, skill);
        try
        {
            await walk.PlayUntil(() => NorthChapter.GullPoint.Quest.IsCompleted);
        }
        finally
        {
            game.Tell(TollsTopic, string.Join('\n', walk.Tolls));
        }
    }
}
