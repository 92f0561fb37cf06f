namespace Verdane.Engine.Logging;

/// <summary>While it lives, keeps every entry so that a test or a tool can look at them.</summary>
public sealed class LogRecorder : ILogHandler, IDisposable
{
    private readonly ILogHandler? next = Log.Handler;
    private readonly List<LogEntry> entries = [];

    public LogRecorder() => Log.Handler = this;

    public void Write(in LogEntry entry)
    {
        lock (entries)
            entries.Add(entry);
        next?.Write(entry);
    }

    /// <summary>Removes and returns the entries of a level whose message contains the text.</summary>
    public List<LogEntry> Take(LogLevel level, string text = "")
    {
        lock (entries)
        {
            var taken = entries.FindAll(Matches);
            entries.RemoveAll(Matches);
            return taken;
        }

        bool Matches(LogEntry entry) => entry.Level == level && entry.Message.Contains(text, StringComparison.Ordinal);
    }

    public void Dispose() => Log.Handler = next;
}
