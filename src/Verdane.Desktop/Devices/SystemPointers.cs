using SDL;
using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>Feeds the mouse and the touch screen to the engine, in pixels from the bottom left.</summary>
internal sealed unsafe class SystemPointers
{
    private readonly SDL_Window* window;
    private readonly Dictionary<SDL_FingerID, int> fingerIds = [];
    private bool isCaptured;
    private bool isHidden;

    public SystemPointers(SDL_Window* window)
    {
        this.window = window;

        // Otherwise each touch would also arrive as a click, and each click of a pen as a touch.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
    }

    public void Update()
    {
        if (isHidden != Inputs.Mouse.IsHidden)
        {
            isHidden = Inputs.Mouse.IsHidden;
            _ = isHidden ? SDL_HideCursor() : SDL_ShowCursor();
        }

        if (isCaptured != Inputs.Mouse.IsCaptured)
        {
            isCaptured = Inputs.Mouse.IsCaptured;
            if (isCaptured)
                BringIn();
            if (!SDL_SetWindowRelativeMouseMode(window, isCaptured))
                Log.Warning("The system does not let the mouse turn the view past the window's edge.");
            if (!isCaptured)
                BringCursor();
        }

        // The cursor of a player who is busy in another window stays there.
        if (Inputs.Mouse.IsCursorAstray && !isCaptured && SDL_GetMouseFocus() == window)
            BringCursor();
        Inputs.Mouse.IsCursorAstray = false;
    }

    public void React(in SDL_Event received)
    {
        switch (received.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when isCaptured:
                Inputs.Mouse.MoveBy(new Vector2(received.motion.xrel, -received.motion.yrel));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                var point = new Vector2(received.motion.x, received.motion.y) * SDL_GetWindowPixelDensity(window);
                Inputs.Mouse.MoveTo(new Vector2(point.X, Display.Height - point.Y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                MouseButton(received.button.Button)?.Write((bool)received.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Inputs.Mouse.Scroll(new Vector2(received.wheel.x, received.wheel.y));
                break;
            case >= SDL_EventType.SDL_EVENT_FINGER_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                React(received.tfinger);
                break;
        }
    }

    /// <summary>A mouse that is captured while it is outside the window would not be heard of until it happened to come back.</summary>
    private void BringIn()
    {
        if (SDL_GetMouseFocus() == window || (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) == 0)
            return;

        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        SDL_WarpMouseInWindow(window, width / 2f, height / 2f);
        SDL_PumpEvents();
    }

    /// <summary>Puts the system's cursor where the game has the mouse. Hidden, it went along with the hand, and mostly ended at an edge.</summary>
    private void BringCursor()
    {
        SDL_PumpEvents();
        SDL_FlushEvent((uint)SDL_EventType.SDL_EVENT_MOUSE_MOTION);
        var place = Inputs.Mouse.Latest;
        var point = new Vector2(place.X, Display.Height - place.Y) / SDL_GetWindowPixelDensity(window);
        SDL_WarpMouseInWindow(window, point.X, point.Y);
    }

    private static InputControl? MouseButton(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => Inputs.Mouse.Left,
        SDLButton.SDL_BUTTON_RIGHT => Inputs.Mouse.Right,
        SDLButton.SDL_BUTTON_MIDDLE => Inputs.Mouse.Middle,
        _ => null,
    };

    private void React(in SDL_TouchFingerEvent finger)
    {
        // A laptop's touch pad reports fingers too, but not places on the screen.
        if (SDL_GetTouchDeviceType(finger.touchID) is SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE
            or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE)
        {
            return;
        }

        var position = new Vector2(finger.x, 1 - finger.y) * Display.Size;
        switch (finger.type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                fingerIds[finger.fingerID] = fingerIds.Values.DefaultIfEmpty().Max() + 1;
                Inputs.Touch.Land(fingerIds[finger.fingerID], position);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when fingerIds.TryGetValue(finger.fingerID, out var moved):
                Inputs.Touch.Move(moved, position);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP when fingerIds.Remove(finger.fingerID, out var lifted):
                Inputs.Touch.Lift(lifted);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when fingerIds.Remove(finger.fingerID, out var lost):
                Inputs.Touch.Lose(lost);
                break;
        }
    }
}
