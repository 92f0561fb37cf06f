/*
 * Opens the panel for a finished quest, types out its description and lists its rewards; it stays
 * open until CloseWindow, which QuestEndings reaches through GUIPanelsController.
 */
namespace Verdane.Game.Hud;

/// <summary>Tells how a story quest ended, and what it paid.</summary>
public sealed class QuestCompletionPanelController : Component
{
    [Wired] internal Label title;
    [Wired] internal Image icon;
    [Wired] internal TypewriterEffect questTypewriter;
    internal List<RewardView> rewardsViews = [];

    public void DisplayQuestInfo(StoryQuest quest)
    {
        // Has to come first, as ShowQuestCompleted starts the typewriter only on an active object.
        Object.SetActive(true);
        ShowQuestCompleted(quest);
        ShowRewards(quest);
    }

    public void ShowQuestCompleted(StoryQuest quest)
    {
        if (Object.IsActiveInHierarchy)
            questTypewriter.StartEffect(quest.Description);
        title.Text = quest.Title;
        icon.Sprite = quest.Icon;
        icon.Object.SetActive(quest.Icon is not null);
    }

    /// <summary>
    /// Rewards beyond the number of views are not shown.
    /// </summary>
    public void ShowRewards(Quest quest) => RewardView.ShowAll(rewardsViews, quest.rewardGivers, giver => giver.Image);

    public void CloseWindow() => Object.SetActive(false);
}
