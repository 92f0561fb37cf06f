namespace Verdane.Engine.UI;

/// <summary>A control that is on or off. It is marked while it is on.</summary>
public class Toggle : Control, ITapTarget
{
    public WiredEvent<bool> Changed { get; } = new();

    /// <summary>Runs when the player flips it, for a click sound.</summary>
    public Action? Feedback { get; set; }

    public bool IsOn
    {
        get => IsMarked;
        set
        {
            if (IsMarked != value)
            {
                IsMarked = value;
                Changed.Raise(value);
            }
        }
    }

    public void SetQuietly(bool on) => IsMarked = on;

    public virtual void OnTap(UiPointer pointer) => Submit();

    public override void Submit()
    {
        if (IsUsable)
        {
            Feedback?.Invoke();
            IsOn = !IsOn;
        }
    }
}
