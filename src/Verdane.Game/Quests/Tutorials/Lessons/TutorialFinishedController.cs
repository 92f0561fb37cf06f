/*
 * Listens to QuestsManager for completed quests and passes on the one that ends the tutorial.
 */
namespace Verdane.Game.Quests;

/// <summary>Tells when the quest that ends the tutorial is completed.</summary>
public sealed class TutorialFinishedController : Component
{
    public readonly WiredEvent OnTutorialCompleted = new();

    [Wired] internal StoryQuest requiredQuestForTutorialFinished;

    protected override void OnStart()
    {
        // With the quest already in the save nothing is subscribed, so OnTutorialCompleted is not
        // raised for a player who loads in past the tutorial.
        if (!PlayerSaveController.CurrentPlayerSave.CompletedQuests.Contains(requiredQuestForTutorialFinished.Id))
            QuestsManager.Instance.OnQuestCompleted += OnQuestCompleted;
    }

    protected override void OnDestroy() => QuestsManager.Current?.OnQuestCompleted -= OnQuestCompleted;

    private void OnQuestCompleted(StoryQuest quest)
    {
        if (quest == requiredQuestForTutorialFinished)
            OnTutorialCompleted.Raise();
    }
}
