/*
 * Draws user interface canvases in two stages: panels and boards into a camera's picture, then
 * flat canvases over the window. Both stages pick from the canvases of UiSystem, build a matrix to
 * clip space and pass it to the private Draw, which binds the quads and the shape atlas and issues
 * one call per batch. Find refills the shared list of seen canvases each time, so DrawInWorld does
 * not rely on an earlier HasPanels. DrawOnScreen also frees the buffers of canvases that are no
 * longer live, world panels included.
 */
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Draws the canvases. Each keeps its quads on the device, so an unchanged one costs only its draw calls.</summary>
internal sealed class UiPass
{
    private const int CornersPerQuad = 6;
    private const int AnyKind = -1;

    /// <summary>In frames longer than this, a letter that comes with the next one would be missed.</summary>
    private const float LongFrame = 1 / 25f;

    private readonly GraphicsDevice device;
    private readonly Action beforeBoard;
    private readonly GL gl;
    private readonly Dictionary<int, ShaderProgram> programs = [];
    /// <summary>
    /// No attributes are set up for it here, since the quads come through a texture unit, but core
    /// OpenGL draws nothing without a vertex array bound.
    /// </summary>
    private readonly uint vertexArray;
    private readonly uint atlas;
    private readonly Dictionary<UiCanvas, QuadBuffer> buffers = [];
    private readonly List<(UiCanvas Canvas, float Distance)> seen = [];
    private int atlasHeight;

    /// <summary>The action runs whenever all that lies behind a board has been drawn, and before anything on it.</summary>
    public UiPass(GraphicsDevice device, Action beforeBoard)
    {
        (this.device, gl, this.beforeBoard) = (device, device.Gl, beforeBoard);
        (vertexArray, atlas) = (gl.GenVertexArray(), gl.GenTexture());
    }

    /// <summary>Whether what it is about to draw on the screen leaves nothing of the world in sight.</summary>
    public bool HidesWorld => FindFrontmostOpaque() >= 0;

    /// <summary>Whether there is anything for <see cref="DrawInWorld"/> to draw.</summary>
    public bool HasPanels(CameraView view)
    {
        Find(view.Camera);
        return seen.Count > 0;
    }

    /// <summary>Draws into a camera's picture after its blended surfaces, with its depth buffer in place.</summary>
    public void DrawInWorld(CameraView view)
    {
        var camera = view.Camera;
        Find(camera);
        // Sorts by rising order, then from far to near, because blended panels must be painted
        // over what lies behind them. Of two with equal order at distances 5 and 2, the one at 5
        // comes first.
        seen.Sort(static (a, b) => (a.Canvas.Order, b.Distance).CompareTo((b.Canvas.Order, a.Distance)));
        foreach (var (canvas, _) in seen)
        {
            if (canvas.Board is not null)
                beforeBoard();

            if (canvas.Board?.ShowsThroughWalls ?? canvas.ShowsThroughWalls)
                device.SetDepthBeyond(canvas.HiddenWithin, camera);
            else
                device.SetDepth(test: true, write: false);
            // Vectors are rows here, so the matrices apply from left to right: canvas, board,
            // camera.
            Draw(canvas, canvas.ToWorld(camera) * (canvas.Board?.ToWorld ?? Matrix4x4.Identity) * view.WorldToClip);
        }
    }

    /// <summary>Draws into the window at its full size in pixels, after the screen filter.</summary>
    public void DrawOnScreen()
    {
        device.SetDepth(test: false, write: false);
        var canvases = UiSystem.Current.Canvases;
        // Whatever lies under the frontmost opaque canvas would be painted over. With that at
        // index 2 of 5, only 2, 3 and 4 are considered; with none, the -1 becomes 0 and all are.
        for (var i = Math.Max(0, FindFrontmostOpaque()); i < canvases.Count; i++)
        {
            // The matrix puts canvas point 0 in the middle of the window: at scale 1 and a width
            // of 1920 pixels, x = 960 lands on clip edge 1.
            if (canvases[i] is { IsInWorld: false, IsLive: true, Board: null } canvas)
                Draw(canvas, Matrix4x4.CreateScale(new Vector3(new Vector2(2 * canvas.Scale) / Display.Size, 0)));
        }

        foreach (var (canvas, buffer) in buffers)
        {
            if (!canvas.IsLive)
            {
                buffer.Dispose();
                // A Dictionary allows removal while it is being enumerated; adding an entry here
                // would throw.
                buffers.Remove(canvas);
            }
        }
    }

