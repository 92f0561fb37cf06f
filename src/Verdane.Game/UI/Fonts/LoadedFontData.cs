namespace Verdane.Game.UI;

/// <summary>A typeface and its looks, ready for use.</summary>
public sealed record LoadedFontData(FontData FontInfo, Typeface FontAsset, List<LoadedFontMaterialPreset> MaterialPresets);
