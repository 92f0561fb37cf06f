/*
 * Turns reward settings into gold by pricing them in kills: both value methods take the gold of
 * one kill at a level from KillGold and multiply it by numbers from the configuration assets. The
 * assets are wired in and handed out through read-only properties.
 */
namespace Verdane.Game.Player;

/// <summary>Gathers the balance assets, and values rewards in the gold of a kill.</summary>
public sealed class BalanceManager : SceneSingleton<BalanceManager>
{
    [Wired] internal QuestRewardsConfiguration questRewardsConfiguration;
    [Wired] internal ScalableZombieStats zombieRewards;
    [Wired] internal PlayerStatUpgradeStrategy playerStatUpgrades;
    [Wired] internal DailyRewardConfiguration dailyRewardsConfiguration;

    public QuestRewardsConfiguration QuestRewardsConfiguration => questRewardsConfiguration;

    public ScalableZombieStats ZombieRewards => zombieRewards;

    public PlayerStatUpgradeStrategy PlayerStatUpgrades => playerStatUpgrades;

    public DailyRewardConfiguration DailyRewardsConfiguration => dailyRewardsConfiguration;

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>
    /// The fraction is dropped only after the whole product is formed: a multiplier of 1.5, 7 gold
    /// a kill and 3 zombies per reward make 31.5, which pays 31.
    /// </summary>
    public int GetDailyRewardValue(int rewardTier, int level) =>
        (int)(dailyRewardsConfiguration.GetRewardMultiplier(rewardTier) * KillGold(level) * dailyRewardsConfiguration.zombiePerReward);

    public int GetQuestCompletionValue(StoryQuest quest) =>
        (int)(questRewardsConfiguration.GetQuestRewardInZombies(quest.RequiredLevel, quest.Difficulty) * KillGold(quest.RequiredLevel));

    private float KillGold(int level) => zombieRewards.killRewards.GetGoldReward(level, false);
}
