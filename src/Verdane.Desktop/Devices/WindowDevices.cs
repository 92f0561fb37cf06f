using SDL;

namespace Verdane.Desktop.Devices;

/// <summary>Connects the machine's input and sound devices to the engine, for as long as a window is open.</summary>
internal sealed unsafe class WindowDevices(SDL_Window* window) : IDisposable
{
    private readonly SystemKeyboard keyboard = new(window);
    private readonly SystemPointers pointers = new(window);
    private readonly SystemGamepads gamepads = new();
    private readonly SystemClipboard clipboard = new();
    private readonly SystemSpeakers speakers = new();
    private readonly SystemMicrophone microphone = new();

    /// <summary>Passes on what the game has asked of the devices. Called once a frame, before the events.</summary>
    public void Update()
    {
        // A new host starts without devices.
        if (Inputs.Clipboard != clipboard)
        {
            Inputs.Clipboard = clipboard;
            Microphone.Device = microphone;
            speakers.Connect();
        }

        keyboard.Update();
        pointers.Update();
    }

    public void React(in SDL_Event received)
    {
        if (received.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST)
        {
            // The releases will go to another window.
            Inputs.ReleaseAll();
        }

        keyboard.React(received);
        pointers.React(received);
        gamepads.React(received);
    }

    public void Dispose()
    {
        microphone.Stop();
        speakers.Dispose();
        gamepads.Dispose();
    }
}
