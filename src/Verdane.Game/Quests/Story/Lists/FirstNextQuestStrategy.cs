namespace Verdane.Game.Quests;

/// <summary>Follows the quest that has been open longest.</summary>
public sealed class FirstNextQuestStrategy : Component, INextQuestStrategy
{
    public StoryQuest? GetNextQuest() =>
        PlayerSaveController.CurrentPlayerSave.GetStoryQuestsInProgress() is [var first, ..]
            ? QuestsManager.Instance.GetQuestById(first.QuestId)
            : null;
}
