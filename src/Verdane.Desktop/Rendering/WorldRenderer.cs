/*
 * Each frame the renderer asks the RenderWorld for its cameras, draws those with a texture target
 * first, then those of the window, and last the UI over the back buffer. DrawCamera runs the
 * passes for both kinds. Window cameras share one view and one target, which the finishing pass
 * brings to the window; texture cameras have their own view and a small store of targets. The UI
 * calls back into FilterBehindBoard while panels are drawn, so picture, isInWindow and isFiltered
 * must be right before ui.DrawInWorld is called.
 */
using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Verdane.Desktop.Rendering;

/// <summary>Draws the engine's description of the world: each camera's passes in turn, then the screen filter and the UI.</summary>
internal sealed class WorldRenderer : IRenderDevice
{
    private const int Samples = 4;
    private const float HiddenWorldMilliseconds = 500;

    private readonly GL gl;
    private readonly CameraView view = new();
    private readonly List<Camera> cameras = [];
    private readonly ViewBlock viewBlock;
    private readonly BatchDrawer drawer;
    private readonly ShadowPass shadows;
    private readonly LampPoolPass pools;
    private readonly SkyPass sky;
    private readonly WaterPass water;
    private readonly OutlinePass outlines;
    private readonly FinishPass finish;
    private readonly UiPass ui;
    private readonly DeviceClock? clock;
    /// <summary>
    /// Holds one mesh at a time between the packing and the sending; see SendAhead.
    /// </summary>
    private readonly Upcoming<Mesh> packing = new();

    /// <summary>One for each of the last sizes that were drawn into textures, the latest last.</summary>
    private readonly List<FrameTarget> textureTargets = [];
    private CameraView textureView = new();
    private FrameTarget? windowTarget;
    private FrameTarget? panelTarget;
    /// <summary>
    /// What FilterBehindBoard filters. It has to be set before panels are drawn in the window.
    /// </summary>
    private FrameTarget? picture;
    private bool isInWindow;
    private bool isFiltered;
    private long lastWorldDrawn;
    private long lastFrameStart = Stopwatch.GetTimestamp();

    public WorldRenderer(GraphicsDevice device)
    {
        Device = device;
        gl = device.Gl;
        viewBlock = new ViewBlock(gl);
        drawer = new BatchDrawer(device);
        shadows = new ShadowPass(device, drawer);
        pools = new LampPoolPass(device);
        sky = new SkyPass(device);
        water = new WaterPass(device);
        outlines = new OutlinePass(device, drawer);
        finish = new FinishPass(device);
        clock = App.IsDevelopmentBuild ? new DeviceClock(gl) : null;

        // The first sky and the first ground would have to wait for them.
        Task.Run(static () => NoiseMap.Texture);
        Task.Run(static () => CloudMap.Texture.Prepare());
        Task.Run(static () => GroundGrain.Pavement.Prepare());
        // Handed the callback rather than the picture, since picture changes from frame to frame.
        ui = new UiPass(device, FilterBehindBoard);
    }

    public GraphicsDevice Device { get; }

    private int WorldSamples => Display.Quality > QualityLevel.Low && !Device.IsSoftware ? Samples : 0;

    /// <summary>Draws a whole frame into the window's back buffer.</summary>
    public void DrawFrame(int width, int height)
    {
        var start = Stopwatch.GetTimestamp();
        // Measured from start to start, so it includes the time spent outside this method.
        // SubmitMilliseconds below covers this method alone.
        Device.Stats = new RenderStats { FrameMilliseconds = MillisecondsSince(lastFrameStart) };
        lastFrameStart = start;
        clock?.Begin();

        RenderWorld.Current.ListCameras(cameras);
        foreach (var camera in cameras)
            Draw(camera);

        // Until another camera draws into a texture, it would keep the last one's scene in memory.
        if (textureView.Camera is { IsDestroyed: true })
            textureView = new CameraView();

        // Behind a loading screen the world is still drawn now and then, so that its shaders and meshes are ready when that lifts.
        var isHidden = ui.HidesWorld;
        if (!isHidden || MillisecondsSince(lastWorldDrawn) > HiddenWorldMilliseconds)
        {
            Device.IsRehearsing = isHidden;
            DrawWindowCameras(width, height);
            // A drawing that was broken off keeps the old time, so a hidden world is tried again
            // on the next frame instead of after another half second.
            lastWorldDrawn = Device.IsBrokenOff ? lastWorldDrawn : Stopwatch.GetTimestamp();
            Device.IsRehearsing = false;
        }

        // The passes before this leave their own targets bound, and the UI must land in the back
        // buffer at the window's full size, whatever the render scale.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        ui.DrawOnScreen();

        Device.Stats.GpuMilliseconds = clock?.End() ?? 0;
        Device.Meshes.Sweep();
        Device.Textures.Sweep();
        Device.Stats.SubmitMilliseconds = MillisecondsSince(start);
        RenderWorld.Current.Stats = Device.Stats;
    }

