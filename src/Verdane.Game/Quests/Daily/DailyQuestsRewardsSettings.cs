/*
 * Holds the tuning of daily quest rewards and sizes them in kills: the gold for one enemy at the
 * given level times a number of enemies. DailyQuestsRewardsController reads the gold sums here and
 * looks up reward entries by index.
 */
namespace Verdane.Game.Quests;

public sealed class DailyQuestsRewardsSettings : DataAsset
{
    [Wired] internal ScalableZombieStats scalableZombieStats;
    internal int minTimeBetweenDoubledReward;
    internal int numberOfEnemiesGoldPerReward = 8;
    internal int numberOfEnemiesGoldForBonusReward = 25;
    internal int numberOfBonusRewards = 3;

    /// <summary>Saves store a reward by its index here, so add only at the end. The first entry is the fallback.</summary>
    internal List<ScalableWeightedRewardGiver> rewardGiverWithBaseAmounts = [];

    public int MinTimeBetweenDoubledReward => minTimeBetweenDoubledReward;
    public int NumberOfBonusRewards => numberOfBonusRewards;

    public int GetSingleRewardGoldAmount(int level) => (int)(GoldPerEnemy(level) * numberOfEnemiesGoldPerReward);

    /// <summary>
    /// The sum is split evenly over the bonus rewards and cut to a whole number. At 10 gold per
    /// enemy, 10 times 25 divided by 3 gives 83 for each.
    /// </summary>
    public int GetSingleBonsRewardGoldAmount(int level) =>
        (int)(GoldPerEnemy(level) * numberOfEnemiesGoldForBonusReward / numberOfBonusRewards);

    /// <summary>
    /// An index outside the list, as from an older save, yields the first entry, so the list must
    /// not be empty.
    /// </summary>
    public ScalableWeightedRewardGiver GetRewardAtIndex(int index) =>
        rewardGiverWithBaseAmounts.ElementAtOrDefault(index) ?? rewardGiverWithBaseAmounts[0];

    /// <summary>
    /// Unlike GetRewardAtIndex, this refuses an index outside the list.
    /// </summary>
    public bool CanRewardBeActivated(int index, int rewardGoldAmount) =>
        rewardGiverWithBaseAmounts.ElementAtOrDefault(index) is { } entry
        && (entry.ValueInGold <= rewardGoldAmount || entry.CanBeActivatedWhenNotEnoughRewardValue);

    private float GoldPerEnemy(int level) => scalableZombieStats.killRewards.GetGoldReward(level, includeMultiplier: false);
}
