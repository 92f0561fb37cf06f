using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>Paints SVG paths into a texture, for pictures too large or too colourful to be a <see cref="VectorSprite"/>.</summary>
public static class VectorPainting
{
    /// <summary>The layers are painted in order on a clear ground, with y down.</summary>
    public static Texture Paint(Vector2 size, float texelsPerUnit, params (string Path, Color Color)[] layers)
    {
        var (width, height) = ((int)(size.X * texelsPerUnit), (int)(size.Y * texelsPerUnit));
        return new Texture(width, height, () => Paint(width, height, texelsPerUnit, layers));
    }

    private static byte[] Paint(int width, int height, float texelsPerUnit, (string Path, Color Color)[] layers)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        canvas.Scale(texelsPerUnit);
        foreach (var (data, color) in layers)
        {
            using var path = SKPath.ParseSvgPathData(data) ?? throw new FormatException($"Bad path data: {data}");
            paint.ColorF = new SKColorF(color.R, color.G, color.B, color.A);
            canvas.DrawPath(path, paint);
        }

        return bitmap.Bytes;
    }
}