    public void Draw(Camera camera)
    {
        if (camera.Target is { } texture)
        {
            var target = TargetFor(texture);
            DrawCamera(camera, textureView, target, isFirst: true);
            finish.ToTexture(target, texture);
        }
    }

    public void ReadBack(CameraTexture texture)
    {
        // The pixels arrive as four bytes each, so a texture of 100 by 50 fills 20,000 bytes of
        // Pixels. Reading them into memory makes the processor wait for the GPU.
        finish.BindAsFramebuffer(texture);
        gl.ReadPixels<byte>(0, 0, (uint)texture.Width, (uint)texture.Height, GLEnum.Rgba, GLEnum.UnsignedByte, texture.Pixels.AsSpan());
    }

    private static float MillisecondsSince(long timestamp) => (float)Stopwatch.GetElapsedTime(timestamp).TotalMilliseconds;

    /// <summary>A menu turns from pictures of one size to those of another and back, and the driver takes long to make a target.</summary>
    private FrameTarget TargetFor(CameraTexture texture)
    {
        // Beyond this many, the target unused for longest is disposed. With A, B, C, D in the
        // list, asking for B gives A, C, D, B, while asking for a new E disposes A and gives B, C,
        // D, E.
        const int mostSizes = 4;
        var shape = (texture.Width, texture.Height, Samples: texture.HasSmoothEdges ? Samples : WorldSamples);
        var index = textureTargets.FindIndex(target => (target.Width, target.Height, target.Samples) == shape);
        var found = index < 0 ? new FrameTarget(gl, shape.Width, shape.Height, shape.Samples) : textureTargets[index];
        // Index becomes 0 here so that the removal below also takes the disposed target off the
        // list.
        if (index < 0 && textureTargets.Count == mostSizes)
            textureTargets[index = 0].Dispose();
        if (index >= 0)
            textureTargets.RemoveAt(index);
        textureTargets.Add(found);
        return found;
    }

    private void DrawWindowCameras(int width, int height)
    {
        var scale = Scalar.Clamp(Display.RenderScale, 0.1f, 2);
        var samples = WorldSamples;
        // Never less than one pixel each way. A window of 1920 by 1080 at a scale of 0.5 is drawn
        // at 960 by 540.
        var size = Vector2.Max(new Vector2(width, height) * scale, Vector2.One);
        windowTarget = FrameTarget.Reshape(windowTarget, gl, (int)size.X, (int)size.Y, samples);

        isFiltered = false;
        // Panels wait for this camera: they are drawn below, after the loop, when view still holds
        // what it saw.
        var last = cameras.FindLast(static camera => camera.Target is null);
        var isFirst = true;
        foreach (var camera in cameras)
        {
            if (camera.Target is null)
            {
                DrawCamera(camera, view, windowTarget, isFirst, hasPanels: camera != last);
                isFirst = false;
            }
        }

        // No camera has cleared the target, which would otherwise show an older picture.
        if (last is null)
            Clear(windowTarget, Color.Black);

        picture = windowTarget;
        // Smoothing stands in for multisampling, so it is wanted only where there are no samples
        // and something was drawn.
        var smoothEdges = samples == 0 && last is not null;
        if (last is not null && ui.HasPanels(view))
        {
            // The world may have too few pixels for panels to be read, and the smoothing of its edges would blur their letters.
            if (smoothEdges || scale != 1)
            {
                // Panels go onto a copy at the window's own size. Edges are smoothed during the
                // copy, so the last step must not smooth them again.
                picture = panelTarget = FrameTarget.Reshape(panelTarget, gl, width, height, samples: 0);
                finish.Copy(windowTarget, panelTarget, smoothEdges);
                smoothEdges = false;
            }

            // Set around this call only, so that boards seen by texture cameras don't set off the
            // filter.
            isInWindow = true;
            ui.DrawInWorld(view);
            isInWindow = false;
        }

        // Passing isFiltered tells the last step whether the filter has already been applied
        // behind a board.
        finish.ToWindow(picture, width, height, smoothEdges, isFiltered);
    }

