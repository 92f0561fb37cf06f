/*
 * Runs a cast as a walk through the collider index that gathers its result in the struct itself.
 * First and All both go through Run, which checks the input and hands the caster to the index by
 * reference. The index calls Visit with its candidates, and Meets tests each one exactly.
 */
namespace Verdane.Engine.Physics;

/// <summary>One cast through the index, of a ray or of a solid. With a list it gathers every hit, and without one the first.</summary>
internal struct Caster(CastPath path, Convex? solid, List<CastHit>? all) : IPassageVisitor<ColliderEntry>
{
    private CastHit first;

    /// <summary>
    /// Drops to the distance of an accepted hit when only the first is wanted: after a hit at 4 on
    /// a path of 10, later shapes are tested only up to 4.
    /// </summary>
    public float Reach { get; private set; } = path.Length;

    public static bool First(
        Convex? solid, Vector3 origin, Vector3 direction, float distance, LayerMask? layers, bool triggers, out CastHit hit)
    {
        hit = Run(solid, origin, direction, distance, layers, triggers, all: null);
        return hit.Collider is not null;
    }

    public static int All(
        Convex? solid, Vector3 origin, Vector3 direction, float distance, LayerMask? layers, bool triggers, Span<CastHit> hits)
    {
        using var all = ListLease<CastHit>.Take();
        Run(solid, origin, direction, distance, layers, triggers, all.List);
        // Sorting comes before the cut, so with five hits and room for three, the nearest three
        // are kept.
        all.List.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        var count = Math.Min(hits.Length, all.List.Count);
        for (var index = 0; index < count; index++)
            hits[index] = all.List[index];
        hits[count..].Clear();
        return count;
    }

    public void Visit(ColliderEntry entry)
    {
        if (!Meets(entry.Shape!, out var impact))
            return;

        if (all is null)
            (first, Reach) = (new CastHit(entry.Collider, impact), impact.Distance);
        else
            all.Add(new CastHit(entry.Collider, impact));
    }

    private static CastHit Run(
        Convex? solid, Vector3 origin, Vector3 direction, float distance, LayerMask? layers, bool triggers, List<CastHit>? all)
    {
        var halfSize = solid?.Bounds.HalfSize ?? Vector3.Zero;
        // A refused path or shape gives a hit without a collider, which First reports as a miss.
        if (!CastPath.TryCreate(origin, direction, distance, out var path) || !Finite.Accepts(halfSize, "shape of a cast", null))
            return default;

        var caster = new Caster(path, solid, all);
        var passage = new Passage(origin, path.Direction, halfSize);
        PhysicsSystem.Current.Colliders.Follow(passage, layers?.Bits ?? ~0, triggers, surplus: all is not null, ref caster);
        return caster.first;
    }

    private readonly bool Meets(PlacedShape shape, out Impact impact)
    {
        if (solid is not { } moving)
            return shape.CastRay(path.Origin, path.Direction, Reach, out impact);
        if (!shape.Bounds.Overlaps(moving.Bounds) || !shape.Overlaps(moving))
            return shape.Sweep(moving, path.Direction, Reach, out impact);

        // Without a list this is refused, or Reach would drop to 0 and hide whatever lies ahead.
        impact = new Impact(0, path.Origin, -path.Direction);
        return all is not null;
    }
}
