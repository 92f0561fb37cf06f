using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>How a relay is run.</summary>
public sealed record RelayOptions
{
    public const int MostConnections = 4096;

    /// <summary>The UDP port; 0 takes any free one.</summary>
    public int Port { get; init; } = RelayAddress.DefaultPort;

    public bool LoopbackOnly { get; init; }

    /// <summary>A game holds one connection for its room and up to three for chat.</summary>
    public int MaxConnections { get; init; } = MostConnections;

    /// <summary>How many of them one address may hold. Players behind one router share an address.</summary>
    public int MaxConnectionsPerAddress { get; init; } = 64;

    /// <summary>How long a game may be silent, or leave what it is sent unread, before it counts as gone.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>Receives a line for each join, leave and fault, on the relay's thread.</summary>
    public Action<string> Log { get; init; } = _ => { };
}
