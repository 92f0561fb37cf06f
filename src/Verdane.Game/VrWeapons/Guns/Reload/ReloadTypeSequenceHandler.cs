/*
 * Runs a list of steps one at a time and raises an event at the start and at the end.
 * InitializeReloadSteps has to come before a start, since steps read their handler. After that
 * UpdateCurrentStep must be called repeatedly: it polls the current step and moves on by one step
 * at most per call. A cancel keeps the index from which a later start may resume.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>The steps that load a weapon in one of the ways that players can choose from.</summary>
public sealed class ReloadTypeSequenceHandler
{
    internal WeaponReloadMode reloadMode;

    /// <summary>At least one.</summary>
    internal List<ReloadSequenceStep> reloadSequenceSteps = [];
    internal List<IReloadTogglableComponent> togglableReloadComponents = [];

    /// <summary>
    /// A cancel leaves this as it is, so a second cancel in a row stores the same index to resume
    /// from.
    /// </summary>
    private int currentStepIndex;
    private int stepIndexToResume;

    public event Action? OnReloadSequenceStarted;

    /// <summary>Not raised for a reload that was broken off.</summary>
    public event Action? OnReloadSequenceFinished;

    [Wired] public ReloadHighlightController ReloadHighlightController { get; set; }

    /// <summary>Whether the other hand must leave the weapon alone meanwhile.</summary>
    public bool BlockStabilizersDuringReload { get; set; } = true;

    public WeaponReloadMode ReloadMode => reloadMode;

    public bool IsReloading { get; private set; }

    public bool WasReloadButtonPressed { get; private set; }

    /// <summary>What the player has to do now.</summary>
    public ReloadSequenceStep? CurrentStep => IsReloading ? reloadSequenceSteps[currentStepIndex] : null;

    public void StartReloadProcess(bool resume, bool reloadButtonPressed)
    {
        if (IsReloading)
            return;

        (WasReloadButtonPressed, IsReloading) = (reloadButtonPressed, true);
        currentStepIndex = resume ? stepIndexToResume : 0;
        // IsReloading must be true by now, or CurrentStep would be null and the step would not
        // start.
        StartNextStep();
        OnReloadSequenceStarted?.Invoke();
        reloadSequenceSteps.ForEach(static step => step.OnReloadStarted());
    }

    public void UpdateCurrentStep()
    {
        if (CurrentStep is not { } step || !step.IsStepCompleted())
            return;

        step.OnStepFinished();
        ReloadHighlightController.DisableHighlight();
        // With three steps, index 1 gives 2 < 3 and moves on, while index 2 gives 3 < 3 and ends
        // the reload.
        if (currentStepIndex + 1 < reloadSequenceSteps.Count)
        {
            currentStepIndex++;
            StartNextStep();
            return;
        }

        (IsReloading, currentStepIndex) = (false, 0);
        // IsReloading is false by now, so CurrentStep is null for whoever is told of the end.
        reloadSequenceSteps.ForEach(static each => each.OnReloadFinished());
        OnReloadSequenceFinished?.Invoke();
    }

    public void StartNextStep() => CurrentStep?.OnStepStarted();

    public void CancelCurrentReload(bool resetSequence)
    {
        ReloadHighlightController.DisableHighlight();
        reloadSequenceSteps.ForEach(static step => step.OnReloadCanceled());
        IsReloading = false;
        stepIndexToResume = resetSequence ? 0 : currentStepIndex;
    }

    public void SetComponentsActive(bool active) => togglableReloadComponents.ForEach(component => component.SetComponentState(active));

    public void InitializeReloadSteps() => reloadSequenceSteps.ForEach(step => step.Initialize(this));
}
