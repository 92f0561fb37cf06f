namespace Verdane.Game.UI;

/// <summary>A typeface: the languages and roles that it serves, and its looks.</summary>
public sealed class FontData : DataAsset
{
    [Wired] internal AssetReference<Typeface> fontReference;
    internal List<Language> supportedLanguages = [];
    internal List<FontId> supportedFontIds = [];
    internal List<FontMaterialPreset> additionalMaterialPresets = [];

    /// <summary>The roles that the plain look serves.</summary>
    internal List<FontMaterialId> defaultMaterialSupportedIds = [];
}
