/*
 * Gives each position and rotation axis a bit, so that they combine: PosX | RotY is 17.
 */
namespace Verdane.Game.Pellam;

[Flags]
public enum LockOptions
{
    None = 0,
    PosX = 1,
    PosY = 2,
    PosZ = 4,
    RotX = 8,
    RotY = 16,
    RotZ = 32,
}
