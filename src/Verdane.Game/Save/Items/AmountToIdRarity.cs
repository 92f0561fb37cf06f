/*
 * Ties an amount to an id and one rarity, or to every rarity when rarityType is -1.
 */
namespace Verdane.Game.Save;

public sealed class AmountToIdRarity : AmountToId
{
    public RarityType rarityType;
}
