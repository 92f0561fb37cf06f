using System.Net;
using System.Net.Sockets;

namespace Verdane.Relay;

/// <summary>Counts whose connections the relay holds, so that nobody takes them all.</summary>
internal sealed class Places(int perAddress)
{
    /// <summary>Looking through all homes takes too long for each round.</summary>
    private static readonly TimeSpan ForgetInterval = TimeSpan.FromSeconds(1);

    private readonly Dictionary<IPAddress, Home> homes = [];
    private readonly Accounts accounts = new(perSecond: 1024 * 1024, burst: 1024 * 1024);

    /// <summary>What it takes to pass on the voices of sixteen who all speak at once in a full room.</summary>
    private readonly Accounts voices = new(perSecond: 4 * 1024 * 1024, burst: 1024 * 1024);

    /// <summary>What two or three take who fall silent while they enter a full room. Otherwise a home needs hardly any.</summary>
    private readonly Accounts repeats = new(perSecond: 2 * 1024 * 1024, burst: 8 * 1024 * 1024);
    private readonly Dictionary<IPAddress, int> takenByNeighbourhood = [];
    private TimeSpan sinceForgetting;

    public bool HasOneFor(IPAddress address)
    {
        if (homes.TryGetValue(Client.NetworkOf(address), out var home) && (home.Connections >= perAddress || !home.Arrivals.CanSpend(1)))
            return false;

        // One of IPv4 is never a single customer's, and thousands may share it.
        return address.AddressFamily == AddressFamily.InterNetwork
            || takenByNeighbourhood.GetValueOrDefault(Client.NeighbourhoodOf(address)) < perAddress * Accounts.HomesInNeighbourhood;
    }

    public Home Take(IPAddress address)
    {
        var network = Client.NetworkOf(address);
        if (!homes.TryGetValue(network, out var home))
            homes.Add(network, home = new Home(accounts.Of(network), voices.Of(network), repeats.Of(network)));

        home.Arrivals.Charge(1);
        Count(home, address, 1);
        return home;
    }

    /// <param name="address">Where the connection came from.</param>
    /// <param name="hasFlooded">Whether it had to be ended. Then others of that home have to wait before they may come.</param>
    public void Return(IPAddress address, bool hasFlooded = false)
    {
        var home = homes[Client.NetworkOf(address)];
        home.Arrivals.Charge(hasFlooded ? Home.ArrivalsPerSecond : 0);
        Count(home, address, -1);
    }

    /// <summary>Has each home get its turn.</summary>
    public void Serve(Func<Client, int> handleNext)
    {
        foreach (var home in homes.Values)
            home.Serve(handleNext);
    }

    public void Advance(TimeSpan elapsed)
    {
        foreach (var home in homes.Values)
            home.Arrivals.Refill(elapsed);

        sinceForgetting += elapsed;
        if (sinceForgetting < ForgetInterval)
            return;

        sinceForgetting = TimeSpan.Zero;
        foreach (var (address, home) in homes)
        {
            if (home.IsForgotten)
                homes.Remove(address);
        }

        accounts.Forget(homes.ContainsKey);
        voices.Forget(homes.ContainsKey);
        repeats.Forget(homes.ContainsKey);
    }

    private void Count(Home home, IPAddress address, int change)
    {
        home.Connections += change;
        var neighbourhood = Client.NeighbourhoodOf(address);
        takenByNeighbourhood[neighbourhood] = takenByNeighbourhood.GetValueOrDefault(neighbourhood) + change;
        if (takenByNeighbourhood[neighbourhood] == 0)
            takenByNeighbourhood.Remove(neighbourhood);
    }
}
