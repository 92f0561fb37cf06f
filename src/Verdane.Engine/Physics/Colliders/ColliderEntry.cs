namespace Verdane.Engine.Physics;

/// <summary>A collider's standing in the physics world. It notes changes as they happen and catches up when someone needs it.</summary>
internal sealed class ColliderEntry(Collider collider) : ITransformWatcher
{
    // A moving collider is indexed by looser bounds, so that most moves leave the tree alone.
    private const float Slack = 0.3f;
    private const float LongestLead = 1.5f;

    private HashSet<ColliderEntry>? ignored;
    private bool isQueued;
    private bool wasEdited;
    private bool mustReconsider;
    private uint placedVersion;
    private int leaf;

    public Collider Collider { get; } = collider;

    /// <summary>Null while the collider is not in the world.</summary>
    public PlacedShape? Shape { get; private set; }

    public Bounds LooseBounds { get; private set; }

    public ColliderRole Role { get; private set; }

    public Body? Body { get; private set; }

    public int Layer { get; private set; }

    /// <summary>False for what has no body and has not moved since it was switched on.</summary>
    public bool IsMobile { get; private set; }

    /// <summary>Counts the times the collider left the world, which voids whatever was known of it before.</summary>
    public int Departures { get; private set; }

    /// <summary>Null for what is never in the way of its like: scenery, triggers, and what a joint holds.</summary>
    public SpotKey? Spot { get; private set; }

    /// <summary>Whether there is no room for the thing that this is, or that this sensor is on.</summary>
    public bool IsOfSurplus =>
        Role == ColliderRole.Surplus || (Role == ColliderRole.Trigger && Body?.Motion.Parts.Entries is [{ Role: ColliderRole.Surplus }, ..]);

    public TriggerState Triggers => field ??= new TriggerState();

    public StandInState StandIns => field ??= new StandInState();

    private static PhysicsSystem Physics => PhysicsSystem.Current;

    public bool Ignores(ColliderEntry other) => ignored is not null && ignored.Contains(other);

    public void SetIgnores(ColliderEntry other, bool ignore)
    {
        ignored ??= [];
        _ = ignore ? ignored.Add(other) : ignored.Remove(other);
        Body?.Motion.Rebuild();
        Edited();
    }

    public void ForgetIgnored()
    {
        foreach (var other in ignored ?? [])
            other.ignored!.Remove(this);
        ignored = null;
    }

    public void TransformMoved()
    {
        wasEdited |= !Physics.Bodies.IsWritingPoses;
        Queue();
    }

    public void Edited()
    {
        wasEdited = true;
        Queue();
    }

    /// <summary>Notes that the collider's layer, body or role may have changed.</summary>
    public void Reconsider()
    {
        mustReconsider = true;
        Edited();
    }

    public void Leave()
    {
        if (Shape is null)
            return;

        Unlist();
        Physics.Triggers.Forget(this);
        (Shape, IsMobile) = (null, false);
        Departures++;
    }

    public void Refresh()
    {
        if (!isQueued)
            return;

        var (edited, reconsider) = (wasEdited, mustReconsider || Shape is null);
        isQueued = wasEdited = mustReconsider = false;
        if (!Collider.IsLive)
            return;

        var version = Collider.Transform.Version;
        var body = reconsider ? Collider.Body : Body;
        var before = Shape?.Bounds.Center;
        if (body is { DetectsCollisions: false } || Collider.Place() is not { } shape)
        {
            Leave();
            return;
        }

        var isMobile = IsMobile || body is not null || Collider is CharacterCapsule || (Shape is not null && version != placedVersion);
        placedVersion = version;
        if (reconsider || isMobile != IsMobile || shape != Shape || !KeepsRole(edited))
            List(shape, body, isMobile);
        else if (!IsMobile || !LooseBounds.Encloses(shape.Bounds))
            Loosen(shape.Bounds, lead: (shape.Bounds.Center - before!.Value) * 4);

        if (Role == ColliderRole.Simulated && edited)
            Body!.Motion.Parts.Check(this);
        else if (Role is ColliderRole.Fixed or ColliderRole.Carried)
            Physics.StandIns.Follow(this);
        Physics.Triggers.Stir(this);
    }

    /// <summary>Indexes the collider anew, with room for where it is heading.</summary>
    public void Loosen(Bounds needed, Vector3 lead)
    {
        Physics.Colliders[Role].Remove(leaf);
        Insert(needed, lead);
    }

    private void List(PlacedShape shape, Body? body, bool isMobile)
    {
        if (Shape is not null)
            Unlist();

        (Shape, Body, IsMobile, Layer) = (shape, body, isMobile, Collider.Object.Layer);
        Role = Collider.IsTrigger ? ColliderRole.Trigger
            : body is { IsKinematic: false } && shape is PlacedConvex ? ColliderRole.Simulated
            : isMobile ? ColliderRole.Carried
            : ColliderRole.Fixed;
        TakeSpot();
        if (Role != ColliderRole.Trigger)
            body?.Motion.Parts.Add(this);
        Insert(shape.Bounds, lead: default);
    }

    private void Insert(Bounds needed, Vector3 lead)
    {
        LooseBounds = IsMobile ? needed.Grown(Slack).Swept(lead.LimitedTo(LongestLead)) : needed;
        leaf = Physics.Colliders[Role].Add(this, LooseBounds, 1 << Layer);
        Physics.Triggers.FindNeighboursOf(this);
        if (Role is not (ColliderRole.Surplus or ColliderRole.Trigger))
            Physics.StandIns.FindNeighboursOf(this);
    }

    private void Unlist()
    {
        Physics.Colliders[Role].Remove(leaf);
        Physics.StandIns.Forget(this);
        if (Spot is { } left && Role != ColliderRole.Surplus)
            Physics.Spots.Leave(left);
        Spot = null;
        Body?.Motion.Parts.Remove(this);
        Body = null;
    }

    /// <summary>What a joint holds is solid wherever that is.</summary>
    private void TakeSpot()
    {
        if (Role is not (ColliderRole.Carried or ColliderRole.Simulated) || Body is { Joints.Count: > 0 })
            return;

        var taken = SpotKey.Of(Role, Shape!.Bounds);
        Spot = taken;
        var parts = Role == ColliderRole.Simulated ? Body!.Motion.Parts : null;
        if (parts is not { AreSurplus: true } && Physics.Spots.HasRoom(taken, this))
        {
            Physics.Spots.Enter(taken);
            return;
        }

        Role = ColliderRole.Surplus;
        if (parts is { AreSurplus: false })
            parts.MakeSurplus(true);
    }

    /// <summary>Follows a move. False if the collider was put where there may be no room, or comes from such a place.</summary>
    private bool KeepsRole(bool wasPut)
    {
        if (Spot is not { } last || last.At(Shape!.Bounds.Center) is var next && next == last)
            return true;
        if (wasPut && (Role == ColliderRole.Surplus || !Physics.Spots.HasRoom(next, this)))
            return false;

        if (Role != ColliderRole.Surplus)
        {
            Physics.Spots.Leave(last);
            Physics.Spots.Enter(next);
        }

        Spot = next;
        return true;
    }

    private void Queue()
    {
        if ((isQueued && !mustReconsider) || !Collider.IsLive)
            return;
        if (mustReconsider || Shape is null)
            Physics.Colliders.QueueUnsettled(this);
        else
            Physics.Colliders.QueueMoved(this);
        isQueued = true;
    }
}
