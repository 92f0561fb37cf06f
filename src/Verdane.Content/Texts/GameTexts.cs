/*
 * Loads the texts of each language from JSON resources in the assembly into one table, with that
 * language's decimal mark, when the class is initialised.
 */
using System.Text.Json;

namespace Verdane.Content.Texts;

/// <summary>The game's languages. Each is a folder of JSON files beside this one, a file for each area of the game.</summary>
public static class GameTexts
{
    public static readonly LocalizationSettings Settings = new()
    {
        data = [Read(Language.English, "en", decimalMark: "."), Read(Language.Spanish, "es", decimalMark: ",")],
    };

    private static LocalizationData Read(Language language, string folder, string decimalMark)
    {
        var assembly = typeof(GameTexts).Assembly;
        var table = new LocalizationData
        {
            AssetName = language.ToString(),
            language = language,
            numbers = new() { NumberDecimalSeparator = decimalMark },
        };
        // For English this is "Verdane.Content.Texts.en.", and the last dot keeps out folders
        // whose names merely begin alike.
        var prefix = $"{typeof(GameTexts).Namespace}.{folder}.";
        foreach (var file in assembly.GetManifestResourceNames().Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).Order())
        {
            using var stream = assembly.GetManifestResourceStream(file)!;
            using var document = JsonDocument.Parse(stream);
            // Each file must be one flat object of strings. The query is lazy, so it has to be
            // used up here, before the document is disposed.
            table.localizedValues.AddRange(document.RootElement.EnumerateObject()
                .Select(text => new KeyValue(text.Name, text.Value.GetString()!)));
        }

        return table;
    }
}
