/*
 * Tells two headset modes apart by fixed numbers that survive reordering.
 */
namespace Verdane.Game.Pellam;

public enum VRMode
{
    Legacy = 0,
    XRPlugin = 1,
}
