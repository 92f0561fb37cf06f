/*
 * Writes each log entry as a line to a new file, then passes it to the handler that was at the
 * head before. The constructor clears out old files and opens the new one before it joins the
 * chain, and Dispose puts the former head back. The writer is also the lock that guards the file
 * and isFull, which ends writing once the file is too long, has failed or is closed.
 */
using System.Text.RegularExpressions;

namespace Verdane.Engine.Logging;

/// <summary>While it lives, writes the log to a file of its own in a folder that keeps the last few.</summary>
public sealed partial class LogFile : ILogHandler, IDisposable
{
    private const int FilesKept = 10;

    /// <summary>An error repeated every frame must not fill the disk.</summary>
    private const long LongestFile = 16 << 20;

    /// <summary>
    /// Read before the constructor body runs, and so before this handler takes the head.
    /// </summary>
    private readonly ILogHandler? next = Log.Handler;
    private readonly StreamWriter writer;
    private bool isFull;

    public LogFile(string folder)
    {
        DeleteOldest(Directory.CreateDirectory(folder));
        FilePath = Path.Combine(folder, FormattableString.Invariant($"{Time.LocalNow:yyyyMMdd-HHmmss}-{Environment.ProcessId}.log"));
        // Without a buffer here and with AutoFlush, each line leaves the process at once and
        // survives a crash of the game. Others may read or delete the file meanwhile.
        writer = new StreamWriter(new FileStream(FilePath, FileMode.Create, FileAccess.Write, FileShare.Read | FileShare.Delete, 0))
        {
            AutoFlush = true,
        };
        Log.Handler = this;
    }

    public string FilePath { get; }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColourTags { get; }

    public void Write(in LogEntry entry)
    {
        lock (writer)
        {
            if (!isFull)
                Append(FormattableString.Invariant($"{Time.LocalNow:HH:mm:ss.fff} {ColourTags.Replace(entry.ToString(), "")}"));
        }

        next?.Write(entry);
    }

    public void Dispose()
    {
        // Restores the head as it was at construction, so handlers added later must be disposed
        // first.
        Log.Handler = next;
        lock (writer)
        {
            // A thread that already holds this handler may still call Write, which must then leave
            // the closed writer alone.
            isFull = true;
            writer.Dispose();
        }
    }

    /// <summary>Leaves room for a new file. What cannot be deleted stays until the next time.</summary>
    private static void DeleteOldest(DirectoryInfo folder)
    {
        // Names begin with the time, so descending order is newest first. Nine stay, and the new
        // file makes ten.
        foreach (var old in folder.GetFiles("*.log").OrderByDescending(file => file.Name).Skip(FilesKept - 1))
        {
            try
            {
                old.Delete();
            }
            catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
            {
                Log.Warning($"An old log could not be deleted: {exception.Message}");
            }
        }
    }

    private void Append(string line)
    {
        try
        {
            writer.WriteLine(line);
            isFull = writer.BaseStream.Position > LongestFile;
        }
        catch (IOException exception)
        {
            isFull = true;
            // Goes straight to the next handler, since Log would lead back here.
            next?.Write(new LogEntry(LogLevel.Warning, $"The log file ends here: {exception.Message}", null, null));
        }
    }
}
