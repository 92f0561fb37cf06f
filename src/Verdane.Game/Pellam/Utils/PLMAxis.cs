/*
 * Six signed axis directions, which PLMUtilities.GetVector turns into vectors.
 */
namespace Verdane.Game.Pellam;

public enum PLMAxis
{
    X = 0,
    Y = 1,
    Z = 2,
    NegX = 3,
    NegY = 4,
    NegZ = 5,
}
