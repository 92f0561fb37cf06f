using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Bounds what a room stores: each player's objects by their quotas, and all of them in words. When the store is full, or an address has had
/// its part, whoever holds more than play needs gives way, or else what was left behind. If there is nothing like that, what comes next is
/// refused, and its player stays.
/// </summary>
internal sealed class ObjectBudget(Roster members)
{
    /// <summary>Ten times what the island and its enemies need.</summary>
    private const int WholeRoom = 256 * 1024;
    private const int OneAddress = WholeRoom / 8;

    /// <summary>More than whoever runs the island's enemies needs.</summary>
    private const int OnePlayer = OneAddress / 2;

    /// <summary>Enough for a player's figure and what lies about it. Nobody is refused that.</summary>
    private const int Basics = 1024;

    /// <summary>What belongs to a scene has a part of its own, as nobody could bring it back once it was cleared away.</summary>
    private const int Scenes = WholeRoom / 4;

    /// <summary>What an object costs besides its state. It keeps their number within the protocol's limit.</summary>
    private const int Upkeep = WholeRoom / Limits.ObjectsInRoom;

    private readonly Dictionary<uint, (Tab Payer, LinkedListNode<ObjectRecord> Place)> entries = [];
    private readonly Dictionary<IPAddress, Tab> left = [];
    private int takenByScenes;
    private int takenBySpawned;

    /// <summary>Takes room for an object of a scene, if there is any.</summary>
    public bool TryTakeForScene(ObjectRecord record)
    {
        if (takenByScenes + CostOf(record) > Scenes)
            return false;

        takenByScenes += CostOf(record);
        return true;
    }

    /// <summary>Takes room for what a player has spawned. If there is none, it gives the tab of whoever has to make some, if anybody.</summary>
    public bool TryTake(ObjectRecord record, Tab payer, out Tab? hoarder)
    {
        hoarder = null;
        if (!record.Quota.IsNone && payer.Alike.GetValueOrDefault(record.Quota) >= record.Quota.For(members.Count))
            return false;

        var cost = CostOf(record);
        if (FindRivals(payer, cost) is { } rivals)
        {
            hoarder = rivals.Where(static tab => tab.Taken > (tab.HasLeft ? 0 : OnePlayer))
                .MaxBy(static tab => (tab.Taken > OnePlayer, tab.HasLeft, tab.Taken));
            if (hoarder is not null || payer.Taken + cost > Basics)
                return false;
        }

        takenBySpawned += cost;
        Enter(record, payer);
        return true;
    }

    public void Return(ObjectRecord record)
    {
        if (!entries.Remove(record.Id, out var entry))
            return;

        takenBySpawned -= CostOf(record);
        Strike(entry.Payer, entry.Place);
    }

    /// <summary>Puts what a player leaves behind to what others have left who came from the same address.</summary>
    public void Leave(Tab leaver)
    {
        if (leaver.Objects.Count > 0 && !left.ContainsKey(leaver.Address))
            left.Add(leaver.Address, new Tab(leaver.Address, hasLeft: true));

        while (leaver.Objects.First is { } oldest)
        {
            Strike(leaver, oldest);
            Enter(oldest.Value, left[leaver.Address]);
        }
    }

    /// <summary>
    /// Finds what is too much of what all have left, among things like those of the latest leaver. The address gives way that has left most, and
    /// of its objects the oldest, but what somebody has taken over goes last.
    /// </summary>
    public List<ObjectRecord> FindSurplus(IEnumerable<ObjectQuota> quotas)
    {
        var exceeded = quotas.Where(quota => !quota.IsNone && left.Values.Sum(tab => tab.Alike.GetValueOrDefault(quota)) > quota.Left).ToHashSet();
        var surplus = new List<ObjectRecord>();
        if (exceeded.Count == 0)
            return surplus;

        var heaps = left.Values.SelectMany(tab => tab.Objects.Where(record => exceeded.Contains(record.Quota))
            .GroupBy(static record => record.Quota)
            .Select(alike => (Quota: alike.Key, Objects: new Queue<ObjectRecord>(alike.OrderBy(record => record.Authority != members.Master)))));
        foreach (var alike in heaps.ToLookup(static heap => heap.Quota, static heap => heap.Objects))
        {
            for (var count = alike.Sum(static heap => heap.Count); count > alike.Key.Left; count--)
                surplus.Add(alike.MaxBy(static heap => heap.Count)!.Dequeue());
        }

        return surplus;
    }

    private static int CostOf(ObjectRecord record) => Upkeep + record.Words.Length;

    private static void Strike(Tab payer, LinkedListNode<ObjectRecord> place)
    {
        payer.Taken -= CostOf(place.Value);
        if (--payer.Alike[place.Value.Quota] == 0)
            payer.Alike.Remove(place.Value.Quota);

        payer.Objects.Remove(place);
    }

    private void Enter(ObjectRecord record, Tab payer)
    {
        payer.Taken += CostOf(record);
        payer.Alike[record.Quota] = payer.Alike.GetValueOrDefault(record.Quota) + 1;
        entries[record.Id] = (payer, payer.Objects.AddLast(record));
    }

    /// <summary>All who share what has run out, or null if there is enough.</summary>
    private IEnumerable<Tab>? FindRivals(Tab payer, int cost)
    {
        var neighbours = members.Select(static member => member.Tab).Where(tab => tab.Address.Equals(payer.Address));
        if (left.TryGetValue(payer.Address, out var inheritance))
            neighbours = neighbours.Append(inheritance);
        if (neighbours.Sum(static tab => tab.Taken) + cost > OneAddress)
            return neighbours;

        return takenBySpawned + cost > WholeRoom - Scenes ? members.Select(static member => member.Tab).Concat(left.Values) : null;
    }
}
