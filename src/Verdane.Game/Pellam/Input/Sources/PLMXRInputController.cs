/*
 * Reads one hand's device by feature name and turns the values into axes, buttons and touches.
 * UpdateInput takes the axes, grip and trigger as they are, and passes each feature bound in
 * InputMap to IsPressed, which finds its name and way of reading in ButtonInfo.
 * CheckAdditionalFeature adds the condition that a direction of an axis needs the trackpad button,
 * by calling IsPressed once more for that button. A feature the device lacks gives a default value
 * or counts as not pressed.
 */
namespace Verdane.Game.Pellam;

/// <summary>Reads a controller straight from its device's features.</summary>
public sealed class PLMXRInputController : PLMController
{
    private const string PrimaryAxis = "Primary2DAxis";
    private const string SecondaryAxis = "Secondary2DAxis";

    /// <summary>In the order of <see cref="PLMXRInputFeatures"/>.</summary>
    private static readonly (string Feature, ButtonReadType Type)[] ButtonInfo =
    [
        ("", ButtonReadType.None),
        ("MenuButton", ButtonReadType.Binary),
        ("Trigger", ButtonReadType.Axis1D),
        ("Grip", ButtonReadType.Axis1D),
        ("TriggerPressed", ButtonReadType.Binary),
        ("GripPressed", ButtonReadType.Binary),
        ("PrimaryButton", ButtonReadType.Binary),
        ("PrimaryTouch", ButtonReadType.Binary),
        ("SecondaryButton", ButtonReadType.Binary),
        ("SecondaryTouch", ButtonReadType.Binary),
        ("Primary2DAxisTouch", ButtonReadType.Binary),
        ("Primary2DAxisClick", ButtonReadType.Binary),
        ("Secondary2DAxisTouch", ButtonReadType.Binary),
        ("Secondary2DAxisClick", ButtonReadType.Binary),
        (PrimaryAxis, ButtonReadType.Axis2DUp),
        (PrimaryAxis, ButtonReadType.Axis2DDown),
        (PrimaryAxis, ButtonReadType.Axis2DLeft),
        (PrimaryAxis, ButtonReadType.Axis2DRight),
        (SecondaryAxis, ButtonReadType.Axis2DUp),
        (SecondaryAxis, ButtonReadType.Axis2DDown),
        (SecondaryAxis, ButtonReadType.Axis2DLeft),
        (SecondaryAxis, ButtonReadType.Axis2DRight),
    ];

    public string JoystickAxisFeature => AxisFeature(InputMap.JoystickAxis);

    public string TrackPadAxisFeature => AxisFeature(InputMap.TrackPadAxis);

    /// <summary>Whether a feature counts as pressed; one that the device lacks does not.</summary>
    public bool IsPressed(XrDevice device, PLMXRInputFeatures feature, float threshold)
    {
        // The value is used as an index below. The table has 22 entries, so 21,
        // SecondaryAxis2DRight, is the last one accepted; a cast such as 22 ends here with a clear
        // message.
        if (feature < 0 || (int)feature >= ButtonInfo.Length)
            throw new ArgumentException($"The value {(int)feature} of the button is out of the supported range.", nameof(feature));

        var (name, type) = ButtonInfo[(int)feature];
        // The device is asked first, so the trackpad button is looked at only for a feature that
        // exists.
        if (!device.TryRead(name, out var value) || !CheckAdditionalFeature(feature))
            return false;

        // The threshold argument matters only to Axis1D; directions take theirs from InputMap,
        // where down and left are stored as positive numbers and negated here. With the default
        // 0.7, a Y of -0.8 is down since -0.8 <= -0.7, and exactly 0.7 is already up.
        return type switch
        {
            ButtonReadType.Binary => value.IsOn,
            ButtonReadType.Axis1D => value.Number >= threshold,
            ButtonReadType.Axis2DUp => value.Vector2.Y >= InputMap.Axis2DUpThreshold,
            ButtonReadType.Axis2DDown => value.Vector2.Y <= -InputMap.Axis2DDownThreshold,
            ButtonReadType.Axis2DLeft => value.Vector2.X <= -InputMap.Axis2DLeftThreshold,
            ButtonReadType.Axis2DRight => value.Vector2.X >= InputMap.Axis2DRighThreshold,
            _ => false,
        };
    }

    /// <summary>A direction of an axis counts only while the trackpad is pressed.</summary>
    public bool CheckAdditionalFeature(PLMXRInputFeatures feature) =>
        feature < PLMXRInputFeatures.PrimaryAxis2DUp || IsPressed(InputMap.TrackPadButton);

    protected override void UpdateInput()
    {
        // InputMap picks the axis for each, so both can read the same one if it names the same
        // axis twice.
        JoystickAxis = Read(JoystickAxisFeature).Vector2;
        TrackpadAxis = Read(TrackPadAxisFeature).Vector2;
        Grip = Read("Grip").Number;
        Trigger = Read("Trigger").Number;
        PrimaryButton = IsPressed(InputMap.Primary);
        PrimaryTouch = IsPressed(InputMap.PrimaryTouch);
        SecondaryButton = IsPressed(InputMap.Secondary);
        SecondaryTouch = IsPressed(InputMap.SecondaryTouch);
        MenuButton = IsPressed(InputMap.Menu);
        JoystickClicked = IsPressed(InputMap.JoystickButton);
        TrackPadClicked = IsPressed(InputMap.TrackPadButton);
        JoystickTouch = IsPressed(InputMap.JoystickTouch);
        TrackPadTouch = IsPressed(InputMap.TrackPadTouch);

        // These devices report no nearness of their own, and no thumb but through what it rests on.
        TriggerTouch = TriggerNearTouch = Read("IndexTouch").IsOn;
        // Built from the four touches set above, so it has to come after them.
        ThumbTouch = ThumbNearTouch = PrimaryTouch || SecondaryTouch || TrackPadTouch || JoystickTouch;
    }

    private static string AxisFeature(InputAxes axis) => axis == InputAxes.Primary2DAxis ? PrimaryAxis : SecondaryAxis;

    /// <summary>
    /// An absent feature yields a default value, so the state does not keep a reading from an
    /// earlier device.
    /// </summary>
    private InputValue Read(string feature) => Device.TryRead(feature, out var value) ? value : default;

    /// <summary>
    /// A Trigger or Grip bound as a button is measured against this common press point, not against
    /// the GripThreshold or TriggerThreshold of the map.
    /// </summary>
    private bool IsPressed(PLMXRInputFeatures feature) => IsPressed(Device, feature, InputControl.PressPoint);
}
