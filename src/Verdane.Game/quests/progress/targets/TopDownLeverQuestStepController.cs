namespace Verdane.Game.Quests;

/// <summary>Counts the levers that are on.</summary>
public sealed class TopDownLeverQuestStepController : QuestStepController
{
    internal List<TopDownLeverController> leverStateControllers = [];

    protected override void OnEnable()
    {
        QuestsManager.Instance.OnActivateQuestStepsChange += OnMarkedStepChange;
        leverStateControllers.ForEach(lever => lever.OnLeverStateChanged += OnLeverFlipped);
        SetLeversUsable(IsStepInProgress);
    }

    protected override void OnDisable()
    {
        QuestsManager.Current?.OnActivateQuestStepsChange -= OnMarkedStepChange;
        leverStateControllers.ForEach(lever => lever.OnLeverStateChanged -= OnLeverFlipped);
    }

    private void OnMarkedStepChange(StoryQuestStep step) => SetLeversUsable(step == questStep);

    private void OnLeverFlipped(bool isOn) => Report(isOn ? 1 : -1);

    private void SetLeversUsable(bool areUsable)
    {
        leverStateControllers.ForEach(lever => lever.SetLeverActive(areUsable));
        if (!areUsable)
            return;

        // Only the count is saved, so after a restart the levers are made to agree with it.
        var saved = QuestsManager.Instance.GetActiveStepProgress(questStep);
        if (leverStateControllers.Count(lever => lever.IsActivated) == saved)
            return;

        foreach (var (index, lever) in leverStateControllers.Index())
            lever.SetQuietly(index < saved);
    }
}
