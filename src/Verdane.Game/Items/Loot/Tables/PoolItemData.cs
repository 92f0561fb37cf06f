namespace Verdane.Game.Items;

/// <summary>An entry of a loot pool.</summary>
public sealed record PoolItemData(Item Item, int Weight, RarityType Rarity, MinMax<int> AmountRange, int AmountMultiplier = 1);
