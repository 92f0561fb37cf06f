using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Bounds what a room stores: each player's objects by their quotas, and all of them in words. When the store is full, or an address has had
/// its part, whoever holds more than play needs gives way, or else what was left behind or taken over. If there is nothing like that, what
/// comes next is refused, and its player stays.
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
        if (HasAll(payer, record.Quota))
            return false;

        var cost = CostOf(record);
        if (FindRivals(payer, cost) is { } rivals)
        {
            hoarder = rivals.Where(static tab => tab.Cost > (tab.GivesWay ? 0 : OnePlayer))
                .MaxBy(static tab => (tab.Cost > OnePlayer, tab.GivesWay, tab.Cost));
            if (hoarder is not null || payer.Cost + cost > Basics)
                return false;
        }

        takenBySpawned += cost;
        Enter(record, payer);
        return true;
    }

    /// <summary>Has an object, with all that is nested in it, count for whoever takes it over. False if that is too much for them.</summary>
    public bool TryPass(ObjectRecord record, Member taker)
    {
        // What belongs to a scene counts for nobody, and what is nested goes with its root.
        if (record.Template == ObjectRecord.NoTemplate || !entries.TryGetValue(record.Id, out var entry)
            || entry.Payer == taker.Spawned || entry.Payer == taker.TakenOver)
            return true;

        var cost = CostOf(record);
        if (HasAll(taker.TakenOver, record.Quota)
            || (taker.TakenOver.Cost + cost > Basics && FindRivals(taker.TakenOver, cost) is not null))
            return false;

        for (uint nested = 1; nested <= record.NestedCount; nested++)
            Move(record.Id + nested, taker.TakenOver);

        Move(record.Id, taker.TakenOver);
        return true;
    }

    public void Return(ObjectRecord record)
    {
        if (!entries.Remove(record.Id, out var entry))
            return;

        takenBySpawned -= CostOf(record);
        Strike(entry.Payer, entry.Place);
    }

    /// <summary>
    /// Puts what a player leaves behind to what others have left who came from the same address, and finds what is now too much of what all have
    /// left. The address gives way that has left most, and of its objects the oldest.
    /// </summary>
    public List<ObjectRecord> Leave(Tab leaver)
    {
        var quotas = leaver.Alike.Keys.ToList();
        if (leaver.Objects.Count > 0 && !left.ContainsKey(leaver.Address))
            left.Add(leaver.Address, new Tab(leaver.Address, givesWay: true));

        while (leaver.Objects.First is { Value: var oldest })
            Move(oldest.Id, left[leaver.Address]);

        return [.. quotas.Where(static quota => !quota.IsNone).SelectMany(FindSurplus)];
    }

    private static int CostOf(ObjectRecord record) => Upkeep + record.Words.Length;

    private List<ObjectRecord> FindSurplus(ObjectQuota quota)
    {
        var surplus = new List<ObjectRecord>();
        var count = left.Values.Sum(tab => tab.Alike.GetValueOrDefault(quota));
        if (count <= quota.Left)
            return surplus;

        var heaps = left.Values.Select(tab => new Queue<ObjectRecord>(tab.Objects.Where(record => record.Quota == quota))).ToList();
        for (; count > quota.Left; count--)
            surplus.Add(heaps.MaxBy(static heap => heap.Count)!.Dequeue());

        return surplus;
    }

    /// <summary>Whether somebody has as many of a kind as play makes.</summary>
    private bool HasAll(Tab payer, ObjectQuota quota) =>
        !quota.IsNone && payer.Alike.GetValueOrDefault(quota) >= quota.For(members.Count);

    private void Move(uint id, Tab payer)
    {
        if (!entries.TryGetValue(id, out var entry))
            return;

        Strike(entry.Payer, entry.Place);
        Enter(entry.Place.Value, payer);
    }

    private void Enter(ObjectRecord record, Tab payer)
    {
        payer.Cost += CostOf(record);
        payer.Alike[record.Quota] = payer.Alike.GetValueOrDefault(record.Quota) + 1;
        entries[record.Id] = (payer, payer.Objects.AddLast(record));
    }

    private void Strike(Tab payer, LinkedListNode<ObjectRecord> place)
    {
        payer.Cost -= CostOf(place.Value);
        if (--payer.Alike[place.Value.Quota] == 0)
            payer.Alike.Remove(place.Value.Quota);

        payer.Objects.Remove(place);
        if (payer.Objects.Count == 0 && left.GetValueOrDefault(payer.Address) == payer)
            left.Remove(payer.Address);
    }

    /// <summary>All who share what has run out, or null if there is enough.</summary>
    private IEnumerable<Tab>? FindRivals(Tab payer, int cost)
    {
        var all = members.SelectMany(static member => member.Tabs).Concat(left.Values);
        var neighbours = all.Where(tab => tab.Address.Equals(payer.Address));
        if (neighbours.Sum(static tab => tab.Cost) + cost > OneAddress)
            return neighbours;

        return takenBySpawned + cost > WholeRoom - Scenes ? all : null;
    }
}
