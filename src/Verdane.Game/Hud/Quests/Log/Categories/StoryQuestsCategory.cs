namespace Verdane.Game.Hud;

/// <summary>The story quests in progress.</summary>
public sealed class StoryQuestsCategory(NotificationNode? notificationNode) : CompletedQuestsCategory(notificationNode)
{
    protected override QuestSaveType? BadgedType => QuestSaveType.StoryQuest;

    public override string GetEmptyText() => QuestsManager.Instance.GetNoQuestsInfo();

    public override void SetQuests() => AddRows(Save.GetStoryQuestsInProgress().Select(quest => quest.QuestId));
}
