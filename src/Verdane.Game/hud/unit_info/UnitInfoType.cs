/*
 * Kinds of unit info, numbered from 1, so default matches none.
 */
namespace Verdane.Game.Hud;

public enum UnitInfoType
{
    Damage = 1,
    Exp = 2,
    Standout = 3,
    Currency = 4,
    ShootingTargetPoint = 5,
    Headshot = 6,
    Critical = 7,
}
