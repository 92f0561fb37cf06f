using System.Net;
using System.Net.Sockets;

namespace Verdane.Relay;

/// <summary>Counts whose connections the relay holds, so that nobody takes them all.</summary>
internal sealed class Places(int perAddress)
{
    /// <summary>
    /// A neighbourhood of IPv6 is one customer's at some providers and 256 customers' at others, so it may hold as much as this many of them.
    /// </summary>
    private const int AddressesInNeighbourhood = 4;

    private readonly Dictionary<IPAddress, int> takenByAddress = [];
    private readonly Dictionary<IPAddress, int> takenByNeighbourhood = [];

    public bool HasOneFor(IPAddress address)
    {
        if (takenByAddress.GetValueOrDefault(Client.NetworkOf(address)) >= perAddress)
            return false;

        // One of IPv4 is never a single customer's, and thousands may share it.
        return address.AddressFamily == AddressFamily.InterNetwork
            || takenByNeighbourhood.GetValueOrDefault(Client.NeighbourhoodOf(address)) < perAddress * AddressesInNeighbourhood;
    }

    public void Take(IPAddress address) => Count(address, 1);

    public void Return(IPAddress address) => Count(address, -1);

    private void Count(IPAddress address, int change)
    {
        Add(takenByAddress, Client.NetworkOf(address), change);
        Add(takenByNeighbourhood, Client.NeighbourhoodOf(address), change);
    }

    private static void Add(Dictionary<IPAddress, int> taken, IPAddress place, int change)
    {
        taken[place] = taken.GetValueOrDefault(place) + change;
        if (taken[place] == 0)
            taken.Remove(place);
    }
}
