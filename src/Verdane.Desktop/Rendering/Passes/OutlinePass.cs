using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>
/// Outlines a thing by marking its silhouette in the stencil and then drawing it shifted in eight directions around that.
/// Growing the mesh along its normals would tear at every hard edge.
/// </summary>
internal sealed class OutlinePass(GraphicsDevice device, BatchDrawer drawer)
{
    private const int Directions = 8;
    private const float ReferenceHeight = 1080;

    private readonly GL gl = device.Gl;

    public void Draw(CameraView view)
    {
        if (view.Draws.Outlines.Count == 0)
            return;

        var batches = view.Draws.Outlined.Batches;
        drawer.Send(view.Draws.Outlined);
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(StencilFunction.Notequal, 1, 1);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        foreach (var batch in batches)
            Draw(batch, default, Vector2.Zero, times: 1);

        foreach (var (outline, run) in view.Draws.Outlines)
        {
            var reach = new Vector2(1 / view.Camera.Aspect, 1) * (outline.Width * 2 / ReferenceHeight);
            foreach (var batch in batches[run])
                Draw(batch, outline.Color, reach, Directions);
        }

        gl.Disable(EnableCap.StencilTest);
    }

    /// <summary>The shader shifts each repeat an eighth of a turn further round.</summary>
    private void Draw(DrawBatch batch, Color color, Vector2 reach, int times)
    {
        if (device.IsBrokenOff)
            return;

        var program = drawer.Prepare(batch, new ShaderVariant(ShaderFeatures.Outlining), (uint)times);
        program.Set("outlineColor", color);
        program.Set("reach", reach);
        drawer.Issue(batch, times);
    }
}
