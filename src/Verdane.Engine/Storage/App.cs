using System.Reflection;

namespace Verdane.Engine.Storage;

/// <summary>The running application and the machine under it.</summary>
public static class App
{
    public static event Action? QuitRequested;

    public static HostOptions Options { get; private set; } = new(Path.Combine(Path.GetTempPath(), "verdane"));

    public static string DataFolder => Options.DataFolder;

    public static string CacheFolder => Options.CacheFolder ?? Path.Combine(DataFolder, "cache");

    public static bool IsDevelopmentBuild => Options.IsDevelopmentBuild;

    public static string Version { get; } =
        typeof(App).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;

    public static string LanguageTag => Options.LanguageTag;

    public static int SystemMemoryMb => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>A fair guess, as a PC does not say.</summary>
    public static int GraphicsMemoryMb => 2048;

    /// <summary>A PC has no such permission to ask for.</summary>
    public static bool HasMicrophonePermission => true;

    /// <summary>Once true, the program around the engine ends after the current frame.</summary>
    public static bool IsQuitting { get; private set; }

    public static void Quit() => IsQuitting = true;

    /// <summary>For a player who closes the window: whoever listens to <see cref="QuitRequested"/> quits when it is ready.</summary>
    public static void RequestQuit() => (QuitRequested ?? Quit)();

    /// <summary>Shows a web page, or an app's page in the device's store. Any other address is refused with a warning.</summary>
    public static void OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var link) && link.Scheme is "https" or "http" or "market")
            Options.OpenLink?.Invoke(link);
        else
            Log.Warning($"'{address}' is no page and was not opened.");
    }

    internal static void Start(HostOptions options)
    {
        Options = options;
        IsQuitting = false;
        Directory.CreateDirectory(options.DataFolder);
    }
}
