using static SDL.SDL3;

namespace Verdane.Desktop;

/// <summary>Tells the player why the game has ended: in the terminal that it was started from, or else in a box.</summary>
internal static class FailureNotice
{
    public static unsafe void Show(string message)
    {
        Console.Error.WriteLine(message);
        if (Console.IsErrorRedirected && DesktopLibraries.Complaint is null)
            SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Verdane", message, null);
    }
}
