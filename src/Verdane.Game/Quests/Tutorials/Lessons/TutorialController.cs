/*
 * Runs a lesson as a walk over tutorialStates, with tutorialStateIndex marking the current one.
 * Init only announces the lesson; StartTutorial or ForceStartTutorial sets up the current state,
 * which either starts its element at once or waits for the element's own start event. A completed
 * element calls ProgressTutorial, which moves the index and sets up the next state, or ends the
 * lesson through CompleteTutorial. ForceComplete ends it early. Both endings share isFinished,
 * record the save flags and detach the handlers from the elements.
 */
namespace Verdane.Game.Quests;

/// <summary>One lesson: leads the player through its elements in order, and then records its flags in the save.</summary>
public class TutorialController : Component
{
    public readonly WiredEvent OnTutorialInit = new();
    public readonly WiredEvent OnTutorialStarted = new();
    public readonly WiredEvent OnTutorialCompleted = new();

    internal bool delayedStart;
    internal TutorialProgressionState tutorialState;
    [Wired] internal TutorialOverlay tutorialOverlay;
    internal ButtonShineEffect? buttonShineEffect;
    internal List<TutorialState> tutorialStates = [];
    internal StoryQuestStep? tutorialStoryQuestStep;
    internal bool shouldInitTutorialOnQuestStepActivation;
    internal bool shouldCompleteOnquestStepDeactivation;
    internal bool shouldCheckifRequiredStepIsActiveToInit;
    internal bool shouldShowTextOnInitalize;
    internal string textOnInitializeLocKey = "";

    /// <summary>
    /// Equal to tutorialStates.Count once the last element is done, which makes CurrentState null.
    /// </summary>
    private int tutorialStateIndex;
    /// <summary>
    /// Lets CompleteTutorial and ForceComplete finish a run once between them; ForceStartTutorial
    /// clears it for a new run.
    /// </summary>
    private bool isFinished;

    public bool IsInitalized { get; private set; }

    /// <summary>None once the last state is behind.</summary>
    public TutorialState? CurrentState => tutorialStateIndex < tutorialStates.Count ? tutorialStates[tutorialStateIndex] : null;

    private TutorialElement? CurrentElement => CurrentState?.tutorialElement;

    /// <summary>
    /// With the check switched on but no step assigned this is false, and Init does nothing.
    /// </summary>
    private bool IsRequiredStepActive => !shouldCheckifRequiredStepIsActiveToInit
        || (tutorialStoryQuestStep is { } step && QuestsManager.Instance.IsQuestStepInProgress(step));

    /// <summary>
    /// Shows no element itself: it marks the lesson as initialized and raises OnTutorialInit.
    /// Repeated calls, and calls for a lesson already in the save, do nothing.
    /// </summary>
    public virtual void Init()
    {
        if (IsInitalized || TutorialProgress.IsCompleted(tutorialState) || !IsRequiredStepActive)
            return;

        if (shouldShowTextOnInitalize)
            PopupWindowsManager.Instance.ShowPopup(new TutorialMobileNotificationData(textOnInitializeLocKey));
        IsInitalized = true;
        OnTutorialInit.Raise();
    }

    public void StartTutorial()
    {
        // A lesson that is recorded as complete or has no state left switches its object off
        // instead of starting.
        if (!TutorialProgress.IsCompleted(tutorialState) && CurrentState is not null)
            ForceStartTutorial();
        else
            Object.SetActive(false);
    }

    public void StartTutorialInNextFrame() => After(Wait.Frame, StartTutorial);

    public void StartTutorialWithDelay(float delay)
    {
        if (CurrentElement is not { } element)
            return;

        // Covers the wait with a blank overlay; StartTutorial does the real set-up when the delay
        // is over.
        tutorialOverlay.ShowBlank(element);
        After(Wait.Seconds(delay), StartTutorial);
    }

    /// <summary>
    /// Does not look at the saved progress, unlike StartTutorial, and goes on from the current
    /// index rather than from the first state.
    /// </summary>
    public void ForceStartTutorial()
    {
        isFinished = false;
        SetOverlayState(true);
        OnTutorialStarted.Raise();
        if (delayedStart)
            After(Wait.EndOfFrame, SetUpCurrentState);
        else
            SetUpCurrentState();
    }

