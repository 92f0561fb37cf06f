/*
 * Picks the mirror plane's normal, so X negates the x coordinate.
 */
namespace Verdane.Game.Pellam;

public enum MirrorAxis
{
    X = 0,
    Y = 1,
    Z = 2,
}
