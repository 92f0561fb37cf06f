namespace Verdane.Engine.UI;

/// <summary>
/// A control that is clicked. One that appears under a finger, or as a key is on its way down, is not what that press was meant for, so
/// only a press counts that begins once the player can have seen it.
/// </summary>
public class Button : Control, ITapTarget
{
    private const float SecondsToSee = 0.4f;

    private bool wasDrawn;

    /// <summary>Hitches count, as the player sees it meanwhile. Never, until then.</summary>
    private float seenSince = float.PositiveInfinity;

    private bool isPressMeant;

    public WiredEvent Clicked { get; } = new();

    /// <summary>Runs just before <see cref="Clicked"/>, for a click sound. It does not count as something the button does.</summary>
    public Action? Feedback { get; set; }

    /// <summary>Whether a press would count now: it is usable, and has been there for a moment.</summary>
    public bool IsReady => IsUsable && Time.UnscaledNow >= seenSince + SecondsToSee;

    public override void OnPress(UiPointer pointer)
    {
        isPressMeant = IsReady && (pointer.Beam is not null || !Pointers.IsSecondTap(pointer.Position));
        base.OnPress(pointer);
    }

    public virtual void OnTap(UiPointer pointer)
    {
        if (!isPressMeant)
            return;
        Pointers.NoteTap(this, pointer.Position);
        Submit();
    }

    public sealed override void Submit()
    {
        if (IsReady)
            Click();
    }

    /// <summary>Does what the button is for.</summary>
    protected virtual void Click()
    {
        Feedback?.Invoke();
        Clicked.Raise();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        (wasDrawn, seenSince) = (false, float.PositiveInfinity);
    }

    protected override void OnBeforeRender()
    {
        base.OnBeforeRender();

        // What is drawn in one frame is on the screen when the next begins.
        if (wasDrawn)
            seenSince = MathF.Min(seenSince, Time.UnscaledNow);
        wasDrawn = true;
    }
}
