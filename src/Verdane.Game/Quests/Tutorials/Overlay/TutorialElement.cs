/*
 * Holds what the overlay needs to point at a target, and a started flag that governs the element's
 * life cycle. StartElement sets the flag, switches the additional effects on and tells its
 * subscribers. CompleteElement and CancelElement undo this and raise their own events, but do
 * nothing unless the element is started. Delayed starts end in the virtual StartElement, so a
 * subclass's override applies to them too.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Quests;

/// <summary>Something on the screen that a lesson points at. Each start ends in at most one completion or cancellation.</summary>
public class TutorialElement : Component
{
    private const float TutorialDelay = 0.121f;

    public readonly WiredEvent OnTutorialElementCompletedEvent = new();

    internal List<SceneObject> additionalEffects = [];

    public event Action? OnTutorialElementStarted;

    public event Action? OnTutorialElementCancel;

    public event Action? OnTutorialElementCompleted;

    /// <summary>The key of the short hint beside the hand.</summary>
    public string LocalizedText { get; internal set; } = "";

    public Aligment AligmentData { get; internal set; }
    public Direction AnimationDirection { get; internal set; }
    [Wired] public UiRect HolePosition { get; internal set; }
    public Sprite? HoleShape { get; internal set; }
    /// <summary>
    /// Where the hand taps. When null, the overlay uses HolePosition instead.
    /// </summary>
    public UiRect? HintPosition { get; internal set; }
    /// <summary>
    /// A factor on the target's width. The overlay draws no main hole at zero or below.
    /// </summary>
    public float SizeMultiplier { get; internal set; } = 1;

    /// <summary>Zero scales the height as the width.</summary>
    public float SizeMultiplierY { get; internal set; }

    public UiRect? SecondaryHolePosition { get; internal set; }
    public Sprite? SecondaryHoleShape { get; internal set; }
    public float SizeMultiplier2 { get; internal set; } = 1;
    /// <summary>
    /// Zero again means the width's factor: 1.5 with 0 here gives a hole 1.5 times the target both
    /// ways.
    /// </summary>
    public float SizeMultiplierY2 { get; internal set; }
    public UiRect? ShineTarget { get; internal set; }
    public float ShineSpeed { get; internal set; } = 3;
    public bool DisplayShining { get; internal set; }

    /// <summary>
    /// The attribute lets callers use SecondaryHolePosition without a null check once this is true.
    /// </summary>
    [MemberNotNullWhen(true, nameof(SecondaryHolePosition))]
    public bool UseSecondaryHole => SecondaryHolePosition is not null;

    public bool IsStarted { get; private set; }

    public virtual void StartElement()
    {
        SetStarted(true);
        OnTutorialElementStarted?.Invoke();
    }

    public void StartDelayed() => StartRoutine(StartNextFrame());

    public void StartDelayedEvenIfDisabled() => CallAfter(TutorialDelay, StartElement);

    public virtual void CompleteElement()
    {
        if (!IsStarted)
            return;

        // The flag falls before the events are raised, so a handler that completes or cancels the
        // element again changes nothing.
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
        StartElement();
    }
}
