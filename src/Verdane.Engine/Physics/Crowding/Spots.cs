using System.Runtime.InteropServices;

namespace Verdane.Engine.Physics;

/// <summary>
/// Knows where more colliders have been put than could lie there. Only some of them are solid: if each touched all the others, a step
/// would take as long as there are pairs.
/// </summary>
internal sealed class Spots(ColliderIndex colliders, CollisionRules rules)
{
    // So many are solid in any case, and part as they always have.
    private const int MostSimulated = 4;

    // The limbs of a horde are in one another too.
    private const int MostCarried = 64;

    // What lies in a heap sinks a little into its neighbours, and what is mended may stand among its own debris.
    private const float Core = 0.75f;
    private const float Middle = 0.4f;

    private readonly Dictionary<SpotKey, int> solid = [];
    private int turns;

    public int NextTurn() => turns++;

    public void Enter(SpotKey spot) => CollectionsMarshal.GetValueRefOrAddDefault(solid, spot, out _)++;

    public void Leave(SpotKey spot)
    {
        if (--CollectionsMarshal.GetValueRefOrNullRef(solid, spot) == 0)
            solid.Remove(spot);
    }

    /// <summary>Whether a collider may be solid: it is not stuck in too many of its kind and size.</summary>
    public bool HasRoom(SpotKey spot, ColliderEntry entry)
    {
        var most = spot.Role == ColliderRole.Simulated ? MostSimulated : MostCarried;
        if (solid.GetValueOrDefault(spot) < most || entry.Shape is not PlacedConvex shape)
            return true;

        using var blockers = ListLease<ColliderEntry>.Take();
        FindBlockers(shape.Solid.Scaled(Middle), entry, spot.Role, spot.Scale, most, blockers.List);
        return blockers.List.Count < most;
    }

    /// <summary>
    /// A solid collider in that role that another would be stuck in if it were there. One of the same role counts even where the two would
    /// pass through each other: their number still has its price.
    /// </summary>
    public ColliderEntry? FindBlocker(in Convex place, ColliderEntry entry, ColliderRole role)
    {
        using var blockers = ListLease<ColliderEntry>.Take();
        FindBlockers(place.Scaled(Core), entry, role, scale: null, most: 1, blockers.List);
        return blockers.List.Count > 0 ? blockers.List[0] : null;
    }

    private void FindBlockers(in Convex core, ColliderEntry entry, ColliderRole role, int? scale, int most, List<ColliderEntry> found)
    {
        var area = core.Bounds;
        using var nearby = ListLease<ColliderEntry>.Take();
        colliders[role].Collect(area, ~0, nearby.List);
        foreach (var other in nearby.List)
        {
            if (found.Count == most)
                return;
            if (other != entry && (other.Body is null || other.Body != entry.Body) && (scale is null || other.Spot?.Scale == scale)
                && (role == entry.Spot!.Value.Role || rules.Allows(entry, other))
                && other.Shape!.Bounds.Overlaps(area) && other.Shape.Overlaps(core))
            {
                found.Add(other);
            }
        }
    }
}
