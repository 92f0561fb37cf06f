namespace Verdane.Game.Combat;

/// <summary>A zone that hurts whatever stands in its trigger, each on its own clock.</summary>
public sealed class AOEDamage : Component
{
    internal int damegePerTick;
    internal float delayBetweenTicks = 0.5f;
    internal DamageType type;

    private readonly List<Occupant> insideObj = [];

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GetInParents<IDamageable>() is not { } target)
            return;

        var occupant = insideObj.Find(inside => inside.Target == target);
        if (occupant is null)
            insideObj.Add(occupant = new Occupant(target));
        occupant.Colliders.Add(other);
    }

    protected override void OnTriggerExit(Collider other)
    {
        foreach (var occupant in insideObj)
            occupant.Colliders.Remove(other);
    }

    protected override void OnFrame()
    {
        // What dies or goes back to its pool leaves no exit behind.
        insideObj.RemoveAll(static occupant => occupant.HasLeft());
        for (var i = 0; i < insideObj.Count; i++)
            Tick(insideObj[i]);
    }

    protected override void OnDisable() => insideObj.Clear();

    private void Tick(Occupant occupant)
    {
        occupant.Time += Time.Delta;
        if (occupant.Time <= delayBetweenTicks)
            return;
        occupant.Time = 0;

        // The zone exists on every peer, so each hurts only what it is in charge of.
        if (occupant.Target is not NetComponent { HasAuthority: false })
            occupant.Target.GiveDamage(new DamageInfo { damage = damegePerTick, damageType = type });
    }

    private sealed class Occupant(IDamageable target)
    {
        public IDamageable Target { get; } = target;

        public List<Collider> Colliders { get; } = [];

        public float Time { get; set; }

        public bool HasLeft()
        {
            Colliders.RemoveAll(static collider => !collider.IsLive);
            return Colliders.Count == 0;
        }
    }
}
