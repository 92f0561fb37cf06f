namespace Verdane.Engine.Navigation;

/// <summary>The patches of one tile, not yet joined by gates, and their heights.</summary>
internal sealed record BakedTile(List<Patch> Patches, List<float> Heights);
