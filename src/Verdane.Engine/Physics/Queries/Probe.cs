namespace Verdane.Engine.Physics;

/// <summary>
/// Asks the world what is where. It sees every transform as last written, on all layers unless a mask is given, triggers included
/// unless they are turned off. A direction need not be of unit length. The forms that fill a buffer return how many they wrote, and
/// empty the rest, so that nothing of an earlier search is kept in memory.
/// </summary>
/// <remarks>
/// A cast for the first hit passes out of any collider it starts in. A shape cast for all hits reports those too, at distance 0
/// and at its own centre. All hits come nearest first, one for each collider. A capsule's ends are the centres of its caps.
/// </remarks>
public static class Probe
{
    public static bool CastRay(Vector3 origin, Vector3 direction, out CastHit hit,
        float distance = float.PositiveInfinity, LayerMask? layers = null, bool triggers = true) =>
        Caster.First(null, origin, direction, distance, layers, triggers, out hit);

    public static int CastRayAll(Vector3 origin, Vector3 direction, Span<CastHit> hits,
        float distance = float.PositiveInfinity, LayerMask? layers = null, bool triggers = true) =>
        Caster.All(null, origin, direction, distance, layers, triggers, hits);

    public static bool CastRay(Ray ray, out CastHit hit,
        float distance = float.PositiveInfinity, LayerMask? layers = null, bool triggers = true) =>
        Caster.First(null, ray.Origin, ray.Direction, distance, layers, triggers, out hit);

    public static bool CastSphere(Vector3 center, float radius, Vector3 direction, out CastHit hit,
        float distance = float.PositiveInfinity, LayerMask? layers = null, bool triggers = true) =>
        Caster.First(Convex.Sphere(center, radius), center, direction, distance, layers, triggers, out hit);

    public static int CastSphereAll(Vector3 center, float radius, Vector3 direction, Span<CastHit> hits,
        float distance = float.PositiveInfinity, LayerMask? layers = null, bool triggers = true) =>
        Caster.All(Convex.Sphere(center, radius), center, direction, distance, layers, triggers, hits);

    public static int CastBoxAll(Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, Span<CastHit> hits,
        float distance = float.PositiveInfinity, LayerMask? layers = null, bool triggers = true) =>
        Caster.All(Convex.Box(center, halfSize, rotation), center, direction, distance, layers, triggers, hits);

    public static bool CastLine(Vector3 from, Vector3 to, out CastHit hit, LayerMask? layers = null, bool triggers = true) =>
        CastRay(from, to - from, out hit, Vector3.Distance(from, to), layers, triggers);

    public static int OverlapSphere(Vector3 center, float radius, Span<Collider> found,
        LayerMask? layers = null, bool triggers = true) =>
        Overlap(Convex.Sphere(center, radius), found, layers, triggers);

    public static bool AnyInSphere(Vector3 center, float radius, LayerMask? layers = null, bool triggers = true) =>
        Overlap(Convex.Sphere(center, radius), [null!], layers, triggers) > 0;

    public static int OverlapBox(Vector3 center, Vector3 halfSize, Quaternion rotation, Span<Collider> found,
        LayerMask? layers = null, bool triggers = true) =>
        Overlap(Convex.Box(center, halfSize, rotation), found, layers, triggers);

    public static bool AnyInBox(Vector3 center, Vector3 halfSize, Quaternion rotation, LayerMask? layers = null, bool triggers = true) =>
        Overlap(Convex.Box(center, halfSize, rotation), [null!], layers, triggers) > 0;

    public static int OverlapCapsule(Vector3 start, Vector3 end, float radius, Span<Collider> found,
        LayerMask? layers = null, bool triggers = true) =>
        Overlap(Convex.CapsuleBetween(start, end, radius), found, layers, triggers);

    public static bool AnyInCapsule(Vector3 start, Vector3 end, float radius, LayerMask? layers = null, bool triggers = true) =>
        Overlap(Convex.CapsuleBetween(start, end, radius), [null!], layers, triggers) > 0;

    private static int Overlap(in Convex solid, Span<Collider> found, LayerMask? layers, bool triggers)
    {
        var area = solid.Bounds;
        if (!Finite.Accepts(area.Size, "shape of an overlap", null))
            return 0;

        using var nearby = ListLease<ColliderEntry>.Take();
        PhysicsSystem.Current.Colliders.Collect(area, layers?.Bits ?? ~0, triggers, nearby.List);
        var count = 0;
        foreach (var entry in nearby.List)
        {
            if (count < found.Length && entry.Shape!.Bounds.Overlaps(area) && entry.Shape.Overlaps(solid))
                found[count++] = entry.Collider;
        }

        found[count..].Clear();
        return count;
    }
}