    public void StartElement()
    {
        if (CurrentState is not { tutorialElement: var element } state)
            return;

        // Removing before adding leaves one subscription when an element is started again; two
        // would advance the lesson twice. It has to be in place before StartElement, because the
        // element may complete during that call.
        element.OnTutorialElementCompleted -= ProgressTutorial;
        element.OnTutorialElementCompleted += ProgressTutorial;
        SetOverlayState(true);
        // Detached first, so that a start event raised from within StartElement does not enter
        // this method again.
        element.OnTutorialElementStarted -= StartElement;
        element.StartElement();

        // An element whose task is already done completes as it starts, and has nothing left to point at.
        if (state != CurrentState)
            return;

        DisplayOverlayLocalizedText(state.Description);
        tutorialOverlay.AdjustToElement(element, state.displayDimming);
        Shine(element);
    }

    public void StartElementWithoutDescription() => After(Wait.Frame, StartElement);

    public void StartCurrentElement() => CurrentElement?.StartElement();

    /// <summary>
    /// Puts the lesson back to waiting: the overlay goes, the next start of the element runs
    /// StartElement again, and a completion no longer counts until then.
    /// </summary>
    public void CancelledElement()
    {
        if (CurrentElement is not { } element)
            return;

        SetOverlayState(false);
        element.OnTutorialElementStarted -= StartElement;
        element.OnTutorialElementStarted += StartElement;
        element.OnTutorialElementCompleted -= ProgressTutorial;
    }

    public void ProgressTutorial()
    {
        if (CurrentState is not { } state)
            return;

        // Drops waits queued for the state being left. It must precede the After call below, or it
        // would cancel the next set-up too.
        StopRoutines();
        state.tutorialElement.OnTutorialElementCompleted -= ProgressTutorial;
        state.OnTutorialElementCompleted.Raise();
        // Reported before the index moves, so the first element is sent as 0.
        AnalyticsController.TutorialProgressed(tutorialStateIndex, tutorialState);
        tutorialStateIndex++;
        // With three states, completing the last moves the index from 2 to 3, CurrentState becomes
        // null and the lesson ends.
        if (CurrentState is null)
            CompleteTutorial();
        else
            After(Wait.EndOfFrame, SetUpCurrentState);
    }

    public void SkipTutorialStep(int by)
    {
        if (CurrentElement is not { } element)
            return;

        // Detached so that completing the element does not also advance the lesson by one: from
        // index 1, a skip by 2 lands on 3, not 4.
        element.OnTutorialElementCompleted -= ProgressTutorial;
        element.CompleteElement();
        tutorialStateIndex += by;
        After(Wait.EndOfFrame, SetUpCurrentState);
    }

    public void CompleteTutorial()
    {
        if (isFinished)
            return;

        // Set before any event is raised, so a listener that ends the lesson again returns at
        // once.
        isFinished = true;
        HideOpeningText();
        OnTutorialCompleted.Raise();
        tutorialOverlay.Clear();
        // The listeners of OnTutorialCompleted have run before these flags are recorded;
        // ForceComplete records them first.
        SetTutorialProgression();
        AnalyticsController.TutorialCompleted(tutorialState);
        ReleaseElements();
    }

    public void ForceComplete()
    {
        if (isFinished)
            return;

        // The overlay may be another lesson's.
        var isShown = CurrentElement is { IsStarted: true };
        HideOpeningText();
        // A lesson that is not live still raises its start event, so listeners see a start before
        // the completion.
        if (!IsLive)
            OnTutorialStarted.Raise();
        // Goes through ProgressTutorial if that is subscribed, so the index may have moved on when
        // this returns.
        CurrentElement?.CompleteElement();

        // Completing the last element has finished the lesson already; any other has queued a state that must not appear.
        if (isFinished)
            return;

        isFinished = true;
        // Cancels the set-up of the next state that ProgressTutorial may have queued.
        StopRoutines();
        // Handlers go before CancelElement; otherwise CancelledElement would answer the cancel by
        // subscribing to the element's start again.
        ReleaseElements();
        CurrentElement?.CancelElement();
        if (isShown)
            tutorialOverlay.Clear();
        SetTutorialProgression();
        OnTutorialCompleted.Raise();
    }

    public void SetOverlayState(bool state) => tutorialOverlay.Object.SetActive(state);

