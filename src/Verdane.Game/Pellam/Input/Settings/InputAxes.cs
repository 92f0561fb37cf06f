/*
 * Picks which two-dimensional axis of a device feeds a stick or trackpad.
 */
namespace Verdane.Game.Pellam;

public enum InputAxes
{
    None = 0,
    Primary2DAxis = 1,
    Secondary2DAxis = 2,
}
