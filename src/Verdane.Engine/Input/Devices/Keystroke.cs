namespace Verdane.Engine.Input;

/// <summary>A key going down or repeating, or else (with <see cref="Key.None"/>) a piece of typed text.</summary>
public readonly record struct Keystroke(Key Key, KeyModifiers Modifiers, string? Text = null, bool IsRepeat = false)
{
    public bool Shift => (Modifiers & KeyModifiers.Shift) != 0;

    public bool Ctrl => (Modifiers & KeyModifiers.Ctrl) != 0;
}
