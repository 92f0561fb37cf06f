/*
 * Selects the rarity table, for materials or for weapons, that PricesContainer multiplies by.
 */
namespace Verdane.Game.Application;

public enum MultiplierType
{
    MaterialData = 0,
    Weapon = 1,
}
