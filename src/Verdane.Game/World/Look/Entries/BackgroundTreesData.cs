namespace Verdane.Game.World;

/// <summary>The conifers that close the view.</summary>
public sealed class BackgroundTreesData(Material material) : TintedMaterialData(material);
