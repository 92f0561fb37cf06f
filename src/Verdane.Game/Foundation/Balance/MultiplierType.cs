/*
 * Two kinds of multiplier, numbered explicitly so that reordering them changes no value.
 */
namespace Verdane.Game.Foundation;

public enum MultiplierType
{
    MaterialData = 0,
    Weapon = 1,
}
