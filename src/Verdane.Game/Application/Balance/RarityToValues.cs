namespace Verdane.Game.Application;

/// <summary>The multiplier of one rarity.</summary>
public sealed record RarityToValues(RarityType Type, float Multiplier);
