/*
 * Draws one daily quest and keeps two badges, one for a quest not yet seen and one for a reward
 * ready to claim. SetValues is called with fresh progress and redraws everything, while
 * DisplayNotifications compares it with the completion state remembered from the call before to
 * decide whether a badge is due. ClaimQuest sends the Id stored by SetValues, so SetValues must
 * have run first.
 */
namespace Verdane.Game.Hud;

/// <summary>One daily quest: its progress, its reward and the button that claims it.</summary>
public sealed class DailyQuestPanel : Component
{
    [Wired] internal Image stateImage;
    [Wired] internal Label titleText;
    [Wired] internal Label progressText;
    [Wired] internal Label rewardAmountText;
    [Wired] internal SceneObject claimedText;
    [Wired] internal SceneObject claimButton;
    [Wired] internal NotificationNode notificationNode;
    [Wired] internal NotificationNode notificationNodeClaimButton;
    [Wired] internal RewardGiverDisplay rewardGiverDisplay;
    [Wired] internal Sprite doneSprite;
    internal Color defaultColor = Color.White;
    internal Color doneColor = Color.Green;

    /// <summary>Null until the quest is first shown.</summary>
    private bool? wasCompleted;

    public int Id { get; private set; }

    public void SetValues(DailyQuestProgress dailyQuestProgress)
    {
        // Runs before the ClaimAll calls below, so that they have the last word for a quest that
        // is done or claimed.
        DisplayNotifications(dailyQuestProgress);
        var quest = dailyQuestProgress.DailyQuest;
        var isDone = dailyQuestProgress.IsCompleted;
        Id = quest.id;
        titleText.Text = quest.Title;
        // Progress beyond the goal is cut off: 7 of 5 reads "5 / 5".
        progressText.Text = $"{Scalar.Clamp(dailyQuestProgress.Progress, 0, quest.progressToComplete)} / {quest.progressToComplete}";
        rewardGiverDisplay.ShowReward(dailyQuestProgress.RewardGiver);

        titleText.Color = progressText.Color = rewardAmountText.Color = isDone ? doneColor : defaultColor;
        stateImage.Sprite = doneSprite;
        stateImage.Object.SetActive(isDone);
        claimedText.SetActive(dailyQuestProgress.IsClaimed);
        // The button shows only between completion and claiming; after that claimedText takes its
        // place.
        claimButton.SetActive(isDone && !dailyQuestProgress.IsClaimed);
        if (isDone)
            notificationNode.ClaimAll();
        if (dailyQuestProgress.IsClaimed)
            notificationNodeClaimButton.ClaimAll();
    }

    public void ClaimQuest()
    {
        DailyQuestsController.Instance.ClaimQuest(Id);
        // Clears the badge at once, without waiting for the next SetValues.
        notificationNodeClaimButton.ClaimAll();
    }

    public void SetNotificationParentNode(NotificationNode? notificationNodeParent)
    {
        notificationNode.SetParentNode(notificationNodeParent);
        notificationNodeClaimButton.SetParentNode(notificationNodeParent);
    }

    /// <summary>
    /// Showing the row counts as seeing the quest, but the claim badge stays until the reward is
    /// claimed.
    /// </summary>
    protected override void OnEnable() => notificationNode.ClaimAll();

    /// <summary>The rows of a closed window are badged, and replaced with the character, without ever waking.</summary>
    protected override void OnDiscard()
    {
        notificationNode.ClaimAll();
        notificationNodeClaimButton.ClaimAll();
    }

    private void DisplayNotifications(DailyQuestProgress progress)
    {
        // In a tutorial scene nothing is remembered, so the first call outside it still counts as
        // the first showing. Once completion has been recorded, no more badges are raised.
        if (SceneNamesConverter.IsTutorialScene(GameSceneManager.ActiveScene) || wasCompleted == true)
            return;
        if (wasCompleted is null && !progress.IsCompleted && !progress.IsClaimed)
            notificationNode.SetNotification(1);
        else if (wasCompleted == false && progress.IsCompleted && !progress.IsClaimed)
            notificationNodeClaimButton.SetNotification(1);
        // An unfinished quest goes from null to false and raises the first badge; when it is later
        // completed, false meets true and raises the claim badge. A quest already complete at
        // first sight raises neither.
        wasCompleted = progress.IsCompleted;
    }
}
