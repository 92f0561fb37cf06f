/*
 * Builds paths in the data folder and copies or moves files there. A missing source is logged and
 * skipped, while other storage faults reach the caller, who has to catch them.
 */
namespace Verdane.Game.Save;

/// <summary>Files of the data folder, by name and extension.</summary>
public static class DataIO
{
    /// <summary>
    /// Nothing is put between the two parts, so the format brings its own dot, as in ".trs".
    /// </summary>
    public static string GetPath(string fileName, string format) => Path.Combine(App.DataFolder, fileName + format);

    public static bool FileExists(string fileName, string format) => File.Exists(GetPath(fileName, format));

    /// <summary>In UTC; the year 1601 for a missing file.</summary>
    public static DateTime GetLastWriteTime(string fileName, string format) => File.GetLastWriteTimeUtc(GetPath(fileName, format));

    public static void CopyFile(string sourceFileName, string newFileName, string format)
    {
        if (CheckSource(sourceFileName, format))
            AtomicFile.Write(GetPath(newFileName, format), File.ReadAllBytes(GetPath(sourceFileName, format)));
    }

    /// <summary>
    /// Replaces a file that already has the new name.
    /// </summary>
    public static void MoveFile(string sourceFileName, string newFileName, string format)
    {
        if (CheckSource(sourceFileName, format))
            File.Move(GetPath(sourceFileName, format), GetPath(newFileName, format), overwrite: true);
    }

    private static bool CheckSource(string fileName, string format)
    {
        if (FileExists(fileName, format))
            return true;

        Log.Error($"File {fileName}{format} not found.");
        return false;
    }
}
