/*
 * Decides whether a pull fires once, three times or until release.
 */
namespace Verdane.Game.Pellam;

public enum FireType
{
    Single = 0,
    ThreeRoundBurst = 1,
    Automatic = 2,
}
