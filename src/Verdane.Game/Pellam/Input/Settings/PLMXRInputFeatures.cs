/*
 * Numbers the device features that a button can be bound to. PLMXRInputController uses each value
 * as an index into its table, so the two orders must match, and it treats values from
 * PrimaryAxis2DUp on as directions of an axis.
 */
namespace Verdane.Game.Pellam;

/// <summary>The features of a tracked device that can feed a button.</summary>
public enum PLMXRInputFeatures
{
    None = 0,
    MenuButton = 1,
    Trigger = 2,
    Grip = 3,
    TriggerPressed = 4,
    GripPressed = 5,
    PrimaryButton = 6,
    PrimaryTouch = 7,
    SecondaryButton = 8,
    SecondaryTouch = 9,
    Primary2DAxisTouch = 10,
    Primary2DAxisClick = 11,
    Secondary2DAxisTouch = 12,
    Secondary2DAxisClick = 13,
    PrimaryAxis2DUp = 14,
    PrimaryAxis2DDown = 15,
    PrimaryAxis2DLeft = 16,
    PrimaryAxis2DRight = 17,
    SecondaryAxis2DUp = 18,
    SecondaryAxis2DDown = 19,
    SecondaryAxis2DLeft = 20,
    SecondaryAxis2DRight = 21,
}
