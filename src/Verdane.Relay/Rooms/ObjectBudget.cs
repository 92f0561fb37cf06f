using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Bounds what a room stores, in words. One player may take only a part, so a flood of spawns ends before it hurts the
/// rest.
/// </summary>
internal sealed class ObjectBudget
{
    /// <summary>Fifty times what a full island needs.</summary>
    private const int WholeRoom = 256 * 1024;
    private const int OnePlayer = WholeRoom / 8;

    /// <summary>What an object costs besides its state. It keeps their number within the protocol's limit.</summary>
    private const int Upkeep = WholeRoom / Limits.ObjectsInRoom;

    private readonly Dictionary<uint, Tab> payers = [];
    private int taken;

    public bool TryTake(ObjectRecord record, Tab payer)
    {
        var cost = Upkeep + record.Words.Length;
        if (taken + cost > WholeRoom || payer.BudgetTaken + cost > OnePlayer)
            return false;

        taken += cost;
        payer.BudgetTaken += cost;
        payers.Add(record.Id, payer);
        return true;
    }

    /// <summary>A scene object's upkeep is never returned: the room remembers that it is gone.</summary>
    public void Return(ObjectRecord record)
    {
        var refund = record.Words.Length + (ObjectIds.IsInScene(record.Id) ? 0 : Upkeep);
        taken -= refund;
        if (payers.Remove(record.Id, out var payer))
            payer.BudgetTaken -= refund;
    }
}
