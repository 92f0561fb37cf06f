namespace Verdane.Game.Quests;

/// <summary>Teaches one control: using it completes the lesson, and a player who does not is shown a hint after a while.</summary>
public abstract class BaseControlsTutorial : Component
{
    public readonly WiredEvent OnTutorialCompletedEvent = new();

    internal float idleTime;
    internal PressHoldController? tutorialIndicator;
    internal TutorialProgressionState tutorialProgressionState;
    internal TutorialProgressionState requiredStateToRunTutorial;
    [Wired] internal TutorialController tutorialController;
    [Wired] internal ActionReference inputReference;

    /// <summary>What does the same on another device.</summary>
    internal ActionReference? otherInput;

    /// <summary>Whether the hint was shown, or is no longer needed.</summary>
    private bool tutorialEnabled;

    private float time;

    private bool IsCompleted => TutorialProgress.IsCompleted(tutorialProgressionState);

    public void OnTutorialComplited()
    {
        TutorialProgress.Complete(tutorialProgressionState);
        Stop();
        OnTutorialCompletedEvent.Raise();
    }

    protected override void OnCreate()
    {
        tutorialEnabled = IsCompleted;
        if (tutorialEnabled)
            Stop();
    }

    protected override void OnEnable()
    {
        inputReference.Action?.Performed += CompleteTutorial;
        otherInput?.Action?.Performed += CompleteTutorial;
    }

    protected override void OnDisable()
    {
        inputReference.Action?.Performed -= CompleteTutorial;
        otherInput?.Action?.Performed -= CompleteTutorial;
    }

    protected override void OnFrame()
    {
        time += Time.Delta;
        if (time > idleTime && !tutorialEnabled && TutorialProgress.IsCompleted(requiredStateToRunTutorial)
            && !NPCTalkController.IsAnyNPCTalking)
        {
            OnHintChanged(isShown: true);
            tutorialController.Init();
            tutorialEnabled = true;
            tutorialIndicator?.StartAnimating();
        }
        else if (tutorialEnabled && IsCompleted)
        {
            Stop();
            OnHintChanged(isShown: false);
        }
    }

    protected virtual void OnHintChanged(bool isShown) { }

    private void CompleteTutorial(BoundAction action)
    {
        // A stick that points at a weapon, or moves the map, shows the player nothing of what it does in play.
        if (HUDManager.Current is { IsAnyWindowOpened: true })
            return;

        if (!IsCompleted)
            OnTutorialComplited();
        OnHintChanged(isShown: false);
    }

    private void Stop()
    {
        Enabled = false;
        tutorialIndicator?.Object.SetActive(false);
    }
}
