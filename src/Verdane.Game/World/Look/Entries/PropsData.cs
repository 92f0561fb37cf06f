namespace Verdane.Game.World;

/// <summary>Buildings, roads and other scenery.</summary>
public sealed class PropsData(Material material) : TintedMaterialData(material);
