/*
 * Turns textures into PNG bytes and back with SkiaSharp. Both ways share one pixel layout, four
 * bytes a pixel with straight alpha, so the bytes pass through unconverted.
 */
using SkiaSharp;

namespace Verdane.Engine.Rendering;

/// <summary>Reads and writes textures as PNG files.</summary>
public static class Png
{
    public static byte[] Encode(Texture texture)
    {
        using var image = SKImage.FromPixelCopy(Layout(texture.Width, texture.Height), texture.Pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Gives null if the bytes are not a whole picture.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        // The codec is null if the format is not recognised; a file cut short yields a result
        // other than Success.
        if (codec is null || codec.GetPixels(Layout(codec.Info.Width, codec.Info.Height), out var pixels) != SKCodecResult.Success)
            return null;

        return new Texture(codec.Info.Width, codec.Info.Height, pixels);
    }

    public static void Save(Texture texture, string path)
    {
        // A bare file name has no folder part, so the path is made full first.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, Encode(texture));
    }

    private static SKImageInfo Layout(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
}
