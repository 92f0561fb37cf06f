using System.Net;

namespace Verdane.Relay;

/// <summary>
/// Keeps the players' tabs, and says how much each may send. Those behind one address share an allowance, so that further connections give
/// nobody more. Whoever has least left gets more first: one who is busy has almost all of it while the others are quiet, and an equal part
/// when they flood.
/// </summary>
internal sealed class Ledger(Roster members)
{
    /// <summary>Twice what all the players of a full room send together.</summary>
    private const int BurdenPerSecond = 96 * 1024;
    private const int LargestBurden = 2 * 1024 * 1024;

    /// <summary>What all may send at once, which is less than a game may leave unread.</summary>
    private const int LargestBurdenOfRoom = 3 * LargestBurden;

    /// <summary>What one player is told of at a time. The rest stays for whoever needs it first.</summary>
    private const int LargestCredit = 128 * 1024;

    private readonly List<Tab> tabsLeft = [];
    private TimeSpan sharedAt;

    public IEnumerable<Tab> Tabs => members.Select(static member => member.Tab).Concat(tabsLeft);

    public int PlayerCount => members.Count;

    public static bool IsShort(Member member) => member.Tab.Credit < LargestCredit / 2;

    public Tab Open(IPAddress address)
    {
        var tab = new Tab(address);
        if (tabsLeft.Find(left => left.Debt > 0 && left.Address.Equals(address)) is { } former)
            (tab.Debt, former.Debt) = (former.Debt, 0);

        return tab;
    }

    public void Keep(Tab tab)
    {
        tab.HasLeft = true;
        tab.Debt += Math.Max(0, -tab.Credit);
        tab.Credit = 0;
        tabsLeft.Add(tab);
    }

    /// <summary>Forgives what was sent a while ago, and shares that out.</summary>
    public void Share(TimeSpan now)
    {
        var taken = new Dictionary<IPAddress, double>();
        foreach (var tabs in Tabs.GroupBy(static tab => tab.Address))
        {
            Forgive(tabs, BurdenPerSecond * (now - sharedAt).TotalSeconds);
            taken.Add(tabs.Key, tabs.Sum(static tab => tab.Taken));
        }

        sharedAt = now;
        tabsLeft.RemoveAll(static left => left.IsClear);

        var most = Math.Min(LargestCredit, LevelFor(members, LargestBurdenOfRoom - taken.Values.Sum()));
        foreach (var neighbours in members.GroupBy(static member => member.Tab.Address))
        {
            var level = (int)Math.Min(most, LevelFor(neighbours, LargestBurden - taken[neighbours.Key]));
            foreach (var member in neighbours)
            {
                // What is hardly worth a packet waits until it is more.
                var missing = level - Math.Max(0, member.Tab.Credit);
                if (missing > level / 4)
                    member.Allow(missing);
            }
        }
    }

    private static void Forgive(IEnumerable<Tab> tabs, double bytes)
    {
        var part = Math.Max(0, 1 - bytes / Math.Max(1, tabs.Sum(static tab => tab.Burden)));
        foreach (var tab in tabs)
            tab.Burden *= part;
    }

    /// <summary>How much all can have who have less now, if as much stays free.</summary>
    private static double LevelFor(IEnumerable<Member> sharers, double free)
    {
        var (level, count) = (free, 1);
        foreach (var credit in sharers.Select(static member => Math.Max(0, member.Tab.Credit)).Order())
        {
            if (credit >= level)
                break;

            level += (credit - level) / ++count;
        }

        return level;
    }
}
