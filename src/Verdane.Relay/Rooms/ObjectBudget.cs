using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Bounds what a room stores: each player's objects by their quotas, and all of them in words. When the store is full, or an address has had
/// its part, whoever holds more than play needs gives way, or else whoever has left. If there is nobody like that, what comes next is refused,
/// and its player stays.
/// </summary>
internal sealed class ObjectBudget(Ledger ledger)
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

    private readonly Dictionary<uint, Tab> payers = [];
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
        var alike = payer.Objects.GetValueOrDefault(record.Quota);
        if (!record.Quota.IsNone && alike >= record.Quota.For(ledger.PlayerCount))
            return false;

        var cost = CostOf(record);
        var rivals = FindRivals(payer, cost);
        hoarder = rivals?.Where(static tab => tab.BudgetTaken > (tab.HasLeft ? 0 : OnePlayer))
            .MaxBy(static tab => (tab.BudgetTaken > OnePlayer, tab.HasLeft, tab.BudgetTaken));
        if (hoarder is not null || (rivals is not null && payer.BudgetTaken + cost > Basics))
            return false;

        takenBySpawned += cost;
        payer.BudgetTaken += cost;
        payer.Objects[record.Quota] = alike + 1;
        payers.Add(record.Id, payer);
        return true;
    }

    public Tab? PayerOf(ObjectRecord record) => payers.GetValueOrDefault(record.Id);

    public List<uint> PaidBy(Tab payer) => [.. payers.Where(entry => entry.Value == payer).Select(static entry => entry.Key)];

    public void Return(ObjectRecord record)
    {
        if (!payers.Remove(record.Id, out var payer))
            return;

        takenBySpawned -= CostOf(record);
        payer.BudgetTaken -= CostOf(record);
        payer.Objects[record.Quota]--;
    }

    private static int CostOf(ObjectRecord record) => Upkeep + record.Words.Length;

    /// <summary>All who share what has run out, or null if there is enough.</summary>
    private IEnumerable<Tab>? FindRivals(Tab payer, int cost)
    {
        var neighbours = ledger.Tabs.Where(tab => tab.Address.Equals(payer.Address));
        if (neighbours.Sum(static tab => tab.BudgetTaken) + cost > OneAddress)
            return neighbours;

        return takenBySpawned + cost > WholeRoom - Scenes ? ledger.Tabs : null;
    }
}
