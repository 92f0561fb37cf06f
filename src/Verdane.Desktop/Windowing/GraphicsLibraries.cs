using Verdane.Protocol;

namespace Verdane.Desktop;

/// <summary>What windows and boxes need of Linux.</summary>
internal static class GraphicsLibraries
{
    private static readonly SystemLibrary[] All =
    [
        new("libX11", "libx11-6", "libX11.so.6"),
        new("libXext", "libxext6", "libXext.so.6"),
        new("libXrandr", "libxrandr2", "libXrandr.so.2"),
        new("OpenGL", "libgl1", "libGL.so.1"),
    ];

    /// <summary>Says what has to be installed first, or gives null if all are there.</summary>
    public static string? Complaint => All.Select(library => library.Complaint).FirstOrDefault(complaint => complaint is not null);
}
