namespace Verdane.Game.Appearance;

/// <summary>The materials that one style category drives.</summary>
public sealed class CharacterMaterialStyleVariants : DataAsset
{
    internal List<MaterialStyleVariants> variants = [];
}
