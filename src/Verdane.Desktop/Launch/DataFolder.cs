namespace Verdane.Desktop;

/// <summary>The folder of saves, preferences, logs and caches.</summary>
internal static class DataFolder
{
    public static string Default => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Verdane");

    /// <summary>An empty name would stand for the folder that the game was started in.</summary>
    public static bool TryName(string text, out string folder) => (folder = text).AsSpan().Trim().Length > 0;

    /// <summary>The part for developers. Their commands write to the save, which must not be the one that they play with.</summary>
    public static string ForDevelopment(string folder) => Path.Combine(folder, "development");

    public static string CacheIn(string folder) => Path.Combine(folder, "cache");

    /// <summary>
    /// Keeps other copies of the game out of the folder until the result is disposed of or the process ends, however it ends: they would
    /// write their saves over each other's.
    /// </summary>
    /// <exception cref="StartupException">Another copy is using the folder, or it cannot be written to.</exception>
    public static IDisposable Claim(string folder) => Open(folder, () => Hold(folder));

    /// <exception cref="StartupException">The folder cannot be written to.</exception>
    public static LogFile OpenLog(string folder) => Open(folder, () => new LogFile(Path.GetFullPath(Path.Combine(folder, "logs"))));

    /// <summary>Clears up after a game that was killed. The folder has to be claimed.</summary>
    public static void TidyUp(string folder)
    {
        AtomicFile.DeleteDrafts(folder);
        AtomicFile.DeleteDrafts(CacheIn(folder));
    }

    private static FileStream Hold(string folder)
    {
        Directory.CreateDirectory(CacheIn(folder));
        var claim = Path.Combine(folder, "in-use");
        try
        {
            return new FileStream(claim, FileMode.Create, FileAccess.Write, FileShare.None);
        }
        catch (IOException exception) when (IsHeld(claim))
        {
            throw new StartupException(
                $"Another copy of the game is using the data folder '{folder}'; to play two at once, give this one its own with --data.",
                exception);
        }
    }

    /// <summary>A disk that takes no writes still lets the file be read, and another copy's claim doesn't.</summary>
    private static bool IsHeld(string claim)
    {
        try
        {
            File.OpenRead(claim).Dispose();
            return false;
        }
        catch (IOException exception)
        {
            return exception is not FileNotFoundException;
        }
    }

    private static T Open<T>(string folder, Func<T> open)
    {
        try
        {
            return open();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new StartupException($"The data folder '{folder}' cannot be written to; choose another with --data.", exception);
        }
    }
}
