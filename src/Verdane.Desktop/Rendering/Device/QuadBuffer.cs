/*
 * Uploads the quads when the list's version differs from the last one sent, and otherwise only
 * binds the texture, so a changed list must carry a new version.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>A canvas's quads on the device, as a buffer texture that the vertex shader indexes.</summary>
internal sealed class QuadBuffer(GL gl) : IDisposable
{
    private readonly GpuBuffer buffer = new(gl, BufferTargetARB.TextureBuffer);
    private readonly uint texture = gl.GenTexture();
    private int version = -1;

    public void Bind(QuadList quads, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.TextureBuffer, texture);
        if (version != quads.Version)
        {
            version = quads.Version;
            buffer.Write(quads.Quads);
            // A buffer texture has no storage of its own; it reads the buffer in texels of four
            // floats.
            gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer.Handle);
        }
    }

    public void Dispose()
    {
        gl.DeleteTexture(texture);
        buffer.Dispose();
    }
}
