/*
 * Renders a view's shadow queue into a depth texture and leaves that bound for the shaders that
 * read it. Draw binds the framebuffer before anything else, because CreateMap attaches a new map
 * to whichever one is bound. Framebuffer and viewport are not put back, so whatever draws next
 * must set its own.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Draws the depth of the shadow casters as the sun sees them.</summary>
internal sealed class ShadowPass(GraphicsDevice device, BatchDrawer drawer)
{
    private readonly GL gl = device.Gl;
    private readonly uint framebuffer = device.Gl.GenFramebuffer();
    private uint map;
    private int size;

    public void Draw(CameraView view)
    {
        if (!view.Shadow.IsActive)
            return;

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        // The size starts at 0, so the first active view creates the map.
        if (size != view.Quality.ShadowMapSize)
            CreateMap(view.Quality.ShadowMapSize);

        gl.Viewport(0, 0, (uint)size, (uint)size);
        device.SetDepth(test: true, write: true);
        gl.Clear(ClearBufferMask.DepthBufferBit);

        // The outermost texels stay empty, and so does all that lies beyond them.
        gl.Enable(EnableCap.ScissorTest);
        // The clear has to come before this, as the scissor would keep it from resetting the
        // border.
        gl.Scissor(1, 1, (uint)size - 2, (uint)size - 2);
        gl.Enable(EnableCap.PolygonOffsetFill);
        // Pushes the stored depth away from the sun, more so on steep slopes, to keep lit surfaces
        // from shadowing themselves.
        gl.PolygonOffset(1.5f, 2);
        drawer.Draw(view.Draws.Shadows, new ShaderVariant(ShaderFeatures.Casting));
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.Disable(EnableCap.ScissorTest);
        device.Bind(map, TextureUnits.Shadow);
    }

    private void CreateMap(int newSize)
    {
        size = newSize;
        gl.DeleteTexture(map);
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Shadow);
        map = GpuTexture.Create(gl, InternalFormat.DepthComponent16, size, size, TextureFilter.Smooth);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.FramebufferTexture2D(GLEnum.Framebuffer, GLEnum.DepthAttachment, GLEnum.Texture2D, map, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }
}
