namespace Verdane.Engine.Input;

/// <summary>A lone stick, for on-screen controls that should not pose as a gamepad.</summary>
internal sealed class JoystickDevice : InputDevice
{
    public JoystickDevice()
        : base("Joystick")
    {
        Add(ControlKind.Vector2, "stick");
    }

    protected override bool SpringsBack(InputControl control) => true;
}
