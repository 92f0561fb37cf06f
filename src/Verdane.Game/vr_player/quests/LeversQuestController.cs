/*
 * Each lever change adds 1 to or takes 1 from the step's progress, and the levers can be moved
 * only while the active step is this one. OnEnable sets the lock itself, because the event tells
 * only of later changes.
 */
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>Counts the levers that are on. They are stuck unless their step is the one to do.</summary>
public sealed class LeversQuestController : QuestStepController
{
    internal List<LeverStateController> leverStateControllers = [];

    protected override void OnEnable()
    {
        QuestsManager.Instance.OnActivateQuestStepsChange += OnMarkedStepChange;
        leverStateControllers.ForEach(lever => lever.OnLeverStateChanged += UpdateQuestStep);
        SetUnlocked(IsStepInProgress);
    }

    protected override void OnDisable()
    {
        QuestsManager.Current?.OnActivateQuestStepsChange -= OnMarkedStepChange;
        leverStateControllers.ForEach(lever => lever.OnLeverStateChanged -= UpdateQuestStep);
    }

    private void OnMarkedStepChange(StoryQuestStep step) => SetUnlocked(step == questStep);

    private void UpdateQuestStep(bool isOn) => Report(isOn ? 1 : -1);

    private void SetUnlocked(bool isUnlocked)
    {
        foreach (var lever in leverStateControllers)
        {
            lever.Grabbable.Enabled = isUnlocked;
            // Disabling the grab alone would still let collisions push the handle; a kinematic
            // body does not react to them.
            lever.HandleRigidbody.IsKinematic = !isUnlocked;
        }
    }
}
