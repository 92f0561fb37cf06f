namespace Verdane.Game.World;

/// <summary>The icon for objects with a tag, and how many idle ones are kept.</summary>
public sealed record TagToIcon(GameTags Tag, Template Icon, int AmountToPool);
