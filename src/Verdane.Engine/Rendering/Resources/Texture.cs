namespace Verdane.Engine.Rendering;

/// <summary>A picture of sRGB bytes (red, green, blue, straight alpha), top row first.</summary>
public class Texture : RenderResource
{
    private readonly Func<byte[]>? paint;
    private Lazy<byte[]> pixels;
    private (int First, int End) changedRows;
    private bool isOnDevice;

    public Texture(int width, int height, byte[]? pixels = null)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        if (pixels is not null && pixels.Length != width * height * 4)
            throw new ArgumentException($"A {width}x{height} texture needs {width * height * 4} bytes.", nameof(pixels));

        Width = width;
        Height = height;
        this.pixels = pixels is null ? new(() => new byte[width * height * 4]) : new(pixels);
    }

    /// <summary>
    /// A picture that never changes. It is painted when its pixels are asked for, and they are not kept once the device has them.
    /// </summary>
    public Texture(int width, int height, Func<byte[]> paint)
        : this(width, height) => pixels = new Lazy<byte[]>(this.paint = paint);

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255]) { Name = "White" };

    public int Width { get; }

    public int Height { get; }

    /// <summary>Once the picture is in use, only <see cref="Write"/> and the indexer change what is drawn.</summary>
    public byte[] Pixels => pixels.Value;

    public TextureFilter Filter { get; init; } = TextureFilter.Smooth;

    public bool Repeats { get; init; }

    public Color this[int x, int y]
    {
        get => Color.Unpack(BitConverter.ToUInt32(Pixels, (y * Width + x) * 4));
        set
        {
            BitConverter.TryWriteBytes(Pixels.AsSpan((y * Width + x) * 4, 4), value.Packed);
            MarkRowsChanged(y, y + 1);
        }
    }

    /// <summary>Makes a texture from a function of the texture coordinate.</summary>
    public static Texture Paint(int width, int height, Func<Vector2, Color> colorAt, bool repeats = false)
    {
        var texture = new Texture(width, height) { Filter = TextureFilter.Mipmapped, Repeats = repeats };
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                texture[x, y] = colorAt(new Vector2((x + 0.5f) / width, (y + 0.5f) / height));
        }

        return texture;
    }

    /// <summary>Replaces a rectangle of pixels; only its rows are sent to the device again.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> source)
    {
        if (x < 0 || y < 0 || x + width > Width || y + height > Height)
            throw new ArgumentException($"{width}x{height} at ({x}, {y}) does not fit a {Width}x{Height} texture.");

        for (var row = 0; row < height; row++)
            source.Slice(row * width * 4, width * 4).CopyTo(Pixels.AsSpan(((y + row) * Width + x) * 4));

        MarkRowsChanged(y, y + height);
    }

    /// <summary>For the device: the rows that changed since it last asked.</summary>
    public (int First, int End) TakeChangedRows()
    {
        var rows = changedRows;
        changedRows = default;
        return rows;
    }

    /// <summary>Has the calling thread paint the picture, so that the one that draws need not.</summary>
    public void Prepare()
    {
        if (!isOnDevice)
            _ = Pixels;
    }

    /// <summary>For the device, once it has a copy.</summary>
    public void LetGoOfPixels()
    {
        isOnDevice = true;
        if (paint is not null)
            pixels = new Lazy<byte[]>(paint);
    }

    private void MarkRowsChanged(int first, int end)
    {
        changedRows = changedRows.End == 0 ? (first, end) : (Math.Min(first, changedRows.First), Math.Max(end, changedRows.End));
        Version++;
    }
}
