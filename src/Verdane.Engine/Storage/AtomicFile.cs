using System.Text.RegularExpressions;

namespace Verdane.Engine.Storage;

/// <summary>File writes that leave the old contents or the new, whenever the process dies.</summary>
public static partial class AtomicFile
{
    private const string DraftSuffix = ".tmp";
    private const int ReadAttempts = 10;

    private static readonly TimeSpan ReadInterval = TimeSpan.FromMilliseconds(100);

    [GeneratedRegex(@"\.\d+-\d+\.tmp$")]
    private static partial Regex DraftName { get; }

    public static void Write(string path, ReadOnlySpan<byte> contents)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);

        // Threads may write the same file, and processes may share a cache.
        var draft = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}{DraftSuffix}";
        try
        {
            using (var stream = new FileStream(draft, FileMode.Create, FileAccess.Write))
            {
                stream.Write(contents);
                stream.Flush(flushToDisk: true);
            }

            File.Move(draft, path, overwrite: true);
        }
        finally
        {
            if (File.Exists(draft))
                File.Delete(draft);
        }
    }

    /// <summary>Reads a file, waiting a moment if another program, such as a virus scanner, holds it.</summary>
    public static byte[] Read(string path)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception exception) when (IsStorageFault(exception) && attempt < ReadAttempts && File.Exists(path))
            {
                Thread.Sleep(ReadInterval);
            }
        }
    }

    /// <summary>
    /// Deletes what writes that were killed have left in a folder that no other process writes to. What another program holds stays until
    /// the next time.
    /// </summary>
    public static void DeleteDrafts(string folder)
    {
        foreach (var file in Directory.GetFiles(folder, $"*{DraftSuffix}").Where(file => DraftName.IsMatch(file)))
        {
            try
            {
                File.Delete(file);
            }
            catch (Exception exception) when (IsStorageFault(exception))
            {
                Log.Warning($"A draft could not be deleted: {exception.Message}");
            }
        }
    }

    /// <summary>True for what a full disk, a missing right or a vanished file throws.</summary>
    public static bool IsStorageFault(Exception exception) => exception is IOException or UnauthorizedAccessException;
}
