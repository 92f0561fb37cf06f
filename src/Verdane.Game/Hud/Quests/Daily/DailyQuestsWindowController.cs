/*
 * Fills the daily quest tab from the events of DailyQuestsController. Quest events go to the quest
 * container, the bonus reward goes to two containers at once, and the count of completed quests
 * decides which of those two is visible. The handlers stay attached from OnCreate to OnDestroy, so
 * changes also arrive while the tab is disabled. Initialize asks the controller to raise its
 * events again, which refills the tab through the same handlers.
 */
namespace Verdane.Game.Hud;

/// <summary>The day's quests, and the bonus for finishing them all, which is a mystery until then.</summary>
public sealed class DailyQuestsWindowController : QuestTab
{
    [Wired] internal DailyQuestContainerController dailyQuestContainerController;
    [Wired] internal RewardGiverContainerController rewardGiverContainerController;
    [Wired] internal RewardGiverContainerController mysteryRewardGiverContainerController;
    [Wired] internal Label bonusRewardsTitle;
    [Wired] internal SceneObject claimBonusRewardsButton;
    [Wired] internal SceneObject claimedText;
    internal string bonusRewardsTitleLocKey = "";

    /// <summary>
    /// Set in OnCreate and kept, so that OnDestroy detaches from the very instance it was attached
    /// to.
    /// </summary>
    private DailyQuestsController dailies = null!;

    /// <summary>
    /// Changes nothing on screen itself; the button and the claimed text follow at the next
    /// UpdateBonusRewardsState.
    /// </summary>
    public void ClaimBonusRewards() => dailies.ClaimBonusRewards();

    public void RemoveAllPanels()
    {
        dailyQuestContainerController.DeleteAllPanels();
        rewardGiverContainerController.DeleteAllPanels();
        mysteryRewardGiverContainerController.DeleteAllPanels();
    }

    /// <summary>
    /// With three quests and two completed, the mystery container shows and the button is hidden;
    /// at three the real reward shows, with the button until the bonus is claimed.
    /// </summary>
    public void UpdateBonusRewardsState(int numberOfCompleted)
    {
        var areAllDone = numberOfCompleted >= dailies.questsCount;
        bonusRewardsTitle.Text = LocalizationController.Text(bonusRewardsTitleLocKey, numberOfCompleted, dailies.questsCount);
        claimBonusRewardsButton.SetActive(areAllDone && !dailies.IsBonusRewardClaimed);
        claimedText.SetActive(dailies.IsBonusRewardClaimed);
        rewardGiverContainerController.ShowWindow(areAllDone);
        mysteryRewardGiverContainerController.ShowWindow(!areAllDone);
    }

    protected override void Initialize() => dailies.InvokeAllQuestUpdateEvents();

    protected override void OnCreate()
    {
        dailies = DailyQuestsController.Instance;
        dailies.OnQuestUpdated += dailyQuestContainerController.DisplayPanel;
        dailies.OnRemovedAllQuests += RemoveAllPanels;
        dailies.OnBonusRewardAdded += ShowBonusReward;
        dailies.OnNumberOfQuestsCompletedChanged += UpdateBonusRewardsState;
        // Replaying the quest events makes the handlers set their texts again in the new language.
        LocalizationController.Instance.onLanguageChange += Initialize;
    }

    protected override void OnDestroy()
    {
        dailies.OnQuestUpdated -= dailyQuestContainerController.DisplayPanel;
        dailies.OnRemovedAllQuests -= RemoveAllPanels;
        dailies.OnBonusRewardAdded -= ShowBonusReward;
        dailies.OnNumberOfQuestsCompletedChanged -= UpdateBonusRewardsState;
        LocalizationController.Instance.onLanguageChange -= Initialize;
    }

    /// <summary>
    /// Both containers get the same reward, so UpdateBonusRewardsState can reveal it just by
    /// switching between them.
    /// </summary>
    private void ShowBonusReward(RewardGiver reward)
    {
        rewardGiverContainerController.DisplayPanel(reward);
        mysteryRewardGiverContainerController.DisplayPanel(reward);
    }
}
