namespace Verdane.Game.Foundation;

/// <summary>The languages of a build, in the order they are offered.</summary>
public sealed class LocalizationSettings : DataAsset
{
    internal List<LocalizationData> data = [];

    public Language DefaultLanguage { get; init; } = Language.English;

    public LocalizationData? GetLocalizationData(Language lang) => data.Find(table => table.language == lang);
}
