/*
 * Turns a quest's level and difficulty into a number of kills: a base count, times a factor looked
 * up by difficulty, times a factor read from a curve.
 */
namespace Verdane.Game.Quests;

/// <summary>How many enemy kills a story quest's reward is worth.</summary>
public sealed class QuestRewardsConfiguration : DataAsset
{
    internal float zombiesPerQuest;
    internal Curve levelMultiplierCurve = Curve.Constant(1);
    internal List<QuestRewardMultiplier> questRewards = [];

    public int GetQuestRewardInZombies(int level, QuestDifficulty difficulty)
    {
        // An unlisted difficulty counts as 0, so its quests are worth no kills.
        var multiplier = questRewards.Find(entry => entry.Difficulty == difficulty)?.Multiplier ?? 0;
        // The cast drops the fraction: 10 * 1.5 * 1.3 = 19.5 gives 19.
        return (int)(zombiesPerQuest * multiplier * levelMultiplierCurve.Evaluate(level));
    }

    public sealed record QuestRewardMultiplier(QuestDifficulty Difficulty, float Multiplier);
}
