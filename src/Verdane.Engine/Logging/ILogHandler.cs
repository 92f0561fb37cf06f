namespace Verdane.Engine.Logging;

/// <summary>A link of the log's chain: it keeps the handler it replaced and passes entries on. Called on any thread.</summary>
public interface ILogHandler
{
    void Write(in LogEntry entry);
}
