/*
 * Builds the gamepad's controls under the names that binding paths look up, and gives direct
 * access to the sticks and, by enum value, to the buttons.
 */
namespace Verdane.Engine.Input;

/// <summary>A gamepad: two sticks (y up), two analogue triggers and the buttons.</summary>
public sealed class GamepadDevice : InputDevice
{
    private readonly InputControl[] buttons;

    public GamepadDevice()
        : base("Gamepad")
    {
        LeftStick = Add(ControlKind.Vector2, "leftStick");
        RightStick = Add(ControlKind.Vector2, "rightStick");
        // The indexer uses the enum value as the array index, so GamepadButton must run from zero
        // without gaps.
        buttons = [.. Enum.GetValues<GamepadButton>().Select(button => Add(ControlKind.Button, NameOf(button)))];
    }

    public InputControl LeftStick { get; }

    public InputControl RightStick { get; }

    public InputControl this[GamepadButton button] => buttons[(int)button];

    /// <summary>
    /// Includes the sticks, which the base class would leave deflected on ReleaseAll.
    /// </summary>
    protected override bool SpringsBack(InputControl control) => true;

    /// <summary>
    /// The ranges follow the enum's order: South becomes "buttonSouth", Up "dpad/Up", and
    /// LeftShoulder keeps its name.
    /// </summary>
    private static string NameOf(GamepadButton button) => button switch
    {
        <= GamepadButton.North => $"button{button}",
        <= GamepadButton.Right => $"dpad/{button}",
        _ => button.ToString(),
    };
}
