namespace Verdane.Game.UI;

/// <summary>The daily rewards that an advert would double.</summary>
public sealed class DailyQuestsExtraRewardsWindowData(List<RewardGiver> rewardGivers) : PopupWindowData(PopupType.DailyQuestExtraRewards)
{
    public List<RewardGiver> RewardGivers { get; set; } = rewardGivers;
}
