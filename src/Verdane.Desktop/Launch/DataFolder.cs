namespace Verdane.Desktop;

/// <summary>The folder of saves, preferences, logs and caches.</summary>
internal static class DataFolder
{
    public static string Default => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Verdane");

    /// <summary>Makes sure that the folder can be written to, before any progress depends on it, and starts the log there.</summary>
    /// <exception cref="StartupException">It cannot be written to.</exception>
    public static LogFile OpenLog(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose).Dispose();
            return new LogFile(Path.GetFullPath(Path.Combine(folder, "logs")));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new StartupException($"The data folder '{folder}' cannot be written to; choose another with --data.", exception);
        }
    }
}
