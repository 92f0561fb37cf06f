/*
 * Builds the reward givers that the indexer hands out. Given a level, it creates new currency
 * givers from the entries; given a week too, it sets up the entries' own givers. One of the two
 * CalculateRewards methods must run first, as the list starts empty.
 */
namespace Verdane.Game.Quests;

/// <summary>A cycle of daily rewards, measured in enemy kills.</summary>
public sealed class DailyRewardConfiguration : DataAsset
{
    [Wired] internal ScalableZombieStats zombieStats;
    internal int cycleLength = 7;
    internal List<DailyRewardInfo> dailyRewardInfos = [];
    internal float zombiePerReward;
    internal int gemRewardAmount;

    private List<RewardGiver> rewards = [];

    public float ZombiePerReward => zombiePerReward;

    /// <summary>
    /// Wraps around the list: with 7 rewards, index 9 gives the one at 2.
    /// </summary>
    public RewardGiver this[int index] => rewards[index % Math.Max(1, rewards.Count)];

    /// <summary>
    /// A cycleLength of 0 turns wrapping off, and the day itself is the index.
    /// </summary>
    public float GetRewardMultiplier(int day) => dailyRewardInfos[cycleLength == 0 ? day : day % cycleLength].Multiplier;

    public void CalculateRewards(int level)
    {
        // Taken without its multiplier, as CreateGiver applies the entry's own.
        var gold = zombieStats.killRewards.GetGoldReward(level, includeMultiplier: false);
        rewards = dailyRewardInfos.ConvertAll(info => CreateGiver(info, gold));
    }

    public void CalculateRewards(int level, int week)
    {
        rewards = dailyRewardInfos.ConvertAll(info => info.RewardGiver);
        rewards.ForEach(giver => giver.Setup(week));
    }

    private RewardGiver CreateGiver(DailyRewardInfo info, float goldPerEnemy)
    {
        RewardGiver giver = info.ConstantValue ? new CurrencyPremiumGiver() : new CurrencyBasicGiver();
        // With a multiplier of 2, 10 gold per enemy and 30 enemies, this gives 600 before the last
        // rounding.
        var amount = info.ConstantValue ? Math.Max(1, gemRewardAmount) : Scalar.Round(info.Multiplier * goldPerEnemy * zombiePerReward);
        giver.Amount = amount.RoundToLogicalInt(roundUp: true);
        giver.Icon = info.RewardGiver.Icon;
        return giver;
    }

    /// <summary>A constant entry pays a fixed number of gems; the others pay gold by level.</summary>
    public sealed record DailyRewardInfo(RewardGiver RewardGiver, float Multiplier, bool ConstantValue = false);
}
