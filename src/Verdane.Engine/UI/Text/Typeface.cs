using System.Text;
using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>One weight of the built-in typeface. Characters it lacks come from the system's fonts, or else show as a box.</summary>
public sealed class Typeface
{
    /// <summary>The height of a capital letter, as a fraction of the text size.</summary>
    internal const float CapitalHeight = 0.727f;

    private readonly Dictionary<int, Glyph> glyphs = [];
    private readonly Lazy<SKFont> font;

    private Typeface(string weight)
    {
        Name = $"Inter {weight}";
        font = new Lazy<SKFont>(() => FontOf(InterPackage.Load(weight)));
    }

    public static Typeface Regular { get; } = new("Regular");

    public static Typeface SemiBold { get; } = new("SemiBold");

    public static Typeface Bold { get; } = new("Bold");

    public string Name { get; }

    internal static bool CanWrite(Rune character) => Regular.GlyphOf(character.Value) != Glyph.Missing;

    internal Glyph GlyphOf(int codePoint)
    {
        if (!glyphs.TryGetValue(codePoint, out var glyph))
            glyphs[codePoint] = glyph = Find(codePoint);

        return glyph;
    }

    private Glyph Find(int codePoint)
    {
        if (font.Value.GetGlyph(codePoint) is var own and not 0)
            return new Glyph(font.Value, own);

        var borrowed = SystemFonts.Having(codePoint) is { } face ? FontOf(face) : null;
        return borrowed is null ? Glyph.Missing : new Glyph(borrowed, borrowed.GetGlyph(codePoint)) { IsBorrowed = true };
    }

    private static SKFont FontOf(SKTypeface face) =>
        new(face, Glyph.TexelsPerEm) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
}
