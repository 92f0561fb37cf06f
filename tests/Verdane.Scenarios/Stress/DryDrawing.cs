using Silk.NET.OpenGL;
using Verdane.Desktop.Rendering;

namespace Verdane.Scenarios;

/// <summary>
/// Culls and submits whole frames under a condition that never holds. The driver takes every upload, state change and draw call, but
/// touches no vertex or pixel: what is left is the work that the processor would do for a graphics card.
/// </summary>
internal sealed class DryDrawing
{
    private readonly WorldRenderer renderer;
    private readonly GL gl;
    private readonly uint emptyQuery;

    public DryDrawing(WorldRenderer renderer)
    {
        (this.renderer, gl) = (renderer, renderer.Device.Gl);
        emptyQuery = gl.GenQuery();
        gl.BeginQuery(QueryTarget.SamplesPassed, emptyQuery);
        gl.EndQuery(QueryTarget.SamplesPassed);
    }

    public void Draw()
    {
        gl.BeginConditionalRender(emptyQuery, ConditionalRenderMode.Wait);
        renderer.DrawFrame(Display.Width, Display.Height);
        gl.EndConditionalRender();
    }
}
