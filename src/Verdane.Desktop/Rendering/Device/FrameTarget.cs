/*
 * Draws into one framebuffer and offers the result as a texture. Without samples a single
 * framebuffer serves both purposes; with them, drawing goes to multisampled renderbuffers and
 * Resolve must run before Picture is read. Reshape keeps a target across frames until its size or
 * sample count changes. The copying methods leave other framebuffers bound, so Bind has to be
 * called again before more drawing.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>An off-screen picture with depth and stencil, multisampled if asked.</summary>
internal sealed class FrameTarget : IDisposable
{
    private readonly GL gl;
    private readonly uint drawn;
    private readonly uint resolved;
    private readonly List<uint> attachments = [];
    /// <summary>
    /// Made on the first depth copy that needs it, then kept and disposed of with this target.
    /// </summary>
    private FrameTarget? single;

    public FrameTarget(GL gl, int width, int height, int samples)
    {
        this.gl = gl;
        (Width, Height, Samples) = (width, height, samples);
        gl.ActiveTexture(TextureUnit.Texture0);
        Picture = GpuTexture.Create(gl, InternalFormat.Rgba8, width, height, TextureFilter.Smooth);
        drawn = resolved = gl.GenFramebuffer();
        Bind();
        gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.ColorAttachment0, GLEnum.Texture2D, Picture, 0);
        if (samples > 0)
        {
            // The first framebuffer keeps the texture as the place to resolve into, and this one
            // takes over the drawing.
            drawn = gl.GenFramebuffer();
            Bind();
            Attach(GLEnum.ColorAttachment0, GLEnum.Rgba8);
        }

        // Goes to the framebuffer bound last, which is the drawn one in both cases. With samples,
        // the resolved one has colour only.
        Attach(GLEnum.DepthStencilAttachment, GLEnum.Depth24Stencil8);
    }

    public int Width { get; }

    public int Height { get; }

    public int Samples { get; }

    /// <summary>The texture that holds the picture after <see cref="Resolve"/>, bottom row first.</summary>
    public uint Picture { get; }

    /// <summary>Gives the same target back if it has this shape, and otherwise replaces it.</summary>
    public static FrameTarget Reshape(FrameTarget? target, GL gl, int width, int height, int samples)
    {
        if (target is not null && (target.Width, target.Height, target.Samples) == (width, height, samples))
            return target;

        // The old target is freed here, so the caller must go on with the returned one and drop
        // any Picture it remembered.
        target?.Dispose();
        return new FrameTarget(gl, width, height, samples);
    }

    public void Bind()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    public void Resolve()
    {
        // Without samples the drawing went straight into the texture, and there is nothing to
        // copy.
        if (Samples > 0)
            CopyTo(resolved);
    }

    /// <summary>Copies the picture, pixel for pixel, into another framebuffer.</summary>
    public void CopyTo(uint framebuffer)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, drawn);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, framebuffer);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void CopyTo(FrameTarget other) => CopyTo(other.resolved);

    /// <summary>Has a target of another size hide what this one does.</summary>
    public void CopyDepthTo(FrameTarget other)
    {
        if (Samples > 0 && (other.Width, other.Height) != (Width, Height))
        {
            // A device joins samples or stretches, but not both at once.
            single ??= new FrameTarget(gl, Width, Height, samples: 0);
            // Neither call comes back to this branch: the first copies between equal sizes and
            // joins the samples, the second starts from a target without samples and only
            // stretches. From 1920x1080 with 4 samples to 960x540, the depth passes through a
            // 1920x1080 target with none.
            CopyDepthTo(single);
            single.CopyDepthTo(other);
            return;
        }

        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, drawn);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other.drawn);
        // Depth can only be blitted with the nearest filter, and between equal depth formats,
        // which Attach gives every target.
        gl.BlitFramebuffer(
            0, 0, Width, Height, 0, 0, other.Width, other.Height, ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        single?.Dispose();
        // Without samples both names are the same, and OpenGL ignores the second since it no
        // longer exists.
        gl.DeleteFramebuffers([drawn, resolved]);
        gl.DeleteRenderbuffers([.. attachments]);
        gl.DeleteTexture(Picture);
    }

    private void Attach(GLEnum attachment, GLEnum format)
    {
        attachments.Add(gl.GenRenderbuffer());
        gl.BindRenderbuffer(GLEnum.Renderbuffer, attachments[^1]);
        // A count of 0 gives ordinary storage, so one call serves both kinds of target. Colour and
        // depth get the same count, which a complete framebuffer requires.
        gl.RenderbufferStorageMultisample(GLEnum.Renderbuffer, (uint)Samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(GLEnum.Framebuffer, attachment, GLEnum.Renderbuffer, attachments[^1]);
    }
}
