namespace Verdane.Game.Quests;

/// <summary>Counts filling a tank, also one that was full when the step began.</summary>
public sealed class RefillQuestController : QuestStepController
{
    [Wired] internal IFillable iFillable;

    /// <summary>A later step that needs the tank full, as it no longer is after a restart.</summary>
    internal StoryQuestStep? stepToForceRefill;

    protected override void OnEnable()
    {
        iFillable.OnRefill += UpdateQuestStep;
        QuestsManager.Instance.NextStepsActivated += OnStepsActivated;
    }

    protected override void OnDisable()
    {
        iFillable.OnRefill -= UpdateQuestStep;
        QuestsManager.Current?.NextStepsActivated -= OnStepsActivated;
    }

    private void OnStepsActivated()
    {
        if (IsStepInProgress && iFillable.IsFull)
            UpdateQuestStep();

        if (!QuestsManager.Instance.IsQuestStepInProgress(stepToForceRefill))
            return;

        QuestsManager.Instance.NextStepsActivated -= OnStepsActivated;
        iFillable.ForceRefill();
    }
}
