/*
 * Opens one quest tab at a time and fills them all once a character is loaded. GUIPanelsController
 * calls CreateQuestTabs at the start, which either fills the tabs at once or waits for
 * PlayerCharacterChanged. Every switch goes through EnableQuestTab, which also remembers the tab
 * to reopen.
 */
namespace Verdane.Game.Hud;

/// <summary>Switches the quest panel's tabs, and keeps the daily quests shut below their level.</summary>
public sealed class QuestsTabsController : Component
{
    internal List<QuestTab> questsTabs = [];
    internal SceneObject? minimumLevelInfo;

    private QuestTab? currentActiveTab;

    public void CreateQuestTabs()
    {
        // Waking each tab once lets it follow its quests while it is closed.
        var wasActive = Object.IsActive;
        Object.SetActive(true);
        foreach (var tab in questsTabs)
        {
            tab.EnableTab(true);
            tab.EnableTab(false);
        }

        // Needs at least one tab in the list.
        EnableQuestTab(questsTabs[0].QuestTabType);
        Object.SetActive(wasActive);
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            Initialize();
        else
            PlayerSaveController.PlayerCharacterChanged += Initialize;
    }

    public void Initialize()
    {
        // Makes the wait end with the first character; removing a handler that was not added does
        // nothing.
        PlayerSaveController.PlayerCharacterChanged -= Initialize;
        questsTabs.ForEach(tab => tab.Init());
    }

    public void EnableStoryQuestTab() => EnableQuestTab(QuestTabType.StoryQuest);

    public void EnableDailyQuestTab() => EnableQuestTab(QuestTabType.DailyQuests);

    public void EnableQuestTab(QuestTabType type)
    {
        var isLocked = type == QuestTabType.DailyQuests && !PlayerSaveController.IsDailyQuestsAvailable();
        var chosen = questsTabs.Find(tab => tab.QuestTabType == type);
        // A locked tab counts as none, so the loop below closes them all.
        var shown = isLocked ? null : chosen;
        questsTabs.ForEach(tab => tab.EnableTab(tab == shown));
        // After the loop, which has just deselected this button: a locked tab still looks chosen,
        // above the note on the level.
        chosen?.buttonSelectionController?.ManualSelect(true);
        minimumLevelInfo?.SetActive(isLocked);
        // A locked choice is not remembered, so reopening the panel returns to the last tab that
        // was shown.
        currentActiveTab = shown ?? currentActiveTab;
    }

    protected override void OnEnable() => EnableQuestTab(currentActiveTab?.QuestTabType ?? QuestTabType.StoryQuest);

    protected override void OnDestroy() => PlayerSaveController.PlayerCharacterChanged -= Initialize;
}
