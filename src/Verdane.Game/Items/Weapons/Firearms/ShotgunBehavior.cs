namespace Verdane.Game.Items;

/// <summary>Tells what lies within a shotgun's cone.</summary>
public sealed class ShotgunBehavior : Component
{
    internal float range = 5;
    internal float fullAngle = 30;

    /// <summary>The layers that can be hit.</summary>
    internal LayerMask damageIgnoreMask = LayerMask.All;

    private readonly CastHit[] hits = new CastHit[32];
    private readonly List<IDamageable> hitObjs = [];

    /// <summary>The list is refilled by every call.</summary>
    public List<IDamageable> Use(Vector3 at)
    {
        hitObjs.Clear();
        var origin = Transform.Position;
        var aim = at - origin;
        var halfAngle = fullAngle / 2;
        var halfWidth = range * MathF.Tan(halfAngle * Scalar.ToRadians);
        var mask = PlayerDamage.Allow(damageIgnoreMask);

        var count = Probe.CastBoxAll(origin, new Vector3(halfWidth, halfWidth, 0), Quaternion.Look(aim), aim, hits, range, mask);
        foreach (var hit in hits.AsSpan(0, count))
        {
            if (Vector3.Angle(aim, hit.Point - origin) <= halfAngle
                && hit.Collider.GetInParents<IDamageable>() is { } target
                && !hitObjs.Contains(target)
                && IsInSight(target, hit.Collider.Transform.Position, mask))
            {
                hitObjs.Add(target);
            }
        }

        Array.Clear(hits);
        return hitObjs;
    }

    /// <summary>A pooled weapon outlives the map, which its last targets would keep in memory.</summary>
    protected override void OnDisable() => hitObjs.Clear();

    private bool IsInSight(IDamageable target, Vector3 position, LayerMask mask) =>
        !Probe.CastLine(Transform.Position, position, out var blocker, mask) || blocker.Collider.GetInParents<IDamageable>() == target;
}
