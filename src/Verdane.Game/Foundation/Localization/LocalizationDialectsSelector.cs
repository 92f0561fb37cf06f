/*
 * Checks the device's full language tag against the tags accepted for a language. A language
 * without an entry, or a device without a tag, counts as available.
 */
namespace Verdane.Game.Foundation;

/// <summary>Which regional forms of a language its texts suit.</summary>
public sealed class LocalizationDialectsSelector : DataAsset
{
    internal List<LanguageDialects> languageWithDialects = [];

    public static string GetLanguageTagFromDevice() => App.LanguageTag;

    public bool HasAnyDialects(Language language) => DialectsOf(language) is not null;

    /// <summary>
    /// The whole tag must match, case included: with only "pt-BR" listed, "pt-PT" gives false.
    /// </summary>
    public bool IsDialectAvailable(Language language) =>
        GetLanguageTagFromDevice() is not { Length: > 0 } tag || (DialectsOf(language)?.AcceptableLanguageTags.Contains(tag) ?? true);

    private LanguageDialects? DialectsOf(Language language) => languageWithDialects.Find(entry => entry.Language == language);

    public sealed record LanguageDialects(Language Language, List<string> AcceptableLanguageTags);
}
