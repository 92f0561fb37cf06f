namespace Verdane.Desktop;

/// <summary>The game cannot start, for a reason that the message tells the player in one sentence.</summary>
public sealed class StartupException(string message, Exception? cause = null) : Exception(message, cause);
