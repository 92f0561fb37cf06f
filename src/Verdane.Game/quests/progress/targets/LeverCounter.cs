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
        SetLeversUsable(IsStepInProgress);
    }

    protected override void OnDisable()
    {
        QuestsManager.Current?.OnActivateQuestStepsChange -= OnMarkedStepChange;
        foreach (var lever in leverStateControllers)
            lever.OnLeverStateChanged -= Count;
    }

    protected abstract void SetLeversUsable(bool areUsable);

    private void OnMarkedStepChange(StoryQuestStep step) => SetLeversUsable(step == questStep);

    private void Count(bool isOn) => Report(isOn ? 1 : -1);
}
