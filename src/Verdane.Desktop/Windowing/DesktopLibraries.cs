using Verdane.Protocol;

namespace Verdane.Desktop;

/// <summary>What a window, its mouse and its sound need of Linux.</summary>
internal static class DesktopLibraries
{
    private static readonly SystemLibrary[] Needed =
    [
        new("libX11", "libx11-6", "libX11.so.6"),
        new("libXext", "libxext6", "libXext.so.6"),
        new("libXrandr", "libxrandr2", "libXrandr.so.2"),
        new("OpenGL", "libgl1", "libGL.so.1"),
    ];

    private static readonly (SystemLibrary Library, string Loss)[] Missed =
    [
        (new("libXi", "libxi6", "libXi.so.6"), "the mouse cannot turn the view past the window's edge"),
        (new("ALSA", "libasound2", "libasound.so.2", "libpulse.so.0", "libpipewire-0.3.so.0"), "there is no sound"),
    ];

    /// <summary>Says what has to be installed first, or gives null if all are there.</summary>
    public static string? Complaint => Needed.Select(library => library.Complaint).FirstOrDefault(complaint => complaint is not null);

    /// <summary>Says of each library that the game starts without what that costs.</summary>
    public static IEnumerable<string> Losses =>
        from missed in Missed
        where missed.Library.Complaint is not null
        select $"{missed.Library.Complaint} Without it {missed.Loss}.";
}
