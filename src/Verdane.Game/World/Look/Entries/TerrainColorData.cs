namespace Verdane.Game.World;

/// <summary>The ground.</summary>
public sealed class TerrainColorData(Material material) : TintedMaterialData(material);
