/*
 * Lists the story quests in progress through the inherited AddRows, so unknown ids and
 * GenericQuest entries are dropped here too. An empty tab shows the manager's text, followed by a
 * line on the announced location if there is one.
 */
namespace Verdane.Game.Hud;

/// <summary>The story quests in progress.</summary>
public sealed class StoryQuestsCategory(NotificationNode? notificationNode) : CompletedQuestsCategory(notificationNode)
{
    private const string ComingSoonKey = "Quests_ComingSoon";

    protected override QuestSaveType? BadgedType => QuestSaveType.StoryQuest;

    public override string GetEmptyText()
    {
        // The location's name is itself a key, so it is translated first and then put into the
        // coming-soon text.
        var text = QuestsManager.Instance.GetNoQuestsInfo();
        return QuestsManager.Instance.GetAnnouncedLocation() is { } location
            ? $"{text}\n{LocalizationController.Text(ComingSoonKey, LocalizationController.Text(location.LocationNameLocalizationKey))}"
            : text;
    }

    public override void SetQuests() => AddRows(Save.GetStoryQuestsInProgress().Select(quest => quest.QuestId));
}
