namespace Verdane.Game.Application;

/// <summary>The kinds of device that the game can be steered with.</summary>
public enum ControllerType
{
    None = 0,
    Oculus = 1,
    Pico4 = 2,
    Pico3 = 3,
    ViveWand = 4,
    Knuckles = 5,
    WindowsMixedReality = 6,
    Keyboard = 7,
    Gamepad = 8,
}
