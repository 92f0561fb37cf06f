namespace Verdane.Game.Pellam;

/// <summary>What feeds the buttons of one family of controllers, and how far each must go to count as pressed.</summary>
public sealed class PLMInputSettings : DataAsset
{
    /// <summary>Anything but the primary axis means the secondary one.</summary>
    public InputAxes JoystickAxis { get; init; }

    /// <inheritdoc cref="JoystickAxis"/>
    public InputAxes TrackPadAxis { get; init; }

    public PLMXRInputFeatures Primary { get; init; } = PLMXRInputFeatures.PrimaryButton;

    public PLMXRInputFeatures Secondary { get; init; } = PLMXRInputFeatures.SecondaryButton;

    public PLMXRInputFeatures Menu { get; init; } = PLMXRInputFeatures.MenuButton;

    public PLMXRInputFeatures PrimaryTouch { get; init; } = PLMXRInputFeatures.PrimaryTouch;

    public PLMXRInputFeatures SecondaryTouch { get; init; } = PLMXRInputFeatures.SecondaryTouch;

    public PLMXRInputFeatures JoystickButton { get; init; } = PLMXRInputFeatures.Primary2DAxisClick;

    /// <summary>The features that are directions of an axis count only while this is pressed.</summary>
    public PLMXRInputFeatures TrackPadButton { get; init; } = PLMXRInputFeatures.Secondary2DAxisClick;

    public PLMXRInputFeatures JoystickTouch { get; init; } = PLMXRInputFeatures.Primary2DAxisTouch;

    public PLMXRInputFeatures TrackPadTouch { get; init; } = PLMXRInputFeatures.Secondary2DAxisTouch;

    public bool GripUseAnalog { get; init; } = true;

    public bool TriggerUseAnalog { get; init; } = true;

    public float GripThreshold { get; init; } = 0.7f;

    public bool GripUseReleaseThreshold { get; init; }

    public float GripReleaseThreshold { get; init; } = 0.7f;

    /// <summary>Whether the grip must fall below its threshold before it can be pressed again.</summary>
    public bool GripRequireReset { get; init; }

    public float TriggerThreshold { get; init; } = 0.7f;

    public bool TriggerUseReleaseThreshold { get; init; }

    public float TriggerReleaseThreshold { get; init; } = 0.7f;

    /// <inheritdoc cref="GripRequireReset"/>
    public bool TriggerRequireReset { get; init; }

    public float Axis2DUpThreshold { get; init; } = 0.7f;

    public float Axis2DDownThreshold { get; init; } = 0.7f;

    public float Axis2DLeftThreshold { get; init; } = 0.7f;

    public float Axis2DRighThreshold { get; init; } = 0.7f;
}
