namespace Verdane.Game.World;

/// <summary>Items whose finish is not the usual one.</summary>
public sealed class ItemData(Material material) : TintedMaterialData(material);
