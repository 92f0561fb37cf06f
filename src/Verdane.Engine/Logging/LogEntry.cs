namespace Verdane.Engine.Logging;

/// <param name="Context">The object or component the entry is about.</param>
public readonly record struct LogEntry(LogLevel Level, string Message, object? Context, Exception? Exception)
{
    public override string ToString() => $"{Level}: {Exception?.ToString() ?? Message}{(Context is null ? "" : $" [{Context}]")}";
}
