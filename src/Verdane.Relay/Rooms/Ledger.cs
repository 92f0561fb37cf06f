using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Keeps the players' tabs. Those behind one address share an allowance, so that further connections give nobody more. When it is used
/// up, the one goes who used most of it.
/// </summary>
internal sealed class Ledger(Roster members)
{
    /// <summary>Twice what all the players of a full room send together.</summary>
    private const int BurdenPerSecond = 96 * 1024;
    private const int LargestBurden = 2 * 1024 * 1024;

    /// <summary>What an address may have sent while others cannot keep up.</summary>
    private const int LargestBurdenInNeed = LargestBurden / 2;

    private readonly List<Tab> tabsLeft = [];

    public IEnumerable<Tab> Tabs => members.Select(static member => member.Tab).Concat(tabsLeft);

    public int PlayerCount => members.Count;

    public static bool IsFlooding(Tab tab) => tab.Burden > LargestBurdenInNeed;

    /// <summary>Whoever comes next from an address takes over what was lately sent from it, but not what is stored.</summary>
    public Tab Open(IPAddress address)
    {
        var tab = new Tab(address);
        if (tabsLeft.Find(left => left.Burden > 0 && left.Address.Equals(address)) is { } former)
            (tab.Burden, former.Burden) = (former.Burden, 0);

        return tab;
    }

    public void Keep(Tab tab)
    {
        tab.HasLeft = true;
        tabsLeft.Add(tab);
    }

    /// <summary>Counts what each of the others is to receive. False when the sender is asking too much of them, and has to go.</summary>
    public bool TryBurden(Member sender, int bytes)
    {
        sender.Tab.Burden += bytes;
        if (BurdenFrom(sender.Tab.Address) > LargestBurden)
            DropFlooders(LargestBurden);

        return sender.Client.Closed is null;
    }

    /// <summary>Makes room for whoever cannot keep up. False if nobody sends more than play needs.</summary>
    public bool DropFlooders() => DropFlooders(LargestBurdenInNeed);

    public void Forgive(TimeSpan elapsed)
    {
        foreach (var tabs in Tabs.GroupBy(static tab => tab.Address))
        {
            var burden = Math.Max(1, tabs.Sum(static tab => tab.Burden));
            var part = Math.Max(0, 1 - BurdenPerSecond * elapsed.TotalSeconds / burden);
            foreach (var tab in tabs)
                tab.Burden *= part;
        }

        tabsLeft.RemoveAll(static left => left.IsClear);
    }

    private double BurdenFrom(IPAddress address)
    {
        var burden = 0d;
        foreach (var member in members)
            burden += member.Client.Closed is null && member.Tab.Address.Equals(address) ? member.Tab.Burden : 0;

        return burden;
    }

    private bool DropFlooders(int limit)
    {
        var hasDropped = false;
        foreach (var member in members.OrderByDescending(static member => member.Tab.Burden))
        {
            if (member.Client.Closed is not null || BurdenFrom(member.Tab.Address) <= limit)
                continue;

            member.Client.Close(CloseReason.Flooding);
            hasDropped = true;
        }

        return hasDropped;
    }
}
