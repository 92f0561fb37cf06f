namespace Verdane.Engine.UI;

/// <summary>Shows a sprite or a texture; with neither, a box that can be rounded, bordered, shaded and shadowed.</summary>
public class Image : UiVisual
{
    public Sprite? Sprite { get; set => Restyle(ref field, value); }

    /// <summary>Shown in place of the sprite; a camera may draw into it.</summary>
    public Texture? Texture { get; set => Restyle(ref field, value); }

    /// <summary>The part of the texture shown, as fractions from its bottom left.</summary>
    public Rect Crop { get; set => Restyle(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>Whether a texture keeps its proportions instead of stretching. Vector sprites always do.</summary>
    public bool KeepsAspect { get; set => Restyle(ref field, value); } = true;

    /// <summary>Shows nothing instead of a box while it has no sprite or texture.</summary>
    public bool IsBlankWhenEmpty { get; set => Restyle(ref field, value); }

    /// <summary>How much of it shows, from 0 to 1.</summary>
    public float Fill { get; set => Restyle(ref field, float.IsNaN(value) ? 0 : Scalar.Clamp(value, 0f, 1f)); } = 1;

    public FillStyle FillStyle { get; set => Restyle(ref field, value); }

    /// <summary>Where a circular fill starts, in degrees clockwise from the top.</summary>
    public float FillStart { get; set => Restyle(ref field, value); }

    public float CornerRadius { get; set => Restyle(ref field, value); }

    public float BorderWidth { get; set => Restyle(ref field, value); }

    public Color BorderColor { get; set => Restyle(ref field, value); }

    /// <summary>Only the border of the box is drawn, in the image's own colour.</summary>
    public bool IsHollow { get; set => Restyle(ref field, value); }

    /// <summary>Paints everything but the box, as a spotlight on it.</summary>
    public bool IsCutOut { get; set => Restyle(ref field, value); }

    /// <summary>Multiplies the colour of the box towards its bottom edge.</summary>
    public Color Shade { get; set => Restyle(ref field, value); } = Color.White;

    /// <summary>How far the edge of the box is blurred, for glows.</summary>
    public float Softness { get; set => Restyle(ref field, value); }

    /// <summary>How far the shadow of a box reaches. Any value above zero gives a vector sprite a dark halo.</summary>
    public float Shadow { get; set => Restyle(ref field, value); }

    internal override void Paint(ref Painter painter)
    {
        var color = Color * Tint;
        if (Fill <= 0 || Color.A <= 0)
            return;

        var own = painter;
        var (min, max) = (Rect.Corner, Rect.Corner + Rect.Size);
        var filledMax = FillStyle == FillStyle.Rightwards ? max with { X = min.X + Rect.Width * Fill } : max;
        if (Fill < 1 && FillStyle == FillStyle.Clockwise)
            own.Sector = new Vector4(FillStart / 360, Fill, 0, 0);
        else if (Fill < 1 && (Texture is not null || Sprite is not null))
            own.ClipTo(min, filledMax);

        if ((Texture ?? Sprite?.TextureAt(Rect.Size)) is { } texture)
            PaintTexture(ref own, texture, min, max, color);
        else if (Sprite is VectorSprite icon)
            PaintIcon(ref own, icon, min, max, color);
        else if (Sprite is null && !IsBlankWhenEmpty)
            PaintBox(ref own, min, filledMax, color);

        if (Sprite is { IsLate: true })
            Rect.Node.Repaint();
    }

    private void PaintBox(ref Painter painter, Vector2 min, Vector2 max, Color color)
    {
        if (Shadow > 0)
        {
            var (dark, drop) = (new Color(0, 0, 0, 0.45f * color.A), new Vector2(0, Shadow / 4));
            painter.Box(min - drop, max - drop, new BoxStyle(dark, dark, CornerRadius + Shadow / 2) { Softness = Shadow });
        }

        var inside = IsHollow ? color with { A = 0 } : color;
        painter.Box(min, max, new BoxStyle(inside, inside * Shade, CornerRadius)
        {
            Border = IsHollow ? color : BorderColor with { A = BorderColor.A * Color.A },
            BorderWidth = BorderWidth,
            Softness = Softness,
            IsCutOut = IsCutOut,
        });
    }

    private void PaintIcon(ref Painter painter, VectorSprite icon, Vector2 min, Vector2 max, Color color)
    {
        var size = MathF.Min(max.X - min.X, max.Y - min.Y);
        var center = painter.Snap((min + max - new Vector2(size)) / 2) + new Vector2(size / 2);
        if (Shadow > 0)
            painter.Shape(icon.Entry, center, size, new Color(0, 0, 0, 0.75f * color.A), swell: 3, softness: 3);

        painter.Shape(icon.Entry, center, size, color * icon.Tint);
    }

    private void PaintTexture(ref Painter painter, Texture texture, Vector2 min, Vector2 max, Color color)
    {
        var texels = new Vector2(texture.Width * Crop.Width, texture.Height * Crop.Height);
        if (KeepsAspect)
        {
            var ratio = (max - min) / texels;
            var margin = (max - min - texels * MathF.Min(ratio.X, ratio.Y)) / 2;
            (min, max) = (min + margin, max - margin);
        }

        if (CornerRadius > 0)
            painter.ClipTo(min, max, CornerRadius);

        painter.Picture(texture, min, max, new Vector4(Crop.X, Crop.Y, Crop.X + Crop.Width, Crop.Y + Crop.Height), color);
    }
}
