using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>A character's shape. Measuring is cheap; the shape enters the atlas only when it is first drawn.</summary>
internal sealed class Glyph
{
    public const float TexelsPerEm = 48;

    private readonly Func<SKPath?> outline;
    private AtlasEntry? entry;

    public Glyph(SKFont font, ushort id)
        : this(font.GetGlyphWidths([id])[0] / TexelsPerEm, () => font.GetGlyphPath(id))
    {
    }

    private Glyph(float advance, Func<SKPath?> outline)
    {
        Advance = advance;
        this.outline = outline;
    }

    /// <summary>The hollow box that stands for a character no font has.</summary>
    public static Glyph Missing { get; } = new(0.67f, () => SKPath.ParseSvgPathData("M4 0V-35H28V0Z M7 -3H25V-32H7Z"));

    /// <summary>How far the pen moves on, as a fraction of the text size.</summary>
    public float Advance { get; }

    /// <summary>Whether it comes from one of the system's fonts.</summary>
    public bool IsBorrowed { get; init; }

    public AtlasEntry Entry => entry ??= Rasterise();

    /// <summary>A new path, at <see cref="TexelsPerEm"/>, with y down.</summary>
    public SKPath? Outline => outline();

    private AtlasEntry Rasterise()
    {
        var path = outline();
        if (path is null || path.IsEmpty)
            return default;

        return ShapeAtlas.Add(path.TightBounds, TexelsPerEm, Draw, IsBorrowed);

        void Draw(SKCanvas canvas)
        {
            using var paint = new SKPaint { IsAntialias = true };
            canvas.DrawPath(path, paint);
            path.Dispose();
        }
    }
}
