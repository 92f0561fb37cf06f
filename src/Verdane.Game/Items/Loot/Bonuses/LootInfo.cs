namespace Verdane.Game.Items;

/// <summary>An object to drop, and what it gives when that is not simply itself.</summary>
public sealed record LootInfo(Template Collectible, List<Item>? CustomItemsToGather = null);
