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

    // What lies in a heap sinks a little into its neighbours.
    private const float Core = 0.75f;

    // What is mended may stand among its own debris: that lies beside its middle, or is smaller than that.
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

        var middle = shape.Solid.Scaled(Middle);
        var leastVolume = MassLayout.Of(middle).Volume;
        using var nearby = ListLease<ColliderEntry>.Take();
        colliders[spot.Role].Collect(middle.Bounds, ~0, nearby.List);
        foreach (var other in nearby.List)
        {
            if (other.Spot?.Scale == spot.Scale && IsIn(middle, entry, other)
                && (other.Shape is not PlacedConvex blocker || MassLayout.Of(blocker.Solid).Volume >= leastVolume) && --most == 0)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// A solid collider in that role that another would be stuck in if it were there. One of the same role counts even where the two would
    /// pass through each other: their number still has its price.
    /// </summary>
    /// <param name="place">Where the other would be.</param>
    /// <param name="entry">That other.</param>
    /// <param name="role">The role to look in.</param>
    /// <param name="onlyLoose">Whether to overlook what a joint holds, such as a door.</param>
    public ColliderEntry? FindBlocker(in Convex place, ColliderEntry entry, ColliderRole role, bool onlyLoose = false)
    {
        var core = place.Scaled(Core);
        using var nearby = ListLease<ColliderEntry>.Take();
        colliders[role].Collect(core.Bounds, ~0, nearby.List);
        foreach (var other in nearby.List)
        {
            if ((!onlyLoose || other.Spot is not null) && (role == entry.Spot!.Value.Role || rules.Allows(entry, other)) && IsIn(core, entry, other))
                return other;
        }

        return null;
    }

    /// <summary>Whether something of another body is in the core of a collider.</summary>
    private static bool IsIn(in Convex core, ColliderEntry entry, ColliderEntry other) =>
        other != entry && (other.Body is null || other.Body != entry.Body)
        && other.Shape!.Bounds.Overlaps(core.Bounds) && other.Shape.Overlaps(core);
}
