namespace Verdane.Game.Appearance;

/// <summary>The texture or colour of each style, for every material whose name contains that of the reference.</summary>
public sealed class MaterialStyleVariants
{
    [Wired] internal Material material;
    internal List<IdToData<int, Texture>> textureVariants = [];
    internal List<IdToData<int, Color>> colorVariants = [];

    public bool Drives(Material other) => other.Name.Contains(material.Name, StringComparison.Ordinal);

    public Texture? FindTexture(int styleId) => textureVariants.Find(entry => entry.identificator == styleId)?.data;

    public Color? FindColor(int styleId) => colorVariants.Find(entry => entry.identificator == styleId)?.data;
}
