using System.Runtime.InteropServices;

namespace Verdane.Engine.UI;

/// <summary>A text broken into lines and placed in a rectangle. Labels and 3D texts each keep one.</summary>
internal sealed class TextBlock
{
    private const float SmallestScale = 0.66f;
    private const float ShrinkStep = 0.94f;

    // Layout rounds sizes, which must not push the last word of a text onto a new line.
    private const float Slack = 0.6f;

    private static readonly MarkupReader Reader = new();

    private readonly List<Letter> letters = [];
    private readonly List<Letter> placed = [];
    private readonly List<Line> lines = [];
    private TextFormat format;

    /// <summary>The letters as last placed, without those cut off.</summary>
    public ReadOnlySpan<Letter> Placed => CollectionsMarshal.AsSpan(placed);

    /// <summary>Whether the last placing cut the text short or let it spill.</summary>
    public bool Overflows { get; private set; }

    public void Set(string text, in TextFormat newFormat)
    {
        format = newFormat;
        Reader.Read(text, format, letters);
    }

    /// <summary>Breaks the text into lines no wider than <paramref name="width"/> and gives the size they cover.</summary>
    public Vector2 Measure(float width)
    {
        lines.Clear();
        var size = Vector2.Zero;
        var next = 0;
        do
        {
            var line = TakeLine(ref next, width + format.Size * 0.04f * Slack);
            lines.Add(line);
            size = new Vector2(MathF.Max(size.X, line.Width), size.Y + line.Size * format.LineHeight);
        }
        while (next < letters.Count);

        return size;
    }

    public void Place(Vector2 room, bool wraps, TextOverflow overflow, Align horizontal, Align vertical)
    {
        float scale = 1;
        var size = Measure(wraps ? room.X : float.PositiveInfinity);
        while (overflow == TextOverflow.Shrink && !Fits(size * scale, room) && scale * ShrinkStep >= SmallestScale)
        {
            scale *= ShrinkStep;
            size = Measure(wraps ? room.X / scale : float.PositiveInfinity);
        }

        Overflows = !Fits(size * scale, room);
        var cuts = Overflows && overflow != TextOverflow.Spill;
        var lineCount = lines.Count;
        while (cuts && lineCount > 1 && size.Y * scale > room.Y + Slack)
            size.Y -= lines[--lineCount].Size * format.LineHeight;

        placed.Clear();
        var top = -vertical.Lead(room.Y - size.Y * scale);
        for (var i = 0; i < lineCount; i++)
        {
            var line = lines[i];
            var isCut = cuts && (line.Width * scale > room.X + Slack || (i == lineCount - 1 && lineCount < lines.Count));
            var baseline = top - line.Size * scale * (format.LineHeight + Typeface.CapitalHeight) / 2;
            PlaceLine(line, baseline, scale, room.X, horizontal, isCut);
            top -= line.Size * scale * format.LineHeight;
        }
    }

    // A single line may use the air above and below its letters.
    private bool Fits(Vector2 size, Vector2 room) =>
        size.X <= room.X + Slack && (lines.Count == 1 ? size.Y / format.LineHeight : size.Y) <= room.Y + Slack;

    private void PlaceLine(Line line, float baseline, float scale, float room, Align align, bool isCut)
    {
        var dots = isCut ? format.Typeface.GlyphOf('…') : null;
        var dotsWidth = dots is null ? 0 : dots.Advance * line.Size;
        var (end, width) = (line.End, line.Width + dotsWidth);
        while (isCut && end > line.Start && width * scale > room)
            width -= letters[--end].Advance;

        var pen = new Vector2(align.Lead(room - width * scale), baseline);
        for (var i = line.Start; i < end; i++)
        {
            placed.Add(letters[i] with { Position = pen, Size = letters[i].Size * scale, Advance = letters[i].Advance * scale });
            pen.X += letters[i].Advance * scale;
        }

        if (dots is not null)
            placed.Add(new Letter { Glyph = dots, Position = pen, Size = line.Size * scale, Advance = dotsWidth * scale });
    }

    /// <summary>
    /// Takes letters up to a line feed or the last spaces that fit, which are dropped if the line breaks there; a word wider than the line is
    /// split.
    /// </summary>
    private Line TakeLine(ref int next, float room)
    {
        var all = CollectionsMarshal.AsSpan(letters);
        var line = new Line(next, next, 0, 0);
        var (beforeSpaces, wordStart) = (line, -1);
        for (; next < all.Length; next++)
        {
            ref var letter = ref all[next];
            if (letter.CodePoint == '\n')
            {
                next++;
                break;
            }

            if (letter.CodePoint == ' ')
            {
                beforeSpaces = wordStart == next ? beforeSpaces : line;
                wordStart = next + 1;
            }
            else if (line.Width + letter.Advance > room && next > line.Start)
            {
                if (wordStart >= 0)
                    (line, next) = (beforeSpaces, wordStart);

                break;
            }

            line = new Line(line.Start, next + 1, line.Width + letter.Advance, MathF.Max(line.Size, letter.Size));
        }

        if (line.Width > room && wordStart == line.End)
            line = beforeSpaces;

        return line.Size > 0 ? line : line with { Size = format.Size };
    }

    private readonly record struct Line(int Start, int End, float Width, float Size);
}
