namespace Verdane.Engine.Xr;

/// <summary>A tracked hand controller.</summary>
public sealed class XrHand : XrDevice
{
    internal const string GeneralLayout = "XRController";

    private readonly InputControl triggerPressed;
    private readonly InputControl gripPressed;

    public XrHand(bool isLeft)
        : base(GeneralLayout, "pointerPosition", "pointerRotation")
    {
        IsLeft = isLeft;
        Usage = isLeft ? "LeftHand" : "RightHand";
        Trigger = Add(ControlKind.Axis, "trigger");
        Grip = Add(ControlKind.Axis, "grip");
        Stick = Add(ControlKind.Vector2, "primary2DAxis", "joystick", "thumbstick");
        StickClick = Add(ControlKind.Button, "primary2DAxisClick", "joystickClicked", "thumbstickClicked");
        Primary = Add(ControlKind.Button, "primaryButton");
        Secondary = Add(ControlKind.Button, "secondaryButton");
        Menu = Add(ControlKind.Button, "menu", "menuButton");
        triggerPressed = Add(ControlKind.Button, "triggerPressed", "triggerButton");
        gripPressed = Add(ControlKind.Button, "gripPressed", "gripButton");
        Add(ControlKind.Axis, "gripForce");
        Add(ControlKind.Button, "triggerTouched", "indexTouch");
        Add(ControlKind.Button, "primaryTouch");
        Add(ControlKind.Button, "secondaryTouch");
        Add(ControlKind.Button, "primary2DAxisTouch");
        Add(ControlKind.Vector2, "secondary2DAxis", "trackpad");
        Add(ControlKind.Button, "secondary2DAxisClick", "trackpadClicked");
        Add(ControlKind.Button, "secondary2DAxisTouch", "trackpadTouched");
    }

    public bool IsLeft { get; }

    /// <summary>The layout of this very model, ending in "Controller", for bindings meant for it alone. Set before connecting.</summary>
    public string? Model { get; set; }

    /// <summary>Pulling it past the press point also presses <c>triggerPressed</c>.</summary>
    public InputControl Trigger { get; }

    /// <summary>Squeezing it past the press point also presses <c>gripPressed</c>.</summary>
    public InputControl Grip { get; }

    public InputControl Stick { get; }

    public InputControl StickClick { get; }

    public InputControl Primary { get; }

    public InputControl Secondary { get; }

    public InputControl Menu { get; }

    /// <summary>The grip doesn't count: it is closed for as long as the hand carries something.</summary>
    internal override bool IsPressed =>
        Trigger.IsDown || Primary.IsDown || Secondary.IsDown || Menu.IsDown || StickClick.IsDown;

    /// <summary>Sends one haptic impulse; a hand that is not connected feels nothing.</summary>
    public void Vibrate(float strength, float seconds)
    {
        if (IsConnected)
            XrSession.Runtime?.Vibrate(this, Scalar.Clamp(strength, 0f, 1f), seconds);
    }

    internal static bool IsModelName(string layout) => layout.EndsWith("Controller", StringComparison.OrdinalIgnoreCase);

    internal override bool HasLayout(string name) => base.HasLayout(name) || name.Equals(Model, StringComparison.OrdinalIgnoreCase);

    protected override void OnChanged(InputControl control)
    {
        if (control == Trigger)
            Set(triggerPressed, Trigger.IsDown);
        else if (control == Grip)
            Set(gripPressed, Grip.IsDown);
    }
}