    private static int FindFrontmostOpaque()
    {
        var canvases = UiSystem.Current.Canvases;
        var index = canvases.Count - 1;
        while (index >= 0 && canvases[index] is not { IsInWorld: false, IsLive: true, Board: null, Quads.IsOpaque: true })
            index--;

        return index;
    }

    private void Find(Camera camera)
    {
        var canvases = UiSystem.Current.Canvases;
        seen.Clear();
        for (var i = 0; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            // A board's canvas counts only while the board shows it, yet the screen stage leaves
            // it out either way.
            if (!canvas.IsLive || !(canvas.IsInWorld || canvas.Board?.Shows(canvas) == true))
                continue;

            // A canvas on a board is judged by the board's position and layer, not by its own.
            var place = canvas.Board?.Object ?? canvas.Object;
            var distance = Vector3.Distance(place.Transform.Position, camera.Transform.Position);
            if (camera.Layers.Contains(place.Layer) && distance < canvas.DrawDistance && !canvas.Quads.Quads.IsEmpty)
                seen.Add((canvas, distance));
        }
    }

    private ShaderProgram ProgramFor(int kind)
    {
        if (!programs.TryGetValue(kind, out var program))
        {
            // Kind 3 gives "#define ONLY_KIND 3.0", while a batch without a single kind gets the
            // program with no such define.
            programs[kind] = program = new ShaderProgram(gl, "ui", kind == AnyKind ? "" : $"#define ONLY_KIND {kind}.0");
            program.Set("atlasReach", (float)ShapeAtlas.Reach);
        }

        return program;
    }

    private void Draw(UiCanvas canvas, Matrix4x4 toClip)
    {
        var quads = canvas.Quads;
        if (quads.Quads.IsEmpty)
            return;

        if (!buffers.TryGetValue(canvas, out var buffer))
            buffers[canvas] = buffer = new QuadBuffer(gl);

        buffer.Bind(quads, TextureUnits.Quads);
        BindAtlas();
        device.SetBlend(BlendMode.Alpha);
        device.Set(EnableCap.CullFace, false);
        gl.BindVertexArray(vertexArray);
        foreach (var batch in quads.Batches)
        {
            var program = ProgramFor(batch.OnlyKind ?? AnyKind);
            program.Use();
            program.Set("toClip", toClip);
            device.Bind(batch.Texture ?? Engine.Rendering.Texture.White, TextureUnits.Picture);
            // Batches count in quads, the call in corners: First = 3 starts at corner 18.
            gl.DrawArrays(PrimitiveType.Triangles, batch.First * CornersPerQuad, (uint)(batch.Count * CornersPerQuad));
            device.CountDraw(batch.Count * 2, batch.Count * CornersPerQuad);
        }
    }

    private void BindAtlas()
    {
        device.Bind(atlas, TextureUnits.Atlas);
        var waits = RenderWorld.Current.IsStill || Time.UnscaledDelta > LongFrame;
        // The rows are taken before the height is read, so a height that changes during that call
        // is already the new one below.
        var (first, count) = ShapeAtlas.TakeNewRows(waits).GetOffsetAndLength(ShapeAtlas.Height);
        // A texture's storage cannot grow in place, so a new height sends all pixels again, the
        // new rows among them. The field starts at 0, which makes the first draw take this path.
        if (atlasHeight != ShapeAtlas.Height)
        {
            atlasHeight = ShapeAtlas.Height;
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, ShapeAtlas.Width, (uint)atlasHeight, 0,
                PixelFormat.Red, PixelType.UnsignedByte, ShapeAtlas.Pixels);
            // The default filter expects mipmaps, and without them the texture would be incomplete
            // and read as black.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        }
        else if (count > 0)
        {
            // One byte a pixel makes row 10 start at byte 10 * Width.
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, first, ShapeAtlas.Width, (uint)count,
                PixelFormat.Red, PixelType.UnsignedByte, ShapeAtlas.Pixels[(first * ShapeAtlas.Width)..]);
        }
    }
}