    /// <summary>A board stands for the screen, whose UI the filter leaves alone.</summary>
    private void FilterBehindBoard()
    {
        // The first board filters what lies behind it. Later boards find isFiltered set, or the
        // first one would be filtered as well.
        if (isInWindow && !isFiltered && !ScreenFilter.Current.IsNeutral)
        {
            finish.Filter(picture!);
            isFiltered = true;
        }
    }

    private void DrawCamera(Camera camera, CameraView seen, FrameTarget target, bool isFirst, bool hasPanels = true)
    {
        // Look comes first, because every later step reads what it puts into seen.
        seen.Look(camera, QualityProfile.Of(Display.Quality));
        viewBlock.Write(seen);
        drawer.Camera = camera;
        drawer.SendBones(seen.Draws.Bones);
        gl.DepthFunc(DepthFunction.Lequal);
        shadows.Draw(seen);
        pools.Draw(seen);

        // Clear also binds the target, so the shadows and pools are drawn before it and the
        // visible world after it. Null keeps the colours of the cameras before. A first camera
        // with Keep has nothing to keep and falls through to its background colour.
        Clear(target, camera.Backdrop switch
        {
            Backdrop.Keep when !isFirst => null,
            Backdrop.Sky => seen.Atmosphere.FogColor,
            _ => camera.BackgroundColor,
        });
        var lighting = ShaderVariant.LitBy(seen, Device);
        drawer.CutsAway = seen.Opening.Radius > 0 || seen.Focus is null;
        drawer.MarksFigures = seen.Draws.Outlines.Count > 0;
        drawer.Draw(seen.Draws.Solids, lighting);
        // Only solids are marked for the outlines, so this is turned off before the blended
        // batches.
        drawer.MarksFigures = false;
        if (camera.Backdrop == Backdrop.Sky && !Device.IsBrokenOff)
            sky.Draw(seen);

        if (!Device.IsBrokenOff)
            water.Draw(seen, lighting);

        drawer.Draw(seen.Draws.Blended, lighting);
        outlines.Draw(seen);
        SendAhead(seen.Draws.Upcoming);
        if (hasPanels)
            ui.DrawInWorld(seen);
    }

    /// <summary>Sends what will soon be seen, one mesh at a time, once another core has packed it.</summary>
    private void SendAhead(Upcoming<Mesh> upcoming)
    {
        // The finished mesh is bound here, on the drawing thread that owns the GL context. Only
        // then can packing be idle and take the next one, so at most one mesh is bound ahead per
        // camera drawn.
        if (packing.Take() is { } packed)
            Device.Meshes[packed].Bind(packed, shapeOnly: false);

        if (packing.IsIdle && upcoming.Take() is { } mesh)
            Pack(mesh, Device.Meshes[mesh]);
    }

    /// <summary>
    /// The copy is looked up by the caller, so the work on the other core doesn't touch
    /// Device.Meshes.
    /// </summary>
    private void Pack(Mesh mesh, GpuMesh copy) => packing.Make(() =>
    {
        copy.Prepare(mesh, shapeOnly: false);
        return mesh;
    });

    private void Clear(FrameTarget target, Color? background)
    {
        target.Bind();
        // OpenGL doesn't clear depth while its mask is off, and an earlier pass may have left it
        // so.
        gl.DepthMask(true);
        var buffers = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        if (background is { } color)
        {
            // Colour is multiplied by alpha: a red of 1 at an alpha of 0.5 is cleared to 0.5.
            gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
            buffers |= ClearBufferMask.ColorBufferBit;
        }

        gl.Clear(buffers);
    }
}
