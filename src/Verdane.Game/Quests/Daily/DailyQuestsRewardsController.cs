/*
 * Turns a sum of gold into a concrete reward. A weighted draw picks an entry of the settings, the
 * gold is divided by the value of one unit, and a copy of the entry's giver is returned with its
 * index. Restoring from a save skips the draw and goes straight to CreateRewardGiverInstance.
 */
namespace Verdane.Game.Quests;

/// <summary>Draws rewards for daily quests, each sized to be worth a given sum of gold.</summary>
public sealed class DailyQuestsRewardsController(DailyQuestsRewardsSettings settings, int characterLevel)
{
    private const int MaxNumberOfTriesToGetReward = 15;

    /// <summary>
    /// The weights are fixed for the level given at construction, while the gold follows the level
    /// passed to each call.
    /// </summary>
    private readonly WeightedRandom weightedRandom =
        new(settings.rewardGiverWithBaseAmounts.ConvertAll(entry => entry.GetWeight(characterLevel)));

    public RewardGiverWithId CreateRandomRewardInstance(int level) =>
        CreateRandomRewardFromGoldInstance(settings.GetSingleRewardGoldAmount(level));

    public List<RewardGiverWithId> CreateBonusRewardsInstances(int level) =>
        [.. Enumerable.Repeat(settings.GetSingleBonsRewardGoldAmount(level), settings.NumberOfBonusRewards)
            .Select(CreateRandomRewardFromGoldInstance)];

    public RewardGiverWithId CreateRandomRewardFromGoldInstance(int goldAmount)
    {
        var index = DrawIndex(goldAmount);
        // Gives at least one unit: 100 gold at 250 a unit rounds to 0 and becomes 1.
        var amount = Math.Max(1, Scalar.Round(goldAmount / settings.GetRewardAtIndex(index).ValueInGold));
        return CreateRewardGiverInstance(index, amount.RoundToLogicalInt(roundUp: true));
    }

    public RewardGiverWithId CreateRewardGiverInstance(int index, int rewardAmount)
    {
        // Copied, since Setup and Amount would otherwise change the giver held by the settings.
        var giver = settings.GetRewardAtIndex(index).RewardGiver.Copy();
        giver.Setup(PlayerSaveController.CurrentPlayerSave.DailyRewardProgress);
        giver.Amount = rewardAmount;
        return new RewardGiverWithId(giver, index);
    }

    private int DrawIndex(int goldAmount)
    {
        for (var attempt = 0; attempt < MaxNumberOfTriesToGetReward; attempt++)
        {
            var index = weightedRandom.GetRandom();
            if (settings.CanRewardBeActivated(index, goldAmount))
                return index;
        }

        // Once all tries have failed, the first entry is taken without the activation check.
        return 0;
    }
}
