/*
 * Pairs one rarity with its multiplier, as an immutable record compared by value.
 */
namespace Verdane.Game.Foundation;

public sealed record RarityToValues(RarityType Type, float Multiplier);
