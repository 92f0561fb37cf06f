/*
 * Turns a language tag into a Language by looking up the part before its first hyphen, so "en-GB"
 * is found as "en" and the region plays no part. A code outside the table gives Language.Unknown.
 * LocalizationController then uses the default language of its settings, as it does for any
 * language without a table of texts.
 */
namespace Verdane.Game.Foundation;

/// <summary>The languages by the code that a language tag begins with.</summary>
internal static class LanguageCodes
{
    /// <summary>
    /// Several codes may lead to one language, as nb, nn and no do, so the table can't be turned
    /// round into one code per language. Keys ignore case, and a code entered twice would silently
    /// replace the earlier entry.
    /// </summary>
    private static readonly Dictionary<string, Language> Languages = new(StringComparer.OrdinalIgnoreCase)
    {
        ["af"] = Language.Afrikaans, ["ar"] = Language.Arabic, ["eu"] = Language.Basque, ["be"] = Language.Belarusian,
        ["bg"] = Language.Bulgarian, ["ca"] = Language.Catalan, ["zh"] = Language.Chinese, ["cs"] = Language.Czech,
        ["da"] = Language.Danish, ["nl"] = Language.Dutch, ["en"] = Language.English, ["et"] = Language.Estonian,
        ["fo"] = Language.Faroese, ["fi"] = Language.Finnish, ["fr"] = Language.French, ["de"] = Language.German,
        ["el"] = Language.Greek, ["he"] = Language.Hebrew, ["hu"] = Language.Hungarian, ["is"] = Language.Icelandic,
        ["id"] = Language.Indonesian, ["it"] = Language.Italian, ["ja"] = Language.Japanese, ["ko"] = Language.Korean,
        ["lv"] = Language.Latvian, ["lt"] = Language.Lithuanian, ["nb"] = Language.Norwegian, ["nn"] = Language.Norwegian,
        ["no"] = Language.Norwegian, ["pl"] = Language.Polish, ["pt"] = Language.Portuguese, ["ro"] = Language.Romanian,
        ["ru"] = Language.Russian, ["sr"] = Language.SerboCroatian, ["hr"] = Language.SerboCroatian, ["bs"] = Language.SerboCroatian,
        ["sk"] = Language.Slovak, ["sl"] = Language.Slovenian, ["es"] = Language.Spanish, ["sv"] = Language.Swedish,
        ["th"] = Language.Thai, ["tr"] = Language.Turkish, ["uk"] = Language.Ukrainian, ["vi"] = Language.Vietnamese,
        ["hi"] = Language.Hindi,
    };

    /// <param name="tag">Such as "en-GB".</param>
    public static Language LanguageOf(string tag) => Languages.GetValueOrDefault(tag.Split('-')[0], Language.Unknown);
}
