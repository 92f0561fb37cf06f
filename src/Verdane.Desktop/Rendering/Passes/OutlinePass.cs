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
        {
            return;
        }

        var batches = view.Draws.Outlined.Batches;
        drawer.Send(batches);
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(StencilFunction.Notequal, 1, 1);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        for (var i = 0; i < batches.Length; i++)
        {
            var program = Prepare(batches[i], i, default);
            program.Set("shift", Vector2.Zero);
            drawer.Issue(batches[i]);
        }

        foreach (var (outline, run) in view.Draws.Outlines)
        {
            var reach = new Vector2(1 / view.Camera.Aspect, 1) * (outline.Width * 2 / ReferenceHeight);
            for (var i = run.Start.Value; i < run.End.Value; i++)
            {
                Surround(batches[i], Prepare(batches[i], i, outline.Color), reach);
            }
        }

        gl.Disable(EnableCap.StencilTest);
    }

    private ShaderProgram Prepare(DrawBatch batch, int index, Color color)
    {
        var program = drawer.Prepare(batch, index, new ShaderVariant(ShaderFeatures.Outlining));
        program.Set("outlineColor", color);
        return program;
    }

    private void Surround(DrawBatch batch, ShaderProgram program, Vector2 reach)
    {
        for (var direction = 0; direction < Directions; direction++)
        {
            var (sin, cos) = MathF.SinCos(direction * MathF.Tau / Directions);
            program.Set("shift", new Vector2(cos, sin) * reach);
            drawer.Issue(batch);
        }
    }
}
