/*
 * Decides whether the shot or the pump throws out the casing.
 */
namespace Verdane.Game.Pellam;

public enum PLMShotGunType
{
    Pump = 0,
    SemiAutomatic = 1,
}
