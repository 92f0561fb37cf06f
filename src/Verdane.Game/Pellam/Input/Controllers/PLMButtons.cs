/*
 * Numbers the buttons from 0 without gaps, because PLMController uses each value as an index into
 * its arrays of button states.
 */
namespace Verdane.Game.Pellam;

/// <summary>The buttons of a controller of any family.</summary>
public enum PLMButtons
{
    Grip = 0,
    Trigger = 1,
    Primary = 2,
    PrimaryTouch = 3,
    Secondary = 4,
    SecondaryTouch = 5,
    Menu = 6,
    JoystickButton = 7,
    TrackPadButton = 8,
    JoystickTouch = 9,
    TriggerTouch = 10,
    ThumbTouch = 11,
    TriggerNearTouch = 12,
    ThumbNearTouch = 13,
    TrackPadLeft = 14,
    TrackPadRight = 15,
    TrackPadUp = 16,
    TrackPadDown = 17,
    TrackPadTouch = 18,
}
