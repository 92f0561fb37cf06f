/*
 * Passes SDL's gamepad events on to engine gamepads. An added pad is opened and stored under its
 * joystick id, and later events find it by that id to write its buttons, triggers and sticks.
 * Removal takes it out of the table, the engine and SDL. Button, axis and removal events with an
 * id that is not in the table do nothing. SDL's own handle is not kept, but looked up by id when
 * needed.
 */
using SDL;
using static SDL.SDL_GamepadAxis;
using static SDL.SDL_GamepadButton;
using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>Connects an engine gamepad for each one that is plugged in, and feeds it.</summary>
internal sealed unsafe class SystemGamepads : IDisposable
{
    /// <summary>
    /// Holds only pads that SDL managed to open.
    /// </summary>
    private readonly Dictionary<SDL_JoystickID, GamepadDevice> pads = [];
    /// <summary>
    /// A failure is remembered rather than thrown, so that disposing quits the subsystem only if it
    /// was started.
    /// </summary>
    private readonly bool isAvailable = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);

    public void React(in SDL_Event received)
    {
        switch (received.Type)
        {
            // Opening a known id again would replace its device in the table and leave the old one
            // connected.
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED when !pads.ContainsKey(received.gdevice.which):
                Open(received.gdevice.which);
                break;
            // The condition itself takes the pad out, so a repeated removal finds nothing to
            // disconnect or close.
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED when pads.Remove(received.gdevice.which, out var removed):
                Inputs.Disconnect(removed);
                SDL_CloseGamepad(SDL_GetGamepadFromID(received.gdevice.which));
                break;
            // A button without a counterpart gives null, and the event is dropped.
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP
                when pads.TryGetValue(received.gbutton.which, out var pressed) && ButtonOf(received.gbutton.Button) is { } button:
                pressed[button].Write((bool)received.gbutton.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION when pads.TryGetValue(received.gaxis.which, out var moved):
                WriteAxis(moved, received.gaxis);
                break;
        }
    }

    public void Dispose()
    {
        if (isAvailable)
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    private static void WriteAxis(GamepadDevice pad, in SDL_GamepadAxisEvent moved)
    {
        // The event carries one axis only, so the handle is needed to read the stick's other one.
        var handle = SDL_GetGamepadFromID(moved.which);
        switch (moved.Axis)
        {
            // A move along either axis writes the whole stick, as the dead zone is worked out from
            // both.
            case SDL_GAMEPAD_AXIS_LEFTX or SDL_GAMEPAD_AXIS_LEFTY:
                pad.LeftStick.Write(Stick(handle, SDL_GAMEPAD_AXIS_LEFTX, SDL_GAMEPAD_AXIS_LEFTY));
                break;
            case SDL_GAMEPAD_AXIS_RIGHTX or SDL_GAMEPAD_AXIS_RIGHTY:
                pad.RightStick.Write(Stick(handle, SDL_GAMEPAD_AXIS_RIGHTX, SDL_GAMEPAD_AXIS_RIGHTY));
                break;
            case SDL_GAMEPAD_AXIS_LEFT_TRIGGER:
                // SDL's triggers go from 0 to 32767, so this gives 0 to 1. A value of 16384 gives
                // about 0.5.
                pad[GamepadButton.LeftTrigger].Write(moved.value / (float)short.MaxValue);
                break;
            case SDL_GAMEPAD_AXIS_RIGHT_TRIGGER:
                pad[GamepadButton.RightTrigger].Write(moved.value / (float)short.MaxValue);
                break;
        }
    }

    /// <summary>
    /// SDL counts downwards as positive, so the second axis is negated to make up positive. Axes
    /// start at -32768, so a full push can come to slightly more than 1 before the dead zone is
    /// applied.
    /// </summary>
    private static Vector2 Stick(SDL_Gamepad* handle, SDL_GamepadAxis across, SDL_GamepadAxis down) =>
        Sticks.WithDeadZone(new Vector2(SDL_GetGamepadAxis(handle, across), -SDL_GetGamepadAxis(handle, down)) / short.MaxValue);

    /// <summary>
    /// Goes by the button's place, not by the letter printed on it. Others, such as the guide
    /// button, give null.
    /// </summary>
    private static GamepadButton? ButtonOf(SDL_GamepadButton button) => button switch
    {
        SDL_GAMEPAD_BUTTON_SOUTH => GamepadButton.South,
        SDL_GAMEPAD_BUTTON_EAST => GamepadButton.East,
        SDL_GAMEPAD_BUTTON_WEST => GamepadButton.West,
        SDL_GAMEPAD_BUTTON_NORTH => GamepadButton.North,
        SDL_GAMEPAD_BUTTON_DPAD_UP => GamepadButton.Up,
        SDL_GAMEPAD_BUTTON_DPAD_DOWN => GamepadButton.Down,
        SDL_GAMEPAD_BUTTON_DPAD_LEFT => GamepadButton.Left,
        SDL_GAMEPAD_BUTTON_DPAD_RIGHT => GamepadButton.Right,
        SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => GamepadButton.LeftShoulder,
        SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => GamepadButton.RightShoulder,
        SDL_GAMEPAD_BUTTON_LEFT_STICK => GamepadButton.LeftStickPress,
        SDL_GAMEPAD_BUTTON_RIGHT_STICK => GamepadButton.RightStickPress,
        SDL_GAMEPAD_BUTTON_START => GamepadButton.Start,
        SDL_GAMEPAD_BUTTON_BACK => GamepadButton.Select,
        _ => null,
    };

    private void Open(SDL_JoystickID id)
    {
        // A pad that fails to open is not stored, so its later events are ignored.
        if (SDL_OpenGamepad(id) == null)
        {
            Log.Warning($"A gamepad could not be opened: {SDL_GetError()}");
            return;
        }

        pads[id] = Inputs.Connect(new GamepadDevice());
    }
}