    /// <summary>
    /// Only rewinds the index and hides the overlay; isFinished, IsInitalized and the saved flags
    /// stay as they are.
    /// </summary>
    public void ClearTutorialStates()
    {
        tutorialStateIndex = 0;
        SetOverlayState(false);
    }

    public void SetTutorialProgression() => TutorialProgress.Complete(tutorialState);

    public void DisplayOverlayLocalizedText(string? key) => tutorialOverlay.DisplayText(LocalizationController.Text(key));

    protected override void OnCreate()
    {
        DeviceDetector.OnControllerChange += NameOtherControls;
        if (tutorialStoryQuestStep is null)
            return;

        tutorialStoryQuestStep.OnActivationStepChange += OnTutorialQuestStepChanged;
        QuestsManager.Instance.OnQuestStepCompletedStarted += OnCompletedStarted;
    }

    protected override void OnDestroy()
    {
        DeviceDetector.OnControllerChange -= NameOtherControls;
        tutorialStoryQuestStep?.OnActivationStepChange -= OnTutorialQuestStepChanged;
        // Read through Current, which may be null, so that teardown also works when the manager is
        // already gone.
        QuestsManager.Current?.OnQuestStepCompletedStarted -= OnCompletedStarted;
    }

    private static IEnumerator<Wait> WaitThen(Wait wait, Action action)
    {
        yield return wait;
        action();
    }

    /// <summary>A lesson that is switched off cannot wait, so it acts at once.</summary>
    private void After(Wait wait, Action action)
    {
        if (IsLive)
            StartRoutine(WaitThen(wait, action));
        else
            action();
    }

    private void NameOtherControls()
    {
        // Without a gamepad text both devices share one description, so there is nothing to
        // redraw.
        if (tutorialOverlay.IsLive && CurrentState is { gamepadDescription: not null, tutorialElement.IsStarted: true } state)
            DisplayOverlayLocalizedText(state.Description);
    }

    private void OnTutorialQuestStepChanged(bool active)
    {
        if (shouldInitTutorialOnQuestStepActivation && active && !IsInitalized)
            Init();
    }

    private void OnCompletedStarted(StoryQuestStep step)
    {
        // A lesson that was never initialized is left alone when its step completes.
        if (shouldCompleteOnquestStepDeactivation && step == tutorialStoryQuestStep && IsInitalized)
            ForceComplete();
    }

    private void SetUpCurrentState()
    {
        if (CurrentState is not { } state)
            return;

        if (state.autoStart)
        {
            StartElement();
            return;
        }

        // The lesson now waits out of sight. Old handlers are released first so that setting up
        // the same element twice does not stack them. This is the one place that listens for a
        // cancel, so an autoStart element does not return to waiting.
        SetOverlayState(false);
        Release(state.tutorialElement);
        state.tutorialElement.OnTutorialElementStarted += StartElement;
        state.tutorialElement.OnTutorialElementCancel += CancelledElement;
    }

    private void Shine(TutorialElement element)
    {
        if (!element.DisplayShining || buttonShineEffect is null)
            return;

        buttonShineEffect.Object.SetActive(true);
        // The shine falls on the hole in the overlay when the element names no target of its own.
        buttonShineEffect.SetShineEffectTarget(element.ShineTarget ?? element.HolePosition, element.ShineSpeed);
        element.OnTutorialElementCompleted -= buttonShineEffect.RemoveShineEffectFromTarget;
        element.OnTutorialElementCompleted += buttonShineEffect.RemoveShineEffectFromTarget;
    }

    private void HideOpeningText()
    {
        if (shouldShowTextOnInitalize)
            PopupWindowsManager.Instance.HidePopup(PopupType.MobileTutorial);
    }

    private void ReleaseElements()
    {
        foreach (var state in tutorialStates)
            Release(state.tutorialElement);
    }

    /// <summary>
    /// Removing a handler that is not attached does nothing, so this can be called in any phase of
    /// the lesson.
    /// </summary>
    private void Release(TutorialElement element)
    {
        element.OnTutorialElementStarted -= StartElement;
        element.OnTutorialElementCancel -= CancelledElement;
        element.OnTutorialElementCompleted -= ProgressTutorial;
        if (buttonShineEffect is not null)
            element.OnTutorialElementCompleted -= buttonShineEffect.RemoveShineEffectFromTarget;
    }
}
