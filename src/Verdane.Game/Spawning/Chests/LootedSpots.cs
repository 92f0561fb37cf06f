namespace Verdane.Game.Spawning;

/// <summary>
/// Remembers where chests were opened, so that walking off and coming back does not fill them again. The room shares it, since any player may
/// have to run the map next.
/// </summary>
public sealed partial class LootedSpots : NetComponent
{
    private const float SameSpot = 0.5f;

    internal float restockSeconds = 900;

    [Synced(Capacity = 60)] private partial NetList<LootedSpot> Looted { get; }

    public bool Contains(Vector3 position)
    {
        foreach (var spot in Looted)
        {
            if (!spot.Restock.HasExpired(Runner) && Vector3.Distance(spot.Position, position) < SameSpot)
                return true;
        }

        return false;
    }

    protected override void OnSpawned() => SelfStockingStorage.Opened += Add;

    protected override void OnDespawned() => SelfStockingStorage.Opened -= Add;

    protected override void OnAuthorityChanged()
    {
        for (var index = 0; HasAuthority && index < Looted.Count; index++)
            Looted[index] = Looted[index] with { Restock = Looted[index].Restock.AtMost(Runner, restockSeconds) };
    }

    private void Add(Vector3 position)
    {
        if (!HasAuthority)
            return;

        // The oldest comes first.
        while (Looted.Count == Looted.Capacity || (Looted.Count > 0 && Looted[0].Restock.HasExpired(Runner)))
            Looted.RemoveAt(0);
        Looted.Add(new LootedSpot(position, NetTimer.After(Runner, restockSeconds)));
    }

    private readonly record struct LootedSpot(Vector3 Position, NetTimer Restock);
}
