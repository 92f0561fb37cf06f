/*
 * Raises OnCompletedQuest on start if the quest or afterStep is already done, and otherwise waits
 * for the save or the step to report it. Listeners must be attached before OnStart to catch the
 * immediate case.
 */
namespace Verdane.Game.Quests;

/// <summary>Changes the world once a quest is done, or already one of its steps, and again on every later visit.</summary>
public sealed class QuestCompletedInteraction : Component
{
    public readonly WiredEvent OnCompletedQuest = new();

    [Wired] internal Quest quest;
    internal StoryQuestStep? afterStep;

    /// <summary>
    /// Kept so that OnDestroy unsubscribes from the same save, whichever is current by then. Stays
    /// null if nothing was awaited.
    /// </summary>
    private PlayerCharacterSave? character;

    protected override void OnStart()
    {
        if (quest.IsCompleted || (afterStep is not null && QuestsManager.Instance.IsQuestStepCompleted(afterStep)))
        {
            OnCompletedQuest.Raise();
            return;
        }

        character = PlayerSaveController.CurrentPlayerSave;
        character.OnCompletedQuestAdded += OnQuestCompleted;
        afterStep?.OnCompleted += OnCompletedQuest.Raise;
    }

    protected override void OnDestroy()
    {
        character?.OnCompletedQuestAdded -= OnQuestCompleted;
        afterStep?.OnCompleted -= OnCompletedQuest.Raise;
    }

    private void OnQuestCompleted(int questId)
    {
        if (questId == quest.Id)
            OnCompletedQuest.Raise();
    }
}
