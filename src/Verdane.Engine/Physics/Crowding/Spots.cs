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

    private readonly Dictionary<SpotKey, int> solid = [];
    private int turns;

    public int NextTurn() => turns++;

    public void Enter(SpotKey spot) => CollectionsMarshal.GetValueRefOrAddDefault(solid, spot, out _)++;

    public void Leave(SpotKey spot)
    {
        if (--CollectionsMarshal.GetValueRefOrNullRef(solid, spot) == 0)
            solid.Remove(spot);
    }

    public bool HasRoom(SpotKey spot, ColliderEntry entry) =>
        solid.GetValueOrDefault(spot) < (spot.Role == ColliderRole.Simulated ? MostSimulated : MostCarried)
        || entry.Shape is not PlacedConvex shape || FindBlocker(shape.Solid, entry, spot.Role) is null;

    /// <summary>
    /// A solid collider in that role that a collider would be stuck in if it were there. Those of its own kind count even if the two
    /// would pass through each other, as they still have to be told apart.
    /// </summary>
    public ColliderEntry? FindBlocker(in Convex place, ColliderEntry entry, ColliderRole role)
    {
        var core = place.Scaled(Core);
        var area = core.Bounds;
        using var nearby = ListLease<ColliderEntry>.Take();
        colliders[role].Collect(area, ~0, nearby.List);
        foreach (var other in nearby.List)
        {
            if (other != entry && (other.Body is null || other.Body != entry.Body) && (role == entry.Spot!.Value.Role || rules.Allows(entry, other))
                && other.Shape!.Bounds.Overlaps(area) && other.Shape.Overlaps(core))
            {
                return other;
            }
        }

        return null;
    }
}
