namespace Verdane.Game.Appearance;

/// <summary>A style category, and the materials that it drives.</summary>
public sealed record CharacterStyleCategoryVariants(StyleCategory Category, CharacterMaterialStyleVariants MaterialStyleVariants);
