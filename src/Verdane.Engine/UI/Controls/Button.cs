namespace Verdane.Engine.UI;

/// <summary>A control that is clicked.</summary>
public class Button : Control, ITapTarget
{
    public WiredEvent Clicked { get; } = new();

    /// <summary>Runs just before <see cref="Clicked"/>, for a click sound. It does not count as something the button does.</summary>
    public Action? Feedback { get; set; }

    public virtual void OnTap(UiPointer pointer) => Submit();

    public override void Submit()
    {
        if (IsUsable)
        {
            Feedback?.Invoke();
            Clicked.Raise();
        }
    }
}
