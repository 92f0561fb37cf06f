namespace Verdane.Engine.Input;

/// <summary>A lone stick and a surface to slide on, for on-screen controls that should not pose as a gamepad.</summary>
internal sealed class JoystickDevice : InputDevice
{
    public JoystickDevice()
        : base("Joystick")
    {
        Add(ControlKind.Vector2, "stick");
        Add(ControlKind.Motion, "delta");
    }

    protected override bool SpringsBack(InputControl control) => control.Kind != ControlKind.Motion;
}
