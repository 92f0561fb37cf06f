/*
 * Moves one tutorial element between idle and started. StartElement sets IsStarted, switches the
 * additional effects on and raises the start event, either directly or through one of the two
 * delayed starts. CompleteElement and CancelElement switch the effects off and raise their own
 * events, but only while IsStarted is true, so whichever comes second does nothing.
 */
namespace Verdane.Game.Quests;

/// <summary>Something on the screen that a lesson points at. Each start ends in at most one completion or cancellation.</summary>
public class TutorialElement : Component
{
    private const float TutorialDelay = 0.121f;

    public readonly WiredEvent OnTutorialElementCompletedEvent = new();

    /// <summary>The key of the short hint beside the hand.</summary>
    internal string localizedText = "";

    internal Aligment aligment;
    internal Direction animationDirection;
    [Wired] internal UiRect holePosition;
    internal Sprite? holeShape;
    internal UiRect? hintPosition;
    internal float sizeMultiplier = 1;

    /// <summary>Zero scales the height as the width.</summary>
    internal float sizeMultiplierY;

    internal UiRect? secondaryHolePosition;
    internal Sprite? secondaryHoleShape;
    internal float sizeMultiplier2 = 1;
    internal float sizeMultiplierY2;
    internal UiRect? shineTarget;
    internal float shineSpeed = 3;
    internal bool displayShining;
    internal List<SceneObject> additionalEffects = [];

    public event Action? OnTutorialElementStarted;

    public event Action? OnTutorialElementCancel;

    public event Action? OnTutorialElementCompleted;

    public bool IsStarted { get; private set; }

    public virtual void StartElement()
    {
        SetStarted(true);
        OnTutorialElementStarted?.Invoke();
    }

    public void StartDelayed() => StartRoutine(StartNextFrame());

    /// <summary>
    /// Goes through CallAfter instead of StartRoutine, because this start must not depend on the
    /// component being enabled.
    /// </summary>
    public void StartDelayedEvenIfDisabled() => CallAfter(TutorialDelay, StartElement);

    public virtual void CompleteElement()
    {
        if (!IsStarted)
            return;

        // Cleared before the events are raised, so a handler that calls CompleteElement or
        // CancelElement in turn finds the element idle and cannot end it twice.
        SetStarted(false);
        OnTutorialElementCompleted?.Invoke();
        OnTutorialElementCompletedEvent.Raise();
    }

    public void CancelElement()
    {
        if (!IsStarted)
            return;

        SetStarted(false);
        OnTutorialElementCancel?.Invoke();
    }

    private void SetStarted(bool started)
    {
        IsStarted = started;
        foreach (var effect in additionalEffects)
            effect.SetActive(started);
    }

    private IEnumerator<Wait> StartNextFrame()
    {
        yield return Wait.Frame;
        // StartElement is virtual, so a derived element's own conditions for starting apply to a
        // delayed start too.
        StartElement();
    }
}
