namespace Verdane.Game.Save;

/// <summary>A reward for finishing all of today's quests.</summary>
public sealed class DailyQuestBonusRewardSave
{
    [Stored("rewardId")] public int RewardId { get; init; }
    [Stored("rewAm", Boxed = true)] public int RewardAmount { get; init; }
}
