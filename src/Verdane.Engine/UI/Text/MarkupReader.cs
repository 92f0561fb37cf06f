/*
 * Turns a string into a flat list of letters that each carry their own glyph, size, colour and
 * slant, so layout needs to know nothing of tags. Read walks the string and offers each possible
 * tag to Apply; if that refuses, the opening bracket becomes an ordinary letter and reading
 * resumes right after it. Open tags form a stack of styles, and LetterOf copies from the top one.
 * Read resets this state first, so one reader can serve many texts in turn.
 */
using System.Globalization;
using System.Text;

namespace Verdane.Engine.UI;

/// <summary>Reads a string into styled letters, acting on the tags of <see cref="Markup"/>.</summary>
internal sealed class MarkupReader
{
    private const int LongestTag = 64;
    private const int DeepestNesting = 16;
    private const float LargestSizeFactor = 3;
    private const float SpriteAdvance = 1.25f;

    private readonly List<Span> open = [];
    /// <summary>
    /// The style outside all tags. Percentages and the size limit refer to it.
    /// </summary>
    private Span plain;

    /// <summary>
    /// Each span holds a complete style, not a difference, so the innermost one decides alone and
    /// closing a tag is mere removal.
    /// </summary>
    private Span Current => open.Count > 0 ? open[^1] : plain;

    public void Read(string text, in TextFormat format, List<Letter> letters)
    {
        letters.Clear();
        open.Clear();
        plain = new Span("", format.Typeface, format.Size, null, false);
        for (var index = 0; index < text.Length;)
        {
            var rest = text.AsSpan(index);
            // The closing bracket must come past index 1, so an empty pair shows as written and
            // Apply gets at least one character.
            if (!format.IsLiteral && rest[0] == '<' && rest[..Math.Min(rest.Length, LongestTag)].IndexOf('>') is var end and > 1
                && Apply(rest[1..end], index, letters))
            {
                index += end + 1;
                continue;
            }

            // Broken surrogate pairs decode to the replacement character.
            Rune.DecodeFromUtf16(rest, out var rune, out int length);
            // Line feeds and tabs are control characters that must survive; others, such as
            // carriage returns, leave no letter.
            if (rune.Value is '\n' or '\t' || !Rune.IsControl(rune))
            {
                var codePoint = rune.Value == '\t' ? ' ' : (format.IsCapitals ? Rune.ToUpperInvariant(rune) : rune).Value;
                // Unescaping comes after the tag test, so an escaped bracket is shown but cannot
                // open a tag.
                letters.Add(LetterOf(Markup.Unescape(codePoint), index, format.LetterSpacing));
            }

            index += length;
        }
    }

    /// <summary>
    /// Spacing is a fraction of the size: a glyph advance of 0.6 and spacing of 0.1 at size 20 give
    /// 14. A line feed gets no glyph and no advance.
    /// </summary>
    private Letter LetterOf(int codePoint, int index, float spacing)
    {
        var span = Current;
        var glyph = codePoint == '\n' ? null : span.Typeface.GlyphOf(codePoint);
        return new Letter
        {
            CodePoint = codePoint,
            Glyph = glyph,
            Color = span.Color,
            Size = span.Size,
            Advance = glyph is null ? 0 : (glyph.Advance + spacing) * span.Size,
            IsItalic = span.IsItalic,
            SourceIndex = index,
        };
    }

    /// <summary>
    /// False makes Read show the tag as written, so a refused tag must not have added letters or
    /// opened a span.
    /// </summary>
    private bool Apply(ReadOnlySpan<char> tag, int index, List<Letter> letters)
    {
        if (tag[0] == '/')
            return Close(tag[1..]);

        var equals = tag.IndexOf('=');
        var value = equals < 0 ? [] : tag[(equals + 1)..].Trim('"');
        var span = Current;
        switch (equals < 0 ? tag : tag[..equals])
        {
            case "br":
                letters.Add(LetterOf('\n', index, 0));
                return true;
            case "sprite" or "sprite name" when Markup.Sprites.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var sprite):
                // The blank supplies the current size and colour. Code point 0 stops TextBlock
                // from treating the sprite as a space to break at.
                var blank = LetterOf(' ', index, 0);
                letters.Add(blank with { CodePoint = 0, Glyph = null, Sprite = sprite, Advance = span.Size * SpriteAdvance });
                return true;
            // Enum.TryParse also accepts numbers; the test of the first character rules out digits
            // and signs.
            case "key" when value is [>= 'A', ..] && Enum.TryParse<Key>(value, out var key):
                // The name goes straight into letters, neither capitalised nor searched for tags,
                // and they all share the tag's source index.
                foreach (var rune in KeyNames.InText(key).EnumerateRunes())
                    letters.Add(LetterOf(rune.Value, index, 0));
                return true;
            case "b":
                return Open(span with { Tag = "b", Typeface = Typeface.Bold });
            case "i":
                return Open(span with { Tag = "i", IsItalic = true });
            case "color" when Markup.ParseColor(value) is { } color:
                return Open(span with { Tag = "color", Color = color });
            case "size" when int.TryParse(value.TrimEnd('%'), NumberStyles.None, CultureInfo.InvariantCulture, out int size):
                // Parsing has already refused an empty value, so the last character exists. Nested
                // percentages do not multiply: with a plain size of 15, 80% is 12 at any depth,
                // and 500% stops at 45.
                var wanted = value[^1] == '%' ? plain.Size * size / 100 : size;
                return Open(span with { Tag = "size", Size = MathF.Min(wanted, plain.Size * LargestSizeFactor) });
            case "style" when Markup.Styles.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var style):
                var (typeface, styleColor) = (style.Typeface ?? span.Typeface, style.Color ?? span.Color);
                // Italics carry over, since a style has no setting for them.
                return Open(new Span("style", typeface, style.Size ?? span.Size, styleColor, span.IsItalic));
            default:
                return false;
        }
    }

    private bool Open(Span span)
    {
        if (open.Count == DeepestNesting)
            return false;

        open.Add(span);
        return true;
    }

    /// <summary>Closes the innermost span of that name, and with it whatever was left open inside.</summary>
    private bool Close(ReadOnlySpan<char> name)
    {
        // Searching from the innermost span outwards means that closing b also ends an i opened
        // inside it. A closing tag without a match shows as written.
        for (var i = open.Count - 1; i >= 0; i--)
        {
            if (name.SequenceEqual(open[i].Tag))
            {
                open.RemoveRange(i, open.Count - i);
                return true;
            }
        }

        return false;
    }

    private readonly record struct Span(string Tag, Typeface Typeface, float Size, Color? Color, bool IsItalic);
}
