/*
 * Passes one source and one set of modifiers to each listed reward in turn, leaving out those the
 * caller excludes. The shorter overloads only fill in defaults.
 */
namespace Verdane.Game.Quests;

/// <summary>Several rewards that are given together.</summary>
public sealed class MultipleRewardGiver : DataAsset
{
    internal List<Reward> rewards = [];
    /// <summary>
    /// Added to the caller's modifiers, which cannot switch them off.
    /// </summary>
    internal RewardModifiers forcedModifiers;

    public List<Reward> Rewards => rewards;

    public void GiveReward(RewardSource source, RewardModifiers rewardModifiers) => GiveRewards(source, rewardModifiers, null);

    public void GiveRewards(ICollection<Reward>? excludedRewards = null) =>
        GiveRewards(RewardSource.Undefined, RewardModifiers.None, excludedRewards);

    public void GiveRewards(RewardSource source, RewardModifiers rewardModifiers, ICollection<Reward>? excludedRewards)
    {
        // Without an exclusion list the comparison is null != true, which holds, so nothing is
        // left out.
        foreach (var reward in rewards.Where(reward => excludedRewards?.Contains(reward) != true))
            reward.GiveReward(source, rewardModifiers | forcedModifiers);
    }
}
