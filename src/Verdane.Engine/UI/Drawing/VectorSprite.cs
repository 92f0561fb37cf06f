using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>A one-colour icon, described by SVG path data on a 24 by 24 grid with y down. It is sharp at any size.</summary>
/// <param name="name">What inline sprite tags call it.</param>
/// <param name="fill">Solid shapes; where two overlap they make a hole.</param>
/// <param name="line">Lines, two units wide with round ends.</param>
/// <param name="cut">Thinner lines, erased from the rest.</param>
public class VectorSprite(string name, string fill = "", string line = "", string cut = "") : Sprite(name)
{
    internal const float TexelsPerUnit = 72;

    private protected const float Grid = 24;

    private AtlasEntry? entry;

    private protected string Fill => fill;

    /// <summary>The icon's own colour, which an image's colour multiplies.</summary>
    public Color Tint { get; init; } = Color.White;

    /// <summary>The icon in the atlas, as a unit square around the origin.</summary>
    internal virtual AtlasEntry Entry => entry ??= ShapeAtlas.Add(
        SKRect.Create(-TexelsPerUnit / 2, -TexelsPerUnit / 2, TexelsPerUnit, TexelsPerUnit), TexelsPerUnit, Draw);

    /// <summary>This icon in a colour of its own.</summary>
    public VectorSprite In(Color color) => new(Name, fill, line, cut) { Tint = color };

    private void Draw(SKCanvas canvas)
    {
        canvas.Scale(TexelsPerUnit / Grid);
        canvas.Translate(-Grid / 2, -Grid / 2);
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        DrawPath(canvas, fill, paint);

        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, 2.1f);
        DrawPath(canvas, line, paint);

        (paint.BlendMode, paint.StrokeWidth) = (SKBlendMode.DstOut, 1.7f);
        DrawPath(canvas, cut, paint);
    }

    private void DrawPath(SKCanvas canvas, string data, SKPaint paint)
    {
        if (data.Length > 0)
        {
            using var path = SKPath.ParseSvgPathData(data) ?? throw new FormatException($"The icon {Name} has bad path data: {data}");
            path.FillType = SKPathFillType.EvenOdd;
            canvas.DrawPath(path, paint);
        }
    }
}
