namespace Verdane.Game.Items;

/// <summary>Something that can end up on a hook, and how likely it is to.</summary>
public sealed record FishingChance(Item Item, float CatchChance);
