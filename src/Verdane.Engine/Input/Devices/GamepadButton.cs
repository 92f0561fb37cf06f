namespace Verdane.Engine.Input;

/// <summary>A gamepad's buttons. The four face buttons are named by where they sit.</summary>
public enum GamepadButton
{
    South,
    East,
    West,
    North,
    Up,
    Down,
    Left,
    Right,
    LeftShoulder,
    RightShoulder,
    LeftTrigger,
    RightTrigger,
    LeftStickPress,
    RightStickPress,
    Start,
    Select,
}
