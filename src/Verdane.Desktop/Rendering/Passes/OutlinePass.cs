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
    private const uint TakenBit = 1;

    private readonly GL gl = device.Gl;

    public void Draw(CameraView view)
    {
        if (view.Draws.Outlines.Count == 0)
            return;

        var batches = view.Draws.Outlined.Batches;
        drawer.Send(view.Draws.Outlined);
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(StencilFunction.Notequal, (int)TakenBit, TakenBit);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        foreach (var batch in batches)
            Draw(batch, default, Vector2.Zero, times: 1);

        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Incr);
        DrawLines(view, onFigures: false);
        DrawLines(view, onFigures: true);
        gl.Disable(EnableCap.StencilTest);
    }

    /// <summary>
    /// Draws the lines where a figure is seen, or else where none is. To somebody's own eyes, they would run across the friend who stands
    /// before them. From above, they are all that shows of what lies behind a figure, but on a roof they would seem to lie on its tiles.
    /// </summary>
    private void DrawLines(CameraView view, bool onFigures)
    {
        gl.StencilFunc(StencilFunction.Equal, onFigures ? (int)BatchDrawer.FigureBit : 0, TakenBit | BatchDrawer.FigureBit);
        foreach (var (outline, run) in view.Draws.Outlines)
        {
            var reach = new Vector2(1 / view.Camera.Aspect, 1) * (outline.Width * 2 / ReferenceHeight);
            var isHidden = view.Focus is null ? onFigures : !onFigures && !outline.ShowsThroughWalls;
            foreach (var batch in view.Draws.Outlined.Batches[run])
                Draw(batch, outline.Color, reach, Directions, isHidden);
        }
    }

    /// <summary>The shader shifts each repeat an eighth of a turn further round.</summary>
    private void Draw(DrawBatch batch, Color color, Vector2 reach, int times, bool isHidden = false)
    {
        if (device.IsBrokenOff)
            return;

        var program = drawer.Prepare(batch, new ShaderVariant(ShaderFeatures.Outlining), (uint)times);
        device.SetDepth(test: isHidden, write: false);
        program.Set("outlineColor", color);
        program.Set("reach", reach);
        drawer.Issue(batch, times);
    }
}
