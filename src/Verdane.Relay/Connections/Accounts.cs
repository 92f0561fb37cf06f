using System.Net;
using System.Net.Sockets;

namespace Verdane.Relay;

/// <summary>The accounts of all homes for one purpose.</summary>
internal sealed class Accounts(double perSecond, double burst)
{
    /// <summary>
    /// A neighbourhood of IPv6 is one customer's at some providers and 256 customers' at others, so it may have as much as this many of them.
    /// </summary>
    public const int HomesInNeighbourhood = 4;

    private readonly Dictionary<IPAddress, Account> ofHomes = [];
    private readonly Dictionary<IPAddress, Account> ofNeighbourhoods = [];

    public Account Of(IPAddress home)
    {
        if (!ofHomes.TryGetValue(home, out var account))
            ofHomes.Add(home, account = new Account(perSecond, burst, OfNeighbourhood(home)));

        return account;
    }

    /// <summary>Forgets the homes that have neither spent anything lately nor anybody here.</summary>
    public void Forget(Predicate<IPAddress> isHere)
    {
        foreach (var (home, account) in ofHomes)
        {
            if (account.IsUntouched && !isHere(home))
                ofHomes.Remove(home);
        }

        var shared = ofHomes.Values.Select(static account => account.Shared).ToHashSet();
        foreach (var (neighbourhood, account) in ofNeighbourhoods)
        {
            if (account.IsUntouched && !shared.Contains(account))
                ofNeighbourhoods.Remove(neighbourhood);
        }
    }

    /// <summary>One of IPv4 is never a single customer's, and thousands may share it.</summary>
    private Account? OfNeighbourhood(IPAddress home)
    {
        if (home.AddressFamily == AddressFamily.InterNetwork)
            return null;

        var neighbourhood = Client.NeighbourhoodOf(home);
        if (!ofNeighbourhoods.TryGetValue(neighbourhood, out var account))
            ofNeighbourhoods.Add(neighbourhood, account = new Account(perSecond * HomesInNeighbourhood, burst));

        return account;
    }
}
