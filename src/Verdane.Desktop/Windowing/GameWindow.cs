/*
 * Opens an SDL window with an OpenGL context, feeds its events to the game and shows what
 * WorldRenderer draws. PumpEvents applies changed settings, hands each event to both the window
 * and its devices, and measures the window. Draw then renders, swaps the buffers and waits for the
 * frame cap. Settings travel both ways through Display: the window follows them, and writes back
 * its size, refresh rate and full-screen state.
 */
using SDL;
using Silk.NET.OpenGL;
using Verdane.Desktop.Devices;
using Verdane.Desktop.Rendering;
using static SDL.SDL3;

namespace Verdane.Desktop;

/// <summary>
/// A window that shows the engine's world. Each frame is <see cref="PumpEvents"/>, the host's frame, then <see cref="Draw"/>.
/// Open it after the host has been made, and use it from one thread only.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    private readonly SDL_GLContextState* context;
    private readonly GL gl;
    private readonly FrameLimiter limiter = new();
    private readonly WindowDevices? devices;
    private bool isFullScreen;
    /// <summary>
    /// Null until first applied, so the first PumpEvents sets the swap interval whichever way the
    /// setting stands.
    /// </summary>
    private bool? verticalSync;
    /// <summary>
    /// The size at the last swap, by which Capture can tell whether the back buffer may still have
    /// an older one.
    /// </summary>
    private Vector2 shownSize;
    private int width;
    private int height;

    /// <exception cref="StartupException">There is no display, or it has no OpenGL 3.3.</exception>
    public GameWindow(string title, int width = 1280, int height = 720)
    {
        Handle = CreateWindow(title, width, height);
        context = SDL_GL_CreateContext(Handle);
        if (context == null)
        {
            // Made before Dispose, whose SDL calls could replace the error that the message
            // quotes.
            var failure = NoOpenGl();
            Dispose();
            throw failure;
        }

        // Looking up the functions needs a current context, which SDL_GL_CreateContext has just
        // made so.
        gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        Renderer = new WorldRenderer(new GraphicsDevice(gl));
        RenderWorld.Current.Device = Renderer;
        // Inside this constructor width and height mean the requested size. This fills the fields
        // with the real size in pixels, which differs on a high-density display.
        MeasureWindow();
        devices = new WindowDevices(Handle);
        devices.Update();
    }

    public event Action<bool>? FocusChanged;

    /// <summary>Raised with true when the window is minimised, and with false when it comes back.</summary>
    public event Action<bool>? MinimizedChanged;

    public event Action? CloseRequested;

    public SDL_Window* Handle { get; }

    public bool IsMinimized { get; private set; }

    internal WorldRenderer Renderer { get; }

    public void PumpEvents()
    {
        ApplySettings();
        devices?.Update();
        SDL_Event polled;
        while (SDL_PollEvent(&polled))
        {
            React(polled);
            devices?.React(polled);
        }

        // A software renderer is held to level 0 on every pump, even if the setting was raised in
        // between.
        Display.ShaderLevel = Renderer.Device.IsSoftware ? 0 : Display.ShaderLevel;
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(Handle));
        // SDL gives 0 for an unknown rate, and then the last one stays. A rate of 59.94 becomes
        // 60.
        Display.RefreshRate = mode != null && mode->refresh_rate > 0 ? MathF.Round(mode->refresh_rate) : Display.RefreshRate;
        MeasureWindow();
    }

    /// <summary>Draws the world, shows it, and waits out the rest of a capped frame.</summary>
    public void Draw()
    {
        const int minimizedFrameCap = 30;
        if (!IsMinimized)
        {
            DrawBackBuffer();
            Show();
        }

        // A minimised window swaps no buffers that could slow the loop down, so it gets a fixed
        // cap of its own.
        limiter.Wait(IsMinimized ? minimizedFrameCap : Display.FrameCap);
    }

    /// <summary>Draws the world as it is now, and gives the picture.</summary>
    public Texture Capture()
    {
        DrawBackBuffer(isStill: true);
        if (shownSize != Display.Size)
        {
            // Some drivers only resize the back buffer when it is shown.
            Show();
            DrawBackBuffer(isStill: true);
        }

        var bottomUp = new byte[width * height * 4];
        gl.ReadPixels<byte>(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, bottomUp.AsSpan());
        // Alpha is every fourth byte, from index 3. It is made opaque, since drawing may have left
        // any value there.
        for (var alpha = 3; alpha < bottomUp.Length; alpha += 4)
            bottomUp[alpha] = byte.MaxValue;

        var picture = new Texture(width, height);
        // OpenGL gives the bottom row first, so rows are turned over: with a height of 720, row 0
        // goes to 719.
        for (var row = 0; row < height; row++)
            picture.Write(0, height - 1 - row, width, 1, bottomUp.AsSpan(row * width * 4));

        return picture;
    }

    public void SaveScreenshot(string path) => Png.Save(Capture(), path);

    public void Dispose()
    {
        devices?.Dispose();
        // Context is null when the constructor failed to make one. The world hasn't been given a
        // renderer then, so there is none to take away.
        if (context != null)
        {
            RenderWorld.Current.Device = null;
            SDL_GL_DestroyContext(context);
        }

        SDL_DestroyWindow(Handle);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static SDL_Window* CreateWindow(string title, int width, int height)
    {
        // Without a display SDL falls back on drivers that show nothing, and the game would seem to hang.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO) || SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" or "evdev")
            throw new StartupException(DesktopLibraries.Complaint ?? "There is no display to open a window on.");

        // These have to be set before the window is created, or they don't count for it.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        // The world's depth lies in the renderer's own targets, so none is asked of the back
        // buffer.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var window = SDL_CreateWindow(title, width, height, flags);
        return window != null ? window : throw NoOpenGl();
    }

    private static StartupException NoOpenGl() =>
        new(DesktopLibraries.Complaint ?? $"The graphics driver does not offer OpenGL 3.3 ({SDL_GetError()}).");

    private void DrawBackBuffer(bool isStill = false)
    {
        // A new host brings a new world, which has yet to hear of this window.
        RenderWorld.Current.Device = Renderer;
        RenderWorld.Current.IsStill = isStill;
        // Measured again, since the window may have changed after PumpEvents, and the host may
        // have read or set Display since.
        MeasureWindow();
        Renderer.DrawFrame(width, height);
    }

    private void Show()
    {
        SDL_GL_SwapWindow(Handle);
        shownSize = Display.Size;
    }

    private void ApplySettings()
    {
        // Compared with what was last applied, so SDL is called only on a change.
        if (isFullScreen != Display.IsFullScreen)
        {
            isFullScreen = Display.IsFullScreen;
            SDL_SetWindowFullscreen(Handle, isFullScreen);
        }

        if (verticalSync != Display.VerticalSync)
        {
            verticalSync = Display.VerticalSync;
            SDL_GL_SetSwapInterval(Display.VerticalSync ? 1 : 0);
        }
    }

    private void MeasureWindow()
    {
        // A window can report a size of zero, so each side is held to at least 1, which keeps
        // targets and divisions by the size valid.
        int pixelWidth, pixelHeight;
        SDL_GetWindowSizeInPixels(Handle, &pixelWidth, &pixelHeight);
        (width, height) = (Math.Max(1, pixelWidth), Math.Max(1, pixelHeight));
        Display.Size = new Vector2(width, height);
    }

    private void React(SDL_Event received)
    {
        switch (received.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                CloseRequested?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                FocusChanged?.Invoke(received.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            // The condition covers both events, so MinimizedChanged isn't raised when a window
            // that was not minimised is maximised or restored.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED when IsMinimized:
                IsMinimized = received.Type == SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED;
                MinimizedChanged?.Invoke(IsMinimized);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                // Both are set, so that ApplySettings sees no difference and doesn't ask for the
                // change a second time.
                Display.IsFullScreen = isFullScreen = received.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when received.key is { key: SDL_Keycode.SDLK_F11 } && !received.key.repeat:
                // Only the setting is turned over; the next PumpEvents applies it. Repeats are
                // ignored, or holding the key would flicker between the two.
                Display.IsFullScreen = !Display.IsFullScreen;
                break;
        }
    }
}
