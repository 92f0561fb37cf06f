/*
 * Runs a MortalWalk from the setup's first quest to its last and tells its tolls under a topic of
 * its own for each peer. A start at quest 1 plays the tutorial, a later one skips ahead and earns
 * what came before.
 */
namespace Verdane.Scenarios;

/// <summary>The whole story as players of different skill live and die through it.</summary>
public static class MortalCampaign
{
    public static string TollsTopic(int peer) => $"tolls-{peer}";

    public static Task PlayWell(PlayedGame game) => Play(game, Prowess.Good);

    public static Task PlayPoorly(PlayedGame game) => Play(game, Prowess.Poor);

    private static async Task Play(PlayedGame game, Prowess skill)
    {
        var (walk, setup) = (new MortalWalk(game, skill), game.Setup);
        if (setup.FirstQuest == 1)
        {
            await game.PlaySolo();
            await new TutorialWalk(game).Play();
        }
        else
        {
            await game.SkipTo(setup.FirstQuest);
            walk.EarnAsIfPlayed(Campaign.Scripts.Take(setup.FirstQuest - 1));
        }

        try
        {
            // Quests count from 1, so a LastQuest of 5 reads index 4, and a number beyond the
            // scripts means the last one.
            var last = Campaign.Scripts[Math.Min(setup.LastQuest, Campaign.Scripts.Count) - 1].Quest;
            await walk.PlayUntil(() => last.IsCompleted);
        }
        finally
        {
            // Told even when the walk throws, so the tolls up to then survive.
            game.Tell(TollsTopic(game.Peer), string.Join('\n', walk.Tolls));
        }
    }
}
