namespace Verdane.Game.World;

/// <summary>What a keypad's display is showing.</summary>
public enum KeypadCodeState
{
    Idle = 0,
    WrongCode = 1,
    CorrectCode = 2,
}
