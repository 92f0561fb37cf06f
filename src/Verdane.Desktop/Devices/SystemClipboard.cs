using static SDL.SDL3;

namespace Verdane.Desktop.Devices;

/// <summary>The clipboard shared with other programs.</summary>
internal sealed class SystemClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
