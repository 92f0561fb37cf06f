using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>One weight of the built-in typeface. Characters it lacks come from the system's fonts, or else show as a box.</summary>
public sealed class Typeface
{
    /// <summary>The height of a capital letter, as a fraction of the text size.</summary>
    internal const float CapitalHeight = 0.727f;

    // Searched by hand, since the font manager cannot match a character on Linux without the system's font service.
    private static readonly Lazy<SKFont[]> SystemFonts = new(() =>
    [
        .. SKFontManager.Default.FontFamilies
            .OrderByDescending(family => family.Contains("Sans", StringComparison.Ordinal))
            .Select(family => SKFontManager.Default.MatchFamily(family))
            .OfType<SKTypeface>()
            .Select(FontOf),
    ]);

    private readonly Dictionary<int, Glyph> glyphs = [];
    private readonly Lazy<SKFont> font;

    private Typeface(string weight)
    {
        Name = $"Inter {weight}";
        font = new Lazy<SKFont>(() => FontOf(InterPackage.Load(weight)));
    }

    public static Typeface Regular { get; } = new("Regular");

    public static Typeface Medium { get; } = new("Medium");

    public static Typeface SemiBold { get; } = new("SemiBold");

    public static Typeface Bold { get; } = new("Bold");

    public string Name { get; }

    internal Glyph GlyphOf(int codePoint)
    {
        if (!glyphs.TryGetValue(codePoint, out var glyph))
        {
            glyphs[codePoint] = glyph = Find(codePoint);
        }

        return glyph;
    }

    private Glyph Find(int codePoint)
    {
        if (font.Value.GetGlyph(codePoint) is var own and not 0)
        {
            return new Glyph(font.Value, own);
        }

        foreach (var fallback in SystemFonts.Value)
        {
            if (fallback.GetGlyph(codePoint) is var borrowed and not 0)
            {
                return new Glyph(fallback, borrowed);
            }
        }

        return Glyph.Missing;
    }

    private static SKFont FontOf(SKTypeface face) =>
        new(face, Glyph.TexelsPerEm) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
}
