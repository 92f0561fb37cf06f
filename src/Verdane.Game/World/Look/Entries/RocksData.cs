namespace Verdane.Game.World;

/// <summary>Boulders and crags.</summary>
public sealed class RocksData(Material material) : TintedMaterialData(material);
