using System.Globalization;

namespace Verdane.Engine.UI;

/// <summary>
/// The tags of rich text: <c>&lt;color=#rrggbb&gt;</c> (or a colour's name), <c>&lt;b&gt;</c>, <c>&lt;i&gt;</c>,
/// <c>&lt;size=80%&gt;</c> and <c>&lt;style=name&gt;</c>, which nest and are closed by name; <c>&lt;sprite=name&gt;</c>;
/// <c>&lt;key=M&gt;</c> for what the player's keyboard prints on a <see cref="Key"/>; and <c>&lt;br&gt;</c>. Anything else, and any
/// malformed tag, shows as it was written.
/// </summary>
public static class Markup
{
    private const char InertOpening = '\uFDD0';

    private static readonly Dictionary<string, string> NamedColors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = "#ffffff", ["black"] = "#000000", ["grey"] = "#9aa3ad", ["gray"] = "#9aa3ad", ["red"] = "#f0564a",
        ["green"] = "#7fd162", ["blue"] = "#5aa9f5", ["yellow"] = "#ffd84d", ["orange"] = "#f5a03c", ["purple"] = "#b67cf0",
        ["cyan"] = "#5fe0e6", ["fuchsia"] = "#f06ad8",
    };

    /// <summary>What <c>sprite</c> tags can name.</summary>
    public static Dictionary<string, Sprite> Sprites { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What <c>style</c> tags can name.</summary>
    public static Dictionary<string, TextStyle> Styles { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Makes what a player wrote safe to put inside rich text: its tags will show instead of acting.</summary>
    public static string Escape(string text) => text.Replace('<', InertOpening);

    /// <summary>The text as it reads on screen, without its tags and sprites.</summary>
    public static string Strip(string text)
    {
        var letters = new List<Letter>();
        new MarkupReader().Read(text, new TextFormat(Typeface.Regular, 1), letters);
        return string.Concat(letters.Where(letter => letter.Sprite is null).Select(letter => char.ConvertFromUtf32(letter.CodePoint)));
    }

    internal static int Unescape(int codePoint) => codePoint == InertOpening ? '<' : codePoint;

    internal static Color? ParseColor(ReadOnlySpan<char> value)
    {
        if (NamedColors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var named))
            value = named;

        if (value is not ['#', .. var digits] || digits.Length is not (6 or 8)
            || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint rgba))
        {
            return null;
        }

        rgba = digits.Length == 6 ? rgba << 8 | 0xFF : rgba;
        return new Color((rgba >> 24) / 255f, (rgba >> 16 & 0xFF) / 255f, (rgba >> 8 & 0xFF) / 255f, (rgba & 0xFF) / 255f);
    }
}
