/*
 * Shows the same list of rewards twice, as it is and doubled, with both currencies at zero so that
 * the panels hide their currency blocks. It sets no advert placement of its own.
 */
namespace Verdane.Game.UI;

/// <summary>Offers to double the day's bonus rewards.</summary>
public sealed class DailyQuestsExtraRewardsWindow : RewardedAdPopup<DailyQuestsExtraRewardsWindowData>
{
    [Wired] internal ExtraRewardPanel rewardsPanelNormal;
    [Wired] internal ExtraRewardPanel rewardsPanelExtra;

    public override PopupType PopupType => PopupType.DailyQuestExtraRewards;

    protected override void Show(DailyQuestsExtraRewardsWindowData data)
    {
        rewardsPanelNormal.DisplayRewards(data.RewardGivers, 0, 0, multiplier: 1);
        rewardsPanelExtra.DisplayRewards(data.RewardGivers, 0, 0, multiplier: 2);
    }
}
