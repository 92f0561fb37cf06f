namespace Verdane.Game.World;

/// <summary>The crowns of broadleaved trees.</summary>
public sealed class TreesBrachesData(Material material) : TintedMaterialData(material);
