using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>What a player stores in a room, or all who have left it from one address: the oldest first, and nested objects before their root.</summary>
internal sealed class Tab(IPAddress address, bool hasLeft = false)
{
    public IPAddress Address { get; } = address;

    public bool HasLeft { get; } = hasLeft;

    public LinkedList<ObjectRecord> Objects { get; } = [];

    /// <summary>How many there are of each kind.</summary>
    public Dictionary<ObjectQuota, int> Alike { get; } = [];

    /// <summary>How much of the room's <see cref="ObjectBudget"/> they use.</summary>
    public int Taken { get; set; }
}
