namespace Verdane.Game.Application;

/// <summary>The game's place in the log's chain. It passes everything on unchanged.</summary>
public sealed class GameLogHandler : ILogHandler
{
    private readonly ILogHandler? defaultLogHandler = Log.Handler;

    public GameLogHandler() => Log.Handler = this;

    public void Write(in LogEntry entry) => defaultLogHandler?.Write(entry);
}
