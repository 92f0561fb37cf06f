using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Objects that count for somebody: those that a player has spawned, those that a player has taken over, or those that all who have left from one
/// address have left behind.
/// </summary>
/// <param name="givesWay">Whether the things go, and not their player, once there are too many.</param>
internal sealed class Tab(IPAddress address, bool givesWay = false)
{
    public IPAddress Address { get; } = address;

    public bool GivesWay { get; } = givesWay;

    /// <summary>The oldest first, and nested ones before their root.</summary>
    public LinkedList<ObjectRecord> Objects { get; } = [];

    /// <summary>How many there are of each kind.</summary>
    public Dictionary<ObjectQuota, int> Alike { get; } = [];

    /// <summary>How much of the room's <see cref="ObjectBudget"/> they use.</summary>
    public int Cost { get; set; }
}
