/*
 * Goes to a gun part's Animate beside its share of travel.
 */
namespace Verdane.Game.Pellam;

public enum CycleDirection
{
    Backward = 0,
    Forward = 1,
}
