namespace Verdane.Game.Foundation;

/// <summary>A typeface and its looks, ready for use.</summary>
public sealed record LoadedFontData(FontData FontInfo, Typeface FontAsset, List<LoadedFontMaterialPreset> MaterialPresets);
