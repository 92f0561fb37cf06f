namespace Verdane.Relay.Tests;

/// <summary>What a hostile connection makes of the transport, of which games know nothing.</summary>
internal enum Junk
{
    /// <summary>As many pings in each datagram as it holds.</summary>
    Pings,

    /// <summary>Parcels that hold parcels, which are cut short.</summary>
    Parcels,

    /// <summary>Pieces of messages that are never whole.</summary>
    Pieces,

    /// <summary>Messages of one byte, each in a packet of its own.</summary>
    Crumbs,
}
