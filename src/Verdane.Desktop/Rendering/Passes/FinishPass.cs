/*
 * Draws one picture into another target with a shader that can filter colours, smooth edges or
 * simply store. The public methods resolve or copy the source, bind the destination and then call
 * one of the Draw overloads, which set the viewport and state but rely on the framebuffer bound
 * before. Filter can run ahead of ToWindow, which is then told so through isFiltered and does not
 * apply the filter again.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Carries a finished picture to the window, through the screen filter, or into a camera's texture.</summary>
internal sealed class FinishPass(GraphicsDevice device)
{
    private readonly GL gl = device.Gl;
    private readonly ShaderProgram filtering = new(device.Gl, "finish", "#define FILTERED");
    private readonly ShaderProgram smoothing = new(device.Gl, "finish", "#define SMOOTH_EDGES");
    private readonly ShaderProgram smoothingAndFiltering = new(device.Gl, "finish", "#define SMOOTH_EDGES\n#define FILTERED");
    private readonly ShaderProgram storing = new(device.Gl, "store", vertexName: "screen");
    private readonly uint textureFramebuffer = device.Gl.GenFramebuffer();
    private readonly ScreenFilter none = new();
    private FrameTarget? unfiltered;

    /// <summary>Puts the screen filter on what has been drawn so far, and leaves the target ready for more.</summary>
    public void Filter(FrameTarget target)
    {
        // A picture cannot be read while it is being drawn to, so the filter reads from a copy,
        // which is kept for the next call.
        unfiltered = FrameTarget.Reshape(unfiltered, gl, target.Width, target.Height, samples: 0);
        target.CopyTo(unfiltered);
        target.Bind();
        Draw(unfiltered, ScreenFilter.Current, smoothEdges: false, target.Width, target.Height);
    }

    /// <summary>Copies a picture to another size, and with it how far away things are, so that they hide what is drawn next.</summary>
    public void Copy(FrameTarget source, FrameTarget target, bool smoothEdges)
    {
        // Depth is copied separately, since the draw below writes colour only and leaves the depth
        // in place.
        source.CopyDepthTo(target);
        source.Resolve();
        target.Bind();
        Draw(source, none, smoothEdges, target.Width, target.Height);
    }

    public void ToWindow(FrameTarget source, int width, int height, bool smoothEdges, bool isFiltered)
    {
        var filter = isFiltered ? none : ScreenFilter.Current;
        // A plain copy to framebuffer 0 will do only if no pixel changes and the sizes match; a
        // multisampled source, or one at half the window's width, takes the shader path.
        if (filter.IsNeutral && !smoothEdges && (source.Width, source.Height, source.Samples) == (width, height, 0))
        {
            source.CopyTo(0);
            return;
        }

        source.Resolve();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Draw(source, filter, smoothEdges, width, height);
    }

    public void ToTexture(FrameTarget source, CameraTexture texture)
    {
        source.Resolve();
        BindAsFramebuffer(texture);
        storing.Use();
        Draw(source, texture.Width, texture.Height);
        if (texture.Filter == TextureFilter.Mipmapped)
        {
            // Drawing has bound the source picture to the same unit, and mipmaps are generated for
            // the bound texture, so the destination must be bound again.
            device.Bind(texture);
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
    }

    /// <summary>
    /// One framebuffer serves every camera texture, so it is attached anew on each call and stays
    /// bound for the drawing that follows.
    /// </summary>
    public void BindAsFramebuffer(CameraTexture texture)
    {
        device.Bind(texture);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, textureFramebuffer);
        gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.ColorAttachment0, GLEnum.Texture2D, device.Textures[texture].Handle, 0);
    }

    private void Draw(FrameTarget source, ScreenFilter filter, bool smoothEdges, int width, int height)
    {
        // Without smoothing, the filtering program also handles a neutral filter; with it, a
        // neutral filter gets the variant that leaves filtering out.
        var program = !smoothEdges ? filtering : filter.IsNeutral ? smoothing : smoothingAndFiltering;
        program.Use();
        // The step between texels is that of the source, not the target: a source 800 wide gives
        // 1/800 across.
        program.Set("texelSize", Vector2.One / new Vector2(source.Width, source.Height));
        program.Set("fadeColor", filter.Fade);
        program.Set("tintAndGreyscale", new Vector4(ViewBlock.Rgb(filter.Tint), filter.Greyscale));
        program.Set("mostLooks", 3);
        Draw(source, width, height);
    }

    private void Draw(FrameTarget source, int width, int height)
    {
        gl.Viewport(0, 0, (uint)width, (uint)height);
        device.Bind(source.Picture, TextureUnits.Picture);
        device.SetBlend(BlendMode.Opaque);
        // Depth testing is off so that nothing already in the target hides the picture, and
        // writing is off so that its depth survives.
        device.SetDepth(test: false, write: false);
        // Three corners make a strip of a single triangle.
        device.DrawCorners(3);
    }
}
