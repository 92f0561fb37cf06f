namespace Verdane.Protocol;

/// <summary>The first bytes that game and relay say to each other. They end with the version, which games and relays of any other read too.</summary>
public static class Greeting
{
    /// <summary>Asks the relay to be let in, or only whether it is there.</summary>
    public static ReadOnlySpan<byte> Bytes => [(byte)'V', (byte)'R', (byte)'D', Limits.Version];

    /// <summary>
    /// Says that the relay is there. It is no question itself, or two relays could go on answering each other for good: those of version 9 and
    /// before take any four bytes for one.
    /// </summary>
    public static ReadOnlySpan<byte> Answer => [Limits.Version];

    /// <summary>Whether a game of any version says this.</summary>
    public static bool IsFromGame(ReadOnlySpan<byte> bytes) => bytes.Length == Bytes.Length && bytes.StartsWith(Bytes[..^1]);
}
