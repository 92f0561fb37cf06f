namespace Verdane.Game.UI;

/// <summary>Something a loot box may hold, and how likely it is, from 0 to 1.</summary>
public sealed record ItemProbabilityData(Sprite? ItemIcon, float Probability, MinMax<float>? Amount = null);
