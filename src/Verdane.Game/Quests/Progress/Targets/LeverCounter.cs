namespace Verdane.Game.Quests;

/// <summary>Counts the levers that are on. They can only be worked while their step is the one to do.</summary>
public abstract class LeverCounter<TLever> : QuestStepController
    where TLever : ICountedLever
{
    internal List<TLever> leverStateControllers = [];

    protected override void OnEnable()
    {
        QuestsManager.Instance.OnActivateQuestStepsChange += OnMarkedStepChange;
        foreach (var lever in leverStateControllers)
            lever.OnLeverStateChanged += Count;
        SetUsable(IsStepInProgress);
    }

    protected override void OnDisable()
    {
        QuestsManager.Current?.OnActivateQuestStepsChange -= OnMarkedStepChange;
        foreach (var lever in leverStateControllers)
            lever.OnLeverStateChanged -= Count;
    }

    protected abstract void SetLeversUsable(bool areUsable);

    private void OnMarkedStepChange(StoryQuestStep step) => SetUsable(step == questStep);

    private void SetUsable(bool areUsable)
    {
        SetLeversUsable(areUsable);
        if (!areUsable)
            return;

        // Only the count is saved, so after a restart the levers are made to agree with it.
        var saved = QuestsManager.Instance.GetActiveStepProgress(questStep);
        if (leverStateControllers.Count(lever => lever.IsActivated) == saved)
            return;

        foreach (var (index, lever) in leverStateControllers.Index())
            lever.SetQuietly(index < saved);
    }

    private void Count(bool isOn)
    {
        Report(isOn ? 1 : -1);

        // What has been switched on stays on while somebody still speaks about it.
        if (!IsStepInProgress || QuestsManager.Instance.GetActiveStepProgress(questStep) >= questStep.ProgressToComplete)
            SetLeversUsable(false);
    }
}
