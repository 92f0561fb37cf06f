/*
 * Holds a quest's id and reward, fixed at creation, beside the progress and claimed flag that
 * CharacterDailyQuests changes later by looking the quest up by Id.
 */
namespace Verdane.Game.Save;

/// <summary>One of today's quests.</summary>
public sealed class DailyQuestSave
{
    [Stored("id", Boxed = true)] public int Id { get; init; }
    [Stored("prog", Boxed = true)] public int Progress { get; set; }
    [Stored("claimed")] public bool IsClaimed { get; set; }
    [Stored("rewardId")] public int RewardId { get; init; }
    [Stored("rewAm", Boxed = true)] public int RewardAmount { get; init; }
}
