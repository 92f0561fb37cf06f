using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>
/// The one-channel image that holds every glyph and vector icon drawn so far. Shapes are stored as distance fields, so a
/// single copy stays sharp at any size and can be outlined or shadowed. It grows downwards as it fills. Spare cores draw the
/// shapes, so a new one appears a moment late.
/// </summary>
public static class ShapeAtlas
{
    public const int Width = 2048;

    /// <summary>How many texels the field reaches to either side of an edge.</summary>
    public const int Reach = 8;

    private const int MaxHeight = 8192;

    /// <summary>Only players write characters that the game's own typeface lacks. A few lines of chat could fill the atlas with them.</summary>
    private const int MaxBorrowedHeight = MaxHeight / 2;

    private static readonly List<(Task<byte[]> Field, int Left, int Top, int Width)> unfinished = [];
    private static byte[] pixels = new byte[Width * 1024];
    private static int shelfLeft;
    private static int shelfTop;
    private static int shelfHeight;

    public static int Height => pixels.Length / Width;

    public static ReadOnlySpan<byte> Pixels => pixels;

    /// <summary>For the device: takes in the shapes that are drawn by now, and gives the rows that changed by that.</summary>
    /// <param name="waits">Whether to wait for those that are not.</param>
    public static Range TakeNewRows(bool waits)
    {
        var (first, end) = (Height, 0);
        for (var i = unfinished.Count - 1; i >= 0; i--)
        {
            var (field, left, top, width) = unfinished[i];
            if (!waits && !field.IsCompleted)
                continue;

            unfinished.RemoveAt(i);
            var shape = field.GetAwaiter().GetResult().AsSpan();
            (first, end) = (Math.Min(first, top), Math.Max(end, top + shape.Length / width));
            for (; !shape.IsEmpty; shape = shape[width..])
                shape[..width].CopyTo(pixels.AsSpan(top++ * Width + left));
        }

        return Math.Min(first, end)..end;
    }

    /// <summary>Adds what <paramref name="draw"/> paints inside <paramref name="bounds"/>, which are in texels, y down.</summary>
    internal static AtlasEntry Add(SKRect bounds, float texelsPerUnit, Action<SKCanvas> draw, bool isBorrowed = false)
    {
        var area = SKRectI.Ceiling(bounds, outwards: true);
        area.Inflate(Reach, Reach);
        if (!MakeRoom(area.Width, area.Height, isBorrowed ? MaxBorrowedHeight : MaxHeight))
            return default;

        unfinished.Add((Task.Run(() => DistanceField.Of(area, draw)), shelfLeft, shelfTop, area.Width));
        var texels = new Vector4(shelfLeft, shelfTop + area.Height, shelfLeft + area.Width, shelfTop);
        shelfLeft += area.Width + 1;
        shelfHeight = Math.Max(shelfHeight, area.Height + 1);
        return new AtlasEntry(new Vector4(area.Left, -area.Bottom, area.Right, -area.Top) / texelsPerUnit, texels);
    }

    private static bool MakeRoom(int width, int height, int maxHeight)
    {
        if (shelfLeft + width > Width)
            (shelfLeft, shelfTop, shelfHeight) = (0, shelfTop + shelfHeight, 0);

        if (shelfTop + height > maxHeight)
        {
            Log.Warning("The shape atlas is full; new characters will be blank.");
            return false;
        }

        if (shelfTop + height > Height)
            Array.Resize(ref pixels, pixels.Length * 2);

        return true;
    }
}
