/*
 * Holds shared balance values and works out the bonus drop of an errand.
 * GetRandomErrandAdditionalDrop rolls for a drop by player level, while GetErrandAdditionalDrop
 * finds the reward giver again for an item id and amount that are already known. Both return null
 * when there is no drop.
 */
namespace Verdane.Game.Application;

/// <summary>The reward givers and balance records that many parts of the game share.</summary>
public sealed class BalancePredefinedData : DataAsset
{
    [Wired] internal ScalableZombieStats scalableZombieStats;
    [Wired] internal PlayerProgressionCurveScriptable playerProgressionCurve;
    [Wired] internal RewardGiver goldRewardGiver;
    [Wired] internal RewardGiver expRewardGiver;
    [Wired] internal SideActivitiesBalanceData sideActivitiesBalanceData;
    [Wired] internal MerchantBalanceData merchantBalanceData;
    [Wired] internal PVPBalanceData pvpBalanceData;
    internal float goldRewardPercentage;
    internal float expRewardPercentage;
    internal List<RewardChancesData> errandAdditionalDrop = [];

    /// <summary>By player level, the chance that an errand brings no bonus drop.</summary>
    internal Curve errandAdditionalDropChance = Curve.Constant(1);

    internal int experienceRewardBaseValue = 4;
    internal float experienceRewardFunctionValue = 400;
    internal List<PlayerStatsData> playerStats = [];
    internal MinMax<float> playerStamina;

    public int ExperienceReward => experienceRewardBaseValue;

    public float ExperienceRewardFunction => experienceRewardFunctionValue;

    public (RewardGiver Giver, int Amount)? GetRandomErrandAdditionalDrop(int level)
    {
        // The curve gives the chance of nothing: at 0.7 a roll of 0.65 brings no drop and one of
        // 0.8 goes on. The count check keeps the weighted pick from running on an empty list.
        if (Rng.Value() <= errandAdditionalDropChance.Evaluate(level) || errandAdditionalDrop.Count == 0)
            return null;
        // The curve values are relative weights and need not add up to 1: with weights 1 and 3 the
        // second drop comes up three times in four.
        var chosen = WeightedRandom.Pick(errandAdditionalDrop, drop => drop.chanceByLvl.Evaluate(level));
        var amount = Rng.Range(chosen.amountMinByLevel.Evaluate(level), chosen.amountMaxByLevel.Evaluate(level));
        return (chosen.rewardGiver, Scalar.Round(amount));
    }

    /// <summary>
    /// The amount is passed through unchanged and not checked against the drop's curves.
    /// </summary>
    public (RewardGiver Giver, int Amount)? GetErrandAdditionalDrop(int itemId, int amount) =>
        errandAdditionalDrop.Find(drop => drop.rewardGiver.Id == itemId) is { } found ? (found.rewardGiver, amount) : null;
}
