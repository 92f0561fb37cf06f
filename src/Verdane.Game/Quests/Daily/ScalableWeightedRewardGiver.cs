namespace Verdane.Game.Quests;

/// <summary>A reward that daily quests may draw, with the gold value of one unit of it.</summary>
public sealed record ScalableWeightedRewardGiver(
    RewardGiver RewardGiver, float ValueInGold, Curve WeightOverLevel, bool CanBeActivatedWhenNotEnoughRewardValue = false)
{
    public int GetWeight(int level) => (int)WeightOverLevel.Evaluate(level);
}
