/*
 * Wraps each message in a LogEntry and hands it, on the caller's thread, to the head of a chain of
 * handlers. Handlers such as LogFile put themselves at the head and pass entries on to the one
 * they replaced; without a handler, entries are dropped.
 */
namespace Verdane.Engine.Logging;

/// <summary>The application's log. Safe on any thread.</summary>
public static class Log
{
    /// <summary>The head of the handler chain.</summary>
    public static ILogHandler? Handler { get; set; }

    public static void Info(string message, object? context = null) => Write(new LogEntry(LogLevel.Info, message, context, null));

    public static void Warning(string message, object? context = null) => Write(new LogEntry(LogLevel.Warning, message, context, null));

    public static void Error(string message, object? context = null) => Write(new LogEntry(LogLevel.Error, message, context, null));

    public static void Exception(Exception exception, object? context = null) =>
        Write(new LogEntry(LogLevel.Error, exception.Message, context, exception));

    private static void Write(in LogEntry entry) => Handler?.Write(entry);
}
