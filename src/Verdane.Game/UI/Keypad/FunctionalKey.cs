namespace Verdane.Game.UI;

/// <summary>What a key of the on-screen keyboard does instead of typing.</summary>
public enum FunctionalKey
{
    None = 0,
    Backspace = 1,
    Confirm = 2,
    Back = 3,
}
