/*
 * Tells two item wheels apart; the default value is Weapon.
 */
namespace Verdane.Game.Hud;

public enum ItemWheelType
{
    Weapon = 0,
    Usables = 1,
}
