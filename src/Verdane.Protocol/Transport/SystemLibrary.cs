using System.Runtime.InteropServices;

namespace Verdane.Protocol;

/// <summary>A library that Linux has to bring. Without it the program would end, or lack something, and not say why.</summary>
/// <param name="Files">Any of these will do.</param>
/// <param name="Package">What Debian calls the package that holds it.</param>
public sealed record SystemLibrary(string Name, string Package, params string[] Files)
{
    /// <summary>Guards passwords, saves and rooms.</summary>
    public static readonly SystemLibrary OpenSsl = new("OpenSSL", "libssl3", "libssl.so.3", "libssl.so.1.1");

    /// <summary>Says in one sentence what has to be installed, or gives null if it is there.</summary>
    public string? Complaint =>
        !OperatingSystem.IsLinux() || Files.Any(IsThere) ? null : $"{Name} is missing; on Debian it is in the package {Package}.";

    private static bool IsThere(string file)
    {
        if (!NativeLibrary.TryLoad(file, out var library))
            return false;

        NativeLibrary.Free(library);
        return true;
    }
}
