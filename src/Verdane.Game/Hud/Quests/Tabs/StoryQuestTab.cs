/*
 * Shows the active quest with its open steps and chapter, or a text saying there is none.
 * Initialize does all the work, both when the tab is enabled and when QuestsTabsController fills
 * the tabs, and reads everything afresh each time.
 */
namespace Verdane.Game.Hud;

/// <summary>The tab that shows the followed quest on a card. It reads the save, as the main menu has no quest manager.</summary>
public sealed class StoryQuestTab : QuestTab
{
    private const string EmptyKey = "MainMenu_NoStoryQuest";

    [Wired] internal QuestListContainer questList;
    [Wired] internal QuestInfoBase card;
    [Wired] internal LocationInfo chapter;
    [Wired] internal Label emptyText;

    protected override void OnEnable() => Initialize();

    protected override void Initialize()
    {
        // The tab can be enabled before a character is loaded; QuestsTabsController fills it
        // afterwards.
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            return;

        // The running manager's quest goes first; without one, the saved id is looked up in the
        // list.
        var quest = QuestsManager.Current?.ActiveQuest ?? questList.GetQuestById(PlayerSaveController.CurrentPlayerSave.ActiveQuestId);
        card.Object.SetActive(quest is not null);
        emptyText.Object.SetActive(quest is null);
        if (quest is null)
        {
            emptyText.Text = QuestsManager.Current?.GetNoQuestsInfo() ?? LocalizationController.Text(EmptyKey);
            return;
        }

        card.DisplayQuestInfo(quest.Icon, quest.Title, quest.BackgroundStory, DescribeSteps(quest));
        // The chapter is the first list that contains the quest.
        chapter.SetLocationName(questList.FirstOrDefault(list => list.Quest.Contains(quest))?.LocationNameLocalizationKey ?? "");
    }

    /// <summary>
    /// Index points into questSteps, so filtering out completed steps does not shift the names.
    /// </summary>
    private static string DescribeSteps(StoryQuest quest) => string.Join(
        '\n',
        QuestDescription.GetVisibleStepsStatus(quest)
            .Where(step => !step.IsCompleted)
            .Select(step => quest.questSteps[step.Index].GetStoryQuestStepName()));
}
