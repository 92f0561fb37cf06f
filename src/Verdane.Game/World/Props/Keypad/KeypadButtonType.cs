namespace Verdane.Game.World;

/// <summary>The kinds of key on a keypad.</summary>
public enum KeypadButtonType
{
    Numeric = 0,
    Backspace = 1,
    Enter = 2,
}
