/*
 * Names the ways a weapon reloads; the preference store holds their numbers.
 */
namespace Verdane.Game.Save;

public enum WeaponReloadMode
{
    Arcade = 0,
    Realistic = 1,
}
