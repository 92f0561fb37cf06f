/*
 * Numbers the side activities, with None as the value when unset.
 */
namespace Verdane.Game.Save;

public enum SideActivityType
{
    None = 0,
    DestroyingNests = 1,
    Climbing = 2,
    MetalDetector = 3,
    TreasureHunt = 4,
    ShortCircuitSwitchboard = 5,
}
