using SkiaSharp;

namespace Verdane.Engine.UI;

/// <summary>
/// The one-channel image that holds every glyph and vector icon drawn so far. Shapes are stored as distance fields, so a
/// single copy stays sharp at any size and can be outlined or shadowed. It grows downwards as it fills.
/// </summary>
public static class ShapeAtlas
{
    public const int Width = 2048;

    /// <summary>How many texels the field reaches to either side of an edge.</summary>
    public const int Reach = 8;

    private const int MaxHeight = 8192;

    private static byte[] pixels = new byte[Width * 512];
    private static int shelfLeft;
    private static int shelfTop;
    private static int shelfHeight;

    public static int Height => pixels.Length / Width;

    public static ReadOnlySpan<byte> Pixels => pixels;

    /// <summary>Rises whenever <see cref="Pixels"/> changes.</summary>
    public static int Version { get; private set; }

    /// <summary>Adds what <paramref name="draw"/> paints inside <paramref name="bounds"/>, which are in texels, y down.</summary>
    internal static AtlasEntry Add(SKRect bounds, float texelsPerUnit, Action<SKCanvas> draw)
    {
        var area = SKRectI.Ceiling(bounds, outwards: true);
        area.Inflate(Reach, Reach);
        if (!MakeRoom(area.Width, area.Height))
            return default;

        DistanceField.Write(area, draw, pixels.AsSpan(shelfTop * Width + shelfLeft), Width);
        var texels = new Vector4(shelfLeft, shelfTop + area.Height, shelfLeft + area.Width, shelfTop);
        shelfLeft += area.Width + 1;
        shelfHeight = Math.Max(shelfHeight, area.Height + 1);
        Version++;
        return new AtlasEntry(new Vector4(area.Left, -area.Bottom, area.Right, -area.Top) / texelsPerUnit, texels);
    }

    private static bool MakeRoom(int width, int height)
    {
        if (shelfLeft + width > Width)
            (shelfLeft, shelfTop, shelfHeight) = (0, shelfTop + shelfHeight, 0);

        if (shelfTop + height > MaxHeight)
        {
            Log.Warning("The shape atlas is full; new characters will be blank.");
            return false;
        }

        if (shelfTop + height > Height)
            Array.Resize(ref pixels, pixels.Length * 2);

        return true;
    }
}
