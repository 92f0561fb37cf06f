using System.Text;
using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>An icon of a key, with a hole in the shape of what the player's keyboard prints on it.</summary>
/// <param name="cap">The shape of the key itself, as path data.</param>
public sealed class KeySprite(Key key, string cap) : VectorSprite($"Key{key}", cap)
{
    private const float LetterSize = 14;
    private const float SignSize = 22;
    private const float MostWidth = 16;
    private const float Margin = 4.5f;

    private readonly Dictionary<string, VectorSprite> faces = [];

    internal override AtlasEntry Entry
    {
        get
        {
            var legend = KeyNames.Of(key);
            if (!faces.TryGetValue(legend, out var face))
                faces[legend] = face = new VectorSprite(Name, Fill + Engrave(legend));
            return face.Entry;
        }
    }

    /// <summary>Centres a letter on the grid. A comma or the like is enlarged, and stays as low or as high as it is printed.</summary>
    private static string Engrave(string legend)
    {
        var character = Rune.GetRuneAt(legend, 0);
        var glyph = Typeface.Bold.GlyphOf(character.Value);
        var size = MathF.Min(Rune.IsLetterOrDigit(character) ? LetterSize : SignSize, MostWidth / glyph.Advance);
        using var outline = glyph.Outline ?? new SKPath();
        outline.Transform(SKMatrix.CreateScale(size / Glyph.TexelsPerEm, size / Glyph.TexelsPerEm));
        var (bounds, baseline) = (outline.TightBounds, (Grid + Typeface.CapitalHeight * size) / 2);
        baseline = Scalar.Clamp(baseline, Margin - bounds.Top, Grid - Margin - bounds.Bottom);
        outline.Transform(SKMatrix.CreateTranslation((Grid - bounds.Width) / 2 - bounds.Left, baseline));
        return outline.ToSvgPathData();
    }
}
