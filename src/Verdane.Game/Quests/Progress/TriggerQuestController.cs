namespace Verdane.Game.Quests;

/// <summary>An interaction zone that can be used only during its step.</summary>
public sealed class TriggerQuestController : QuestStepController
{
    [Wired] internal InteractController interactTrigger;
    internal SceneObject? particles;

    /// <summary>The object stays in the world, and only its zone comes and goes with the step.</summary>
    internal bool dontDestroyOnComplete;

    public event Action<bool>? OnItemTakeEvent;

    protected override void OnStart()
    {
        questStep.OnActivationStepChange += OnStepStateChange;
        interactTrigger.OnInteract += Interact;
        OnStepStateChange(IsStepInProgress);
    }

    protected override void OnDestroy() => questStep.OnActivationStepChange -= OnStepStateChange;

    private void OnStepStateChange(bool isActive)
    {
        particles?.SetActive(isActive);
        (dontDestroyOnComplete ? interactTrigger.Object : Object).SetActive(isActive);
    }

    private void Interact()
    {
        UpdateQuestStep();
        OnItemTakeEvent?.Invoke(true);
        if (dontDestroyOnComplete)
            return;

        Object.SetActive(false);
        DestroyComponent();
    }
}
