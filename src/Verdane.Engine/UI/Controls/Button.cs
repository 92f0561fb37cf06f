namespace Verdane.Engine.UI;

/// <summary>A control that is clicked.</summary>
public class Button : Control, ITapTarget
{
    private bool wasUsable = true;

    public WiredEvent Clicked { get; } = new();

    /// <summary>Runs just before <see cref="Clicked"/>, for a click sound. It does not count as something the button does.</summary>
    public Action? Feedback { get; set; }

    /// <summary>A press that began before the button could be used was meant for something else.</summary>
    public virtual void OnTap(UiPointer pointer)
    {
        if (wasUsable)
            Submit();
    }

    public override void OnPress(UiPointer pointer)
    {
        wasUsable = IsUsable;
        base.OnPress(pointer);
    }

    public override void Submit()
    {
        if (IsUsable)
        {
            Feedback?.Invoke();
            Clicked.Raise();
        }
    }
}
