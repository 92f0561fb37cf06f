namespace Verdane.Game.UI;

/// <summary>A loaded look of text, and the ids it serves.</summary>
public sealed record LoadedFontMaterialPreset(List<FontMaterialId> SupportedMaterialIds, TextLook Material);
