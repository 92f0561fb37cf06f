/*
 * Keeps a pointer target interactable only while the step is in progress, and turns a press on it
 * into one unit of progress if the conditions hold. OnEnable also sets the target at once, as the
 * step may have changed while nothing was listening.
 */
namespace Verdane.Game.Quests;

/// <summary>A target that can be used only during its step, and counts when its conditions hold.</summary>
public sealed class TopDownInteractQuestStepController : QuestStepController
{
    [Wired] internal PointerTarget target;
    internal List<IConditional> progressConditions = [];

    public bool IsStepActive() => IsStepInProgress;

    /// <summary>
    /// An empty list counts as met, since TrueForAll is true without elements.
    /// </summary>
    public bool AreConditionsMet() => progressConditions.TrueForAll(condition => condition.CheckCondition());

    public void SetTargetInteractable() => target.IsInteractable = IsStepActive();

    protected override void OnEnable()
    {
        target.OnInteractEvent += OnInteract;
        questStep.OnActivationStepChange += OnStepStateChange;
        SetTargetInteractable();
    }

    protected override void OnDisable()
    {
        target.OnInteractEvent -= OnInteract;
        questStep.OnActivationStepChange -= OnStepStateChange;
    }

    private void OnStepStateChange(bool isActive) => SetTargetInteractable();

    private void OnInteract(bool isPressed)
    {
        if (isPressed && AreConditionsMet())
            UpdateQuestStep();
    }
}
