namespace Verdane.Game.Items;

/// <summary>A further template that is pooled together with an item.</summary>
public sealed record ItemPoolData(Template Prefab, int InitialCount, int MaxCount);
