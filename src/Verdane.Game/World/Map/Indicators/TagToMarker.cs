namespace Verdane.Game.World;

/// <summary>The indicator for objects with a tag, and how many are made in advance.</summary>
public sealed record TagToMarker(GameTags Tag, Template Prefab, int AmountToPool);
