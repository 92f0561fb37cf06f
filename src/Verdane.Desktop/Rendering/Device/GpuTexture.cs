/*
 * Allocates device storage for a texture when constructed and fills it later, in Bind, which
 * compares its own version with the texture's and uploads only when they differ. Mipmapped
 * textures also get their smaller levels there, averaged on the processor by Halve. Create is
 * static, so it can also make textures that have no pixels to send. Both Create and Bind work on
 * the texture unit that is active, so the caller selects the unit first.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>The device's copy of a texture.</summary>
internal sealed unsafe class GpuTexture : IDisposable
{
    private readonly GL gl;
    private int version = -1;

    public GpuTexture(GL gl, Texture texture)
    {
        this.gl = gl;
        Handle = Create(gl, InternalFormat.Rgba8, texture.Width, texture.Height, texture.Filter, texture.Repeats);
    }

    public uint Handle { get; }

    /// <summary>Makes an empty texture and leaves it bound.</summary>
    public static uint Create(GL gl, InternalFormat format, int width, int height, TextureFilter filter, bool repeats = false)
    {
        var handle = gl.GenTexture();
        // OpenGL rejects a depth format that is paired with a colour layout, even though no pixels
        // are passed here.
        var layout = format == InternalFormat.DepthComponent16 ? PixelFormat.DepthComponent : PixelFormat.Rgba;
        var magnified = filter == TextureFilter.Blocky ? GLEnum.Nearest : GLEnum.Linear;
        // Only shrinking can use mipmaps, so magnifying falls back to plain linear filtering.
        var minified = filter == TextureFilter.Mipmapped ? GLEnum.LinearMipmapLinear : magnified;
        var wrap = repeats ? GLEnum.Repeat : GLEnum.ClampToEdge;
        gl.BindTexture(TextureTarget.Texture2D, handle);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, layout, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)magnified);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)minified);
        if (filter == TextureFilter.Mipmapped)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinLod, (float)Display.TextureLevelsDropped);

        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        return handle;
    }

    public void Bind(Texture texture)
    {
        gl.BindTexture(TextureTarget.Texture2D, Handle);
        if (version == texture.Version)
            return;

        var changed = texture.TakeChangedRows();
        // The end row is exclusive: (10, 14) sends four rows, starting at row 10. The first
        // upload, or an end of 0, sends the full height, as the storage starts without defined
        // content.
        var (first, end) = version < 0 || changed.End == 0 ? (0, texture.Height) : changed;
        version = texture.Version;
        fixed (byte* rows = &texture.Pixels[first * texture.Width * 4])
        {
            var (width, height) = ((uint)texture.Width, (uint)(end - first));
            gl.TexSubImage2D(GLEnum.Texture2D, 0, 0, first, width, height, GLEnum.Rgba, GLEnum.UnsignedByte, rows);
        }

        if (texture.Filter == TextureFilter.Mipmapped)
            SendSmaller(texture.Pixels, texture.Width, texture.Height);

        // The pixels go last, because both the upload and the smaller levels read them.
        texture.LetGoOfPixels();
    }

    public void Dispose() => gl.DeleteTexture(Handle);

    private static byte[] Halve(byte[] pixels, int width, int height, int halfWidth, int halfHeight)
    {
        var half = new byte[halfWidth * halfHeight * 4];
        for (var i = 0; i < half.Length; i++)
        {
            // With a half width of 2 and a width of 4, byte 5 is channel 1 of pixel (1, 0), and
            // averages bytes 9 and 13 of two rows. The clamps matter when a side is already 1,
            // where the same row or column counts twice.
            var (y, x) = Math.DivRem(i / 4, halfWidth);
            var (left, right) = (x * 8 + i % 4, Math.Min(x * 2 + 1, width - 1) * 4 + i % 4);
            var (above, below) = (y * 2 * width * 4, Math.Min(y * 2 + 1, height - 1) * width * 4);
            // Adding 2 before dividing rounds to nearest: a sum of 10 gives 3, not 2.
            half[i] = (byte)((pixels[above + left] + pixels[above + right] + pixels[below + left] + pixels[below + right] + 2) / 4);
        }

        return half;
    }

    /// <summary>Sends ever smaller copies. A driver could make them, but some take ten times as long to get ready for that.</summary>
    private void SendSmaller(byte[] pixels, int width, int height)
    {
        // Sampling with mipmaps needs the chain down to 1 by 1, so the longer side goes on alone:
        // 8 by 2 gives 4 by 1, 2 by 1 and 1 by 1.
        for (var level = 1; width > 1 || height > 1; level++)
        {
            var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            pixels = Halve(pixels, width, height, halfWidth, halfHeight);
            (width, height) = (halfWidth, halfHeight);
            gl.TexImage2D<byte>(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
    }
}
