namespace Verdane.Game.Items;

/// <summary>Moves items between two containers, in such a way that every unit ends up in exactly one of them.</summary>
public sealed class StorageTransfer(ItemsCollection catalogue, IItemsSetter from, IItemsSetter to)
{
    /// <summary>The container could not hold what was to go into it, however much room it has.</summary>
    public static event Action? OnItemsRefused;

    /// <summary>Moves as much of the given records as fits, and at most <paramref name="maxAmount"/> units of each.</summary>
    public void MoveItems(IEnumerable<ItemSaveData> records, int maxAmount)
    {
        if (!from.IsEditable || !to.IsEditable)
            return;

        // A list on the screen may be a click behind, so the container is asked what it really holds.
        var held = from.GetItems();
        var present = records
            .Select(shown => held.Find(record => record.Pointer == shown.Pointer && record.Id == shown.Id))
            .OfType<ItemSaveData>()
            .ToList();
        if (present.Count == 0)
            return;

        var wanted = present.FindAll(to.CanHold);
        if (wanted.Count == 0)
        {
            OnItemsRefused?.Invoke();
            return;
        }

        var hasMoved = false;
        RoomExchange.Make(() =>
        {
            foreach (var units in GetItemsToRemove(wanted, maxAmount))
                hasMoved |= TryMove(units);
            return from.SharedId.IsNone ? to.SharedId : from.SharedId;
        });
        if (!hasMoved)
            to.OnStorageFull();
    }

    private static int GetItemCountToRemove(ItemSaveData record, StorageCapacity capacity, bool takesSpace, int spaceUsed)
    {
        var budget = takesSpace ? capacity.ItemsThatTakeSpaceMaxCount - spaceUsed : capacity.ItemsThatDontTakeSpaceMaxCount;
        return Math.Min(record.Amount, Math.Min(budget, capacity.MaxItemsPerSlot));
    }

    private List<ObjectAmountStruct<ItemSaveData>> GetItemsToRemove(List<ItemSaveData> records, int maxAmount)
    {
        var chosen = new List<ObjectAmountStruct<ItemSaveData>>();
        var spaceUsed = 0;
        foreach (var record in records)
        {
            if (!catalogue.GetItem(record.Id, out var item))
                continue;
            var capacity = to.GetFreeCapacity(maxAmount, record, chosen.Count).Clamp(maxAmount);
            var takesSpace = capacity.TakesSpace(item);
            var units = GetItemCountToRemove(record, capacity, takesSpace, spaceUsed);
            if (units < 1)
                continue;
            chosen.Add(new ObjectAmountStruct<ItemSaveData>(record, units));
            spaceUsed += takesSpace ? units : 0;
        }

        return chosen;
    }

    private bool TryMove(ObjectAmountStruct<ItemSaveData> units)
    {
        if (!to.AddItem(units))
        {
            Log.Warning($"Coudn't move item with id: {units.obj.Id}");
            return false;
        }

        from.RemoveItem(units);
        return true;
    }
}
