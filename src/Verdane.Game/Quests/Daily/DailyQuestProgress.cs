/*
 * Pairs a shared quest template with one character's count, reward and claim flag. Setting the
 * count re-evaluates completion at once, so IsCompleted follows Progress both up and down.
 */
namespace Verdane.Game.Quests;

/// <summary>The live state of one daily quest.</summary>
public sealed class DailyQuestProgress(DailyQuest dailyQuest, RewardGiver rewardGiver, int progress = 0, bool isClaimed = false)
{
    public DailyQuest DailyQuest { get; } = dailyQuest;
    public RewardGiver RewardGiver { get; } = rewardGiver;

    public int Progress
    {
        get;
        internal set
        {
            field = value;
            UpdateCompletedState();
        }
    } = progress;

    public bool IsClaimed { get; internal set; } = isClaimed;
    /// <summary>
    /// Computed here because the initializer of Progress fills the backing field without running
    /// the setter.
    /// </summary>
    public bool IsCompleted { get; private set; } = dailyQuest.IsCompleted(progress);
    public int Id => DailyQuest.Id;

    private void UpdateCompletedState() => IsCompleted = DailyQuest.IsCompleted(Progress);
}
