using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Bounds what a room stores, in words. One address may take only a part, so a flood of spawns ends before it hurts the rest.
/// </summary>
internal sealed class ObjectBudget(Ledger ledger)
{
    /// <summary>Fifty times what a full island needs.</summary>
    private const int WholeRoom = 256 * 1024;
    private const int OneAddress = WholeRoom / 8;

    /// <summary>What an object costs besides its state. It keeps their number within the protocol's limit.</summary>
    private const int Upkeep = WholeRoom / Limits.ObjectsInRoom;

    private readonly Dictionary<uint, Tab> payers = [];
    private int taken;

    /// <summary>False when the sender has to go.</summary>
    public bool TryTake(ObjectRecord record, Member sender)
    {
        var (cost, payer) = (Upkeep + record.Words.Length, sender.Tab);
        if (taken + cost > WholeRoom)
            sender.Client.Close(CloseReason.Flooding);
        else if (ledger.BudgetTakenFrom(payer.Address) + cost > OneAddress)
            ledger.DropHoarder(payer.Address);

        if (sender.Client.Closed is not null)
            return false;

        taken += cost;
        payer.BudgetTaken += cost;
        payers.Add(record.Id, payer);
        return true;
    }

    public List<uint> PaidBy(Tab payer) => [.. payers.Where(entry => entry.Value == payer).Select(static entry => entry.Key)];

    /// <summary>A scene object's upkeep is never returned: the room remembers that it is gone.</summary>
    public void Return(ObjectRecord record)
    {
        var refund = record.Words.Length + (ObjectIds.IsInScene(record.Id) ? 0 : Upkeep);
        taken -= refund;
        if (payers.Remove(record.Id, out var payer))
            payer.BudgetTaken -= refund;
    }
}
