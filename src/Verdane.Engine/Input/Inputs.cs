using System.Diagnostics.CodeAnalysis;

namespace Verdane.Engine.Input;

/// <summary>The input devices of the running game.</summary>
public static class Inputs
{
    /// <summary>The id of the finger that the mouse stands in for while <see cref="MouseIsTouch"/> is set.</summary>
    public const int MouseFingerId = 1000;

    // Replaced and never changed, since listeners connect devices while it is being walked.
    private static InputDevice[] connected = [];

    static Inputs() => Reset();

    /// <summary>Raised after a device was connected or disconnected.</summary>
    public static event Action<InputDevice>? ConnectionChanged;

    /// <summary>Raised once a frame, before anything of the game runs, when the devices have their new values.</summary>
    public static event Action? Updated;

    internal static event Action<InputControl>? ControlChanged;

    public static KeyboardDevice Keyboard { get; private set; }

    public static MouseDevice Mouse { get; private set; }

    public static TouchDevice Touch { get; private set; }

    /// <summary>The real gamepad that was used last, if one is plugged in.</summary>
    public static GamepadDevice? Gamepad { get; private set; }

    public static TextEntry Text { get; private set; }

    public static IClipboard Clipboard { get; set; }

    /// <summary>Makes the left mouse button a finger too, so that touch controls can be played at a desk.</summary>
    public static bool MouseIsTouch { get; set; }

    public static ReadOnlySpan<InputDevice> Connected => connected;

    /// <summary>Whether a key, a button or a finger is down on any device.</summary>
    public static bool IsAnythingPressed
    {
        get
        {
            foreach (var device in connected)
            {
                if (device.IsPressed)
                    return true;
            }

            return false;
        }
    }

    public static T Connect<T>(T device)
        where T : InputDevice
    {
        if (!device.IsConnected)
        {
            device.IsConnected = true;
            device.ControlChanged += OnControlChanged;
            connected = [.. connected, device];
            NoteUse(device);
            ConnectionChanged?.Invoke(device);
        }

        return device;
    }

    /// <summary>Unplugs a device. The actions that it was holding are cancelled.</summary>
    public static void Disconnect(InputDevice device)
    {
        if (!device.IsConnected)
            return;

        device.IsConnected = false;
        device.ControlChanged -= OnControlChanged;
        device.ReleaseAll();
        device.Advance();
        connected = Array.FindAll(connected, other => other != device);
        if (Gamepad == device)
            Gamepad = connected.OfType<GamepadDevice>().LastOrDefault(pad => !pad.IsVirtual);

        ConnectionChanged?.Invoke(device);
    }

    /// <summary>Lets go of every key, button and finger, as when the window loses focus.</summary>
    public static void ReleaseAll()
    {
        foreach (var device in connected)
            device.ReleaseAll();
    }

    /// <summary>Starts a frame: everything written since the last one takes effect.</summary>
    internal static void Advance()
    {
        foreach (var device in connected)
        {
            if (device is not XrDevice)
                device.Advance();
        }

        // A headset may be simulated with the devices above, and should not lag behind them.
        XrSession.Runtime?.Poll();
        foreach (var device in connected)
        {
            if (device is XrDevice)
                device.Advance();
        }

        Updated?.Invoke();
    }

    [MemberNotNull(nameof(Keyboard), nameof(Mouse), nameof(Touch), nameof(Text), nameof(Clipboard))]
    internal static void Reset()
    {
        connected = [];
        ConnectionChanged = null;
        ControlChanged = null;
        Updated = null;
        Gamepad = null;
        MouseIsTouch = false;
        Text = new TextEntry();
        Clipboard = new PrivateClipboard();
        Keyboard = Connect(new KeyboardDevice());

        // The mouse advances first, so that its finger lands in the same frame as its press.
        Mouse = Connect(new MouseDevice());
        Touch = Connect(new TouchDevice());
    }

    private static void OnControlChanged(InputControl control)
    {
        NoteUse(control.Device);
        if (MouseIsTouch && control.Device == Mouse)
            TouchWithMouse(control);

        ControlChanged?.Invoke(control);
    }

    private static void NoteUse(InputDevice device)
    {
        if (device is GamepadDevice { IsVirtual: false } pad)
            Gamepad = pad;
    }

    private static void TouchWithMouse(InputControl control)
    {
        if (control == Mouse.Left && control.IsDown)
            Touch.Land(MouseFingerId, Mouse.Position);
        else if (control == Mouse.Left)
            Touch.Lift(MouseFingerId);
        else if (control.Kind == ControlKind.Vector2 && Mouse.Left.IsDown)
            Touch.Move(MouseFingerId, Mouse.Position);
    }
}
