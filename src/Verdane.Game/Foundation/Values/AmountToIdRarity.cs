/*
 * Adds a rarity to the inherited id and amount.
 */
namespace Verdane.Game.Foundation;

public sealed class AmountToIdRarity : AmountToId
{
    public RarityType rarityType;
}
