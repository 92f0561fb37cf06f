/*
 * Turns a string into painted letters in three lazy stages: Read parses it into the block, Placed
 * breaks and places the letters for the present rectangle, and Paint draws them in layers. A stage
 * is repeated only when its inputs have changed: isRead and legends guard the parsing, placedFor
 * guards the placing. Measuring needs only the parsed letters, so it works before the rectangle
 * has its final size. A new property that alters the letters must clear isRead, and one that only
 * moves them belongs in placedFor.
 */
using System.Diagnostics.CodeAnalysis;

namespace Verdane.Engine.UI;

/// <summary>A text in a rectangle. It understands the tags of <see cref="Markup"/> unless it is literal.</summary>
public class Label : UiVisual, IMeasurable
{
    private const float ItalicSlant = 0.2f;
    private const float ShadowDrop = 0.07f;

    private static readonly Color OutlineColor = new(0.04f, 0.04f, 0.05f, 0.9f);

    private readonly TextBlock block = new();
    private TextFormat format = new(Typeface.Regular, 15);
    private bool isRead;
    /// <summary>
    /// Key tags become letters during reading, so the text depends on these legends too. They are
    /// compared by reference.
    /// </summary>
    private IReadOnlyDictionary<Key, string>? legends;
    /// <summary>
    /// The inputs of the last placing. Null after a fresh read, which forces a new placing even if
    /// the rectangle is the same.
    /// </summary>
    private (Vector2, bool, TextOverflow, Align, Align)? placedFor;

    /// <summary>
    /// Null is stored as an empty string. The &amp;= keeps an earlier change pending when a later
    /// assignment makes Reshape return false.
    /// </summary>
    [AllowNull]
    public string Text { get; set => isRead &= !Reshape(ref field, value ?? ""); } = "";

    public float Size { get => format.Size; set => Reformat(format with { Size = value }); }

    public Typeface Typeface { get => format.Typeface; set => Reformat(format with { Typeface = value }); }

    /// <summary>Shows tags as they were written. Set it for anything another player typed.</summary>
    public bool IsLiteral { get => format.IsLiteral; set => Reformat(format with { IsLiteral = value }); }

    public bool IsCapitals { get => format.IsCapitals; set => Reformat(format with { IsCapitals = value }); }

    /// <summary>Extra room after each letter, as a fraction of the size.</summary>
    public float LetterSpacing { get => format.LetterSpacing; set => Reformat(format with { LetterSpacing = value }); }

    public float LineHeight { get => format.LineHeight; set => Reformat(format with { LineHeight = value }); }

    /// <summary>
    /// Reshape's result is ignored because wrapping does not alter the letters that were read;
    /// placedFor notices the change.
    /// </summary>
    public bool Wraps { get; set => Reshape(ref field, value); } = true;

    public TextOverflow Overflow { get; set => Restyle(ref field, value); }

    public Align Align { get; set => Restyle(ref field, value); }

    public Align VerticalAlign { get; set => Restyle(ref field, value); } = Align.Center;

    public TextLook Look { get; set => Restyle(ref field, value); } = TextLook.Plain;

    /// <summary>The width of the text without wrapping; valid straight after a change.</summary>
    public float PreferredWidth => MeasureWidth();

    /// <summary>The height of the text at its rectangle's present width.</summary>
    public float PreferredHeight => MeasureHeight(Rect.Width > 0 ? Rect.Width : float.PositiveInfinity);

    /// <summary>Whether the text is cut short or runs past its rectangle.</summary>
    public bool Overflows => Placed().Overflows;

    /// <summary>
    /// With infinite width only line feeds break lines. Rounding up, 41.2 to 42 for example, keeps
    /// a rectangle of this width from being too narrow.
    /// </summary>
    public float MeasureWidth() => MathF.Ceiling(Read().Measure(float.PositiveInfinity).X);

    public float MeasureHeight(float width) => MathF.Ceiling(Read().Measure(Wraps ? width : float.PositiveInfinity).Y);

    internal TextBlock Placed()
    {
        var wanted = (Rect.Size, Wraps, Overflow, Align, VerticalAlign);
        // Has to precede the comparison, because a fresh read resets placedFor.
        Read();
        if (placedFor != wanted)
        {
            placedFor = wanted;
            block.Place(Rect.Size, Wraps, Overflow, Align, VerticalAlign);
        }

        return block;
    }

    internal override void Paint(ref Painter painter)
    {
        // The look's face colour replaces the label's but still fades with it: alpha 0.8 on a
        // label at 0.5 gives 0.4 before the tint.
        var color = (Look.Face is { } face ? face with { A = face.A * Color.A } : Color) * Tint;
        if (color.A <= 0)
            return;

        // Each layer is painted whole, so that no letter's outline covers its neighbour.
        var swell = Look.Outline * Glyph.TexelsPerEm;
        // The extra texel keeps the swell above zero when there is no outline; PaintLetters would
        // otherwise take the shadow for the face.
        if (Look.Shadow is { } shadow)
            PaintLetters(ref painter, shadow with { A = shadow.A * color.A }, swell + 1, softness: 3);

        if (swell > 0)
            PaintLetters(ref painter, OutlineColor with { A = OutlineColor.A * color.A }, swell, softness: 0);

        PaintLetters(ref painter, color, swell: 0, softness: 0);
    }

    private void PaintLetters(ref Painter painter, Color color, float swell, float softness)
    {
        var topLeft = Rect.Corner + new Vector2(0, Rect.Height);
        var isFace = swell == 0;
        foreach (ref readonly var letter in Placed().Placed)
        {
            var pen = topLeft + letter.Position;
            // Only the height is snapped. The soft layer also drops by a fraction of the letter's
            // size, 1.4 at size 20.
            pen.Y = painter.Snap(pen).Y - (softness > 0 ? ShadowDrop * letter.Size : 0);
            // A colour from a tag shows in the face alone, faded by the label's alpha; shadow and
            // outline use one colour for all glyphs.
            var ink = isFace && letter.Color is { } own ? own with { A = own.A * color.A } : color;
            // Sprites are centred at half the height of a capital, so they line up with the
            // letters beside them.
            var center = pen + new Vector2(letter.Advance, Typeface.CapitalHeight * letter.Size) / 2;
            var side = letter.Size * 1.1f;
            if (letter.Glyph is not null)
            {
                painter.Shape(letter.Glyph.Entry, pen, letter.Size, ink, swell, softness, letter.IsItalic ? ItalicSlant : 0);
            }
            else if (letter.Sprite is VectorSprite icon)
            {
                painter.Shape(icon.Entry, center, side, ink * icon.Tint, swell, softness);
            }
            else if (isFace && letter.Sprite?.Texture is { } texture)
            {
                // Textures are drawn once, in the face layer, and keep their own colours; only the
                // label's alpha applies.
                var half = new Vector2(side / 2);
                painter.Picture(texture, center - half, center + half, new Vector4(0, 0, 1, 1), new Color(1, 1, 1, color.A));
            }
        }
    }

    private void Reformat(TextFormat changed) => isRead &= !Reshape(ref format, changed);

    private TextBlock Read()
    {
        if (!isRead || legends != Inputs.Keyboard.Legends)
        {
            block.Set(Text, format);
            (isRead, placedFor, legends) = (true, null, Inputs.Keyboard.Legends);
        }

        return block;
    }
}
