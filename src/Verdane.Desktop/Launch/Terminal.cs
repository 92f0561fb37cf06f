using System.Runtime.InteropServices;

namespace Verdane.Desktop;

/// <summary>The console that the game was started from. On Windows the program opens none, and has to ask for that one.</summary>
internal static partial class Terminal
{
    private const int OfParentProcess = -1;

    public static void Attach()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(OfParentProcess);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
