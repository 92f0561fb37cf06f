namespace Verdane.Engine.Input;

/// <summary>The modifier keys held during a keystroke.</summary>
[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Control, or the command key that stands for it on some systems.</summary>
    Ctrl = 2,
    Alt = 4,
}
