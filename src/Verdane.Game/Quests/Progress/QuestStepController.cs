namespace Verdane.Game.Quests;

/// <summary>Something in the world that advances one step. The quest manager ignores it while that step is not in progress.</summary>
public class QuestStepController : Component
{
    [Wired] internal StoryQuestStep questStep;

    public StoryQuestStep StoryQuestStep => questStep;

    protected bool IsStepInProgress => QuestsManager.Instance.IsQuestStepInProgress(questStep);

    public void UpdateQuestStep() => Report(1);

    protected void Report(int progress) => QuestsManager.Current?.UpdateStepProgress(questStep, progress);
}
