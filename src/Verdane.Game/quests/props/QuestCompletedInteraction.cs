/*
 * Raises OnCompletedQuest at the start if the quest is already completed, and otherwise listens to
 * the character's save until its id is added.
 */
namespace Verdane.Game.Quests;

/// <summary>Changes the world once a quest is done, and again on every later visit.</summary>
public sealed class QuestCompletedInteraction : Component
{
    public readonly WiredEvent OnCompletedQuest = new();

    [Wired] internal Quest quest;

    /// <summary>
    /// Kept so that OnDestroy unsubscribes from the same save that OnStart subscribed to, even if
    /// CurrentPlayerSave has changed; null if OnStart never ran.
    /// </summary>
    private PlayerCharacterSave? character;

    protected override void OnStart()
    {
        character = PlayerSaveController.CurrentPlayerSave;
        if (quest.IsCompleted)
            OnCompletedQuest.Raise();
        else
            character.OnCompletedQuestAdded += OnQuestCompleted;
    }

    protected override void OnDestroy() => character?.OnCompletedQuestAdded -= OnQuestCompleted;

    private void OnQuestCompleted(int questId)
    {
        if (questId == quest.Id)
            OnCompletedQuest.Raise();
    }
}
