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

    /// <summary>Far more than a home full of players needs who have all lost their line.</summary>
    private const int ArrivalsPerSecond = 32;

    private readonly Dictionary<IPAddress, (Account Work, Account Arrivals)> accounts = [];
    private readonly Dictionary<IPAddress, int> takenByAddress = [];
    private readonly Dictionary<IPAddress, int> takenByNeighbourhood = [];

    public bool HasOneFor(IPAddress address)
    {
        if (takenByAddress.GetValueOrDefault(Client.NetworkOf(address)) >= perAddress || !AccountsOf(address).Arrivals.CanPay)
            return false;

        // One of IPv4 is never a single customer's, and thousands may share it.
        return address.AddressFamily == AddressFamily.InterNetwork
            || takenByNeighbourhood.GetValueOrDefault(Client.NeighbourhoodOf(address)) < perAddress * AddressesInNeighbourhood;
    }

    /// <summary>What an address pays with outside of rooms.</summary>
    public Account AccountOf(IPAddress address) => AccountsOf(address).Work;

    public void Take(IPAddress address)
    {
        AccountsOf(address).Arrivals.Charge(1);
        Count(address, 1);
    }

    /// <param name="flooded">Whether it had to be ended. Others of that home then have to wait longer before they may come.</param>
    public void Return(IPAddress address, bool flooded = false)
    {
        AccountsOf(address).Arrivals.Charge(flooded ? ArrivalsPerSecond : 0);
        Count(address, -1);
    }

    /// <summary>Forgets the accounts of those who have left and owe nothing.</summary>
    public void Tidy()
    {
        foreach (var (address, (work, arrivals)) in accounts)
        {
            if (work.IsUntouched && arrivals.IsUntouched && !takenByAddress.ContainsKey(address))
                accounts.Remove(address);
        }
    }

    /// <summary>They outlive the connections, so that coming back clears nothing.</summary>
    private (Account Work, Account Arrivals) AccountsOf(IPAddress address)
    {
        const int BytesPerSecond = 1024 * 1024;
        if (accounts.TryGetValue(Client.NetworkOf(address), out var known))
            return known;

        return accounts[Client.NetworkOf(address)] =
            (new Account(BytesPerSecond, burst: BytesPerSecond), new Account(ArrivalsPerSecond, burst: 4 * ArrivalsPerSecond));
    }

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
