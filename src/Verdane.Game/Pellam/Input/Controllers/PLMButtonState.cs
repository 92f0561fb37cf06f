namespace Verdane.Game.Pellam;

/// <summary>A button as of the last update.</summary>
public record struct PLMButtonState
{
    public bool Active;

    /// <summary>It went down in the last update.</summary>
    public bool JustActivated;

    /// <summary>It went up in the last update.</summary>
    public bool JustDeactivated;

    /// <summary>How far a grip or trigger is squeezed; 0 for every other button.</summary>
    public float Value;

    /// <summary>Begins an update: only whether the button is held carries over.</summary>
    public void Reset() => this = new PLMButtonState { Active = Active };

    public void Set(bool pressed)
    {
        JustActivated |= pressed && !Active;
        JustDeactivated |= !pressed && Active;
        Active = pressed;
    }
}
