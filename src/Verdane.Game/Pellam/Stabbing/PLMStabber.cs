namespace Verdane.Game.Pellam;

/// <summary>A blade that sinks into what it hits fast and squarely enough, and is held there by friction.</summary>
public class PLMStabber : Component
{
    private readonly List<PLMStabTracker> trackers = [];
    private Body body = null!;
    private Vector3 velocity;
    private Vector3 angularVelocity;

    public PLMStabEvent Stabbed { get; } = new();

    public PLMStabEvents UnStabbed { get; } = new();

    public PLMStabEvents FullStabbed { get; } = new();

    [Wired] public Transform Tip { get; set; }

    [Wired] public Transform Base { get; set; }

    public PLMStabberSettings Settings { get; set; } = null!;

    /// <summary>Whether it also stabs what has no <see cref="PLMStabbable"/>.</summary>
    public bool StabAnything { get; set; }

    public bool IgnoreVelocityCheck { get; set; }

    /// <summary>How the blade enters what has no settings of its own.</summary>
    public PLMStabbableSettings FallbackSettings { get; set; } = null!;

    /// <summary>What is put back at once when the blade has been torn out of the line of its stab.</summary>
    public JointProjectionMode ProjectionMode { get; set; } = JointProjectionMode.PositionAndRotation;

    public float ProjectionDistance { get; set; } = 0.01f;

    public float ProjectionAngle { get; set; } = 20;

    /// <summary>Whether both ends are sharp.</summary>
    public bool IsDualStabber { get; set; }

    /// <summary>Whether it can pass right through.</summary>
    public bool CanRunThrough { get; set; }

    /// <summary>The colliders that pass through what the blade is in: all there are, unless some are set.</summary>
    public Collider[] CollidersToIgnore { get; set; } = [];

    /// <summary>The colliders that are sharp.</summary>
    [Wired] public Collider[] StabbingColliders { get; set; }

    /// <summary>Logs what the blade goes into and comes out of. The others log why it does not, or why it sticks.</summary>
    public bool VerboseDebugging { get; set; }

    public bool LogFailedAngle { get; set; }

    public bool LogFailedVelocity { get; set; }

    public bool LogJointLock { get; set; }

    public bool LogJointUnlock { get; set; }

    /// <summary>Whether a pull at a stuck blade is logged, from <see cref="LogJointForceThreshold"/> on.</summary>
    public bool LogJointForce { get; set; }

    public float LogJointForceThreshold { get; set; } = 100;

    /// <summary>How deep the blade is in what it was last measured in.</summary>
    public float Depth { get; internal set; }

    public float DepthPercent { get; internal set; }

    public bool ManuallyLocked { get; private set; }

    public bool IsStabbing => trackers.Count > 0;

    public IEnumerable<SceneObject> StabbedObjects => trackers.Select(static tracker => tracker.StabbedObject);

    /// <summary>The stabbed objects that have their own way of being stabbed.</summary>
    public IEnumerable<PLMStabbable> StabbedStabbables => trackers.Select(static tracker => tracker.Stabbable.OrNull()).OfType<PLMStabbable>();

    public Vector3 StabLineWorld => Tip.Position - Base.Position;

    public float Length => StabLineWorld.Length();

    /// <summary>Whether the far side of what it is in matters.</summary>
    internal bool ReachesThrough => IsDualStabber || CanRunThrough;

    internal float Speed => body.Velocity.Length();

    /// <summary>Pulls the blade out of everything at once.</summary>
    public void ForceUnstab(bool fireEvents)
    {
        foreach (var tracker in trackers.ToArray())
            End(tracker, fireEvents);
    }

    /// <summary>Holds the blade where it is until <see cref="Unlock"/>.</summary>
    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    internal void Report(PLMStabbable? stabbable, string happening)
    {
        if (VerboseDebugging)
            Log.Info($"{Object.Name} -> {stabbable.OrNull()?.Object.Name} {happening}", this);
    }

    internal Vector3 ToBodySpace(Vector3 point) => body.Transform.ToLocalPoint(point);

    protected internal virtual void OnFullStab(PLMStabbable? stabbable)
    {
        Report(stabbable, nameof(OnFullStab));
        if (!stabbable.Exists())
            return;
        FullStabbed.Raise(this, stabbable);
        stabbable.OnFullStabReached(this);
    }

    protected override void OnStart()
    {
        body = Require<Body>();
        Settings ??= new PLMStabberSettings();
        FallbackSettings ??= new PLMStabbableSettings();
        if (CollidersToIgnore.Length == 0)
            CollidersToIgnore = [.. Object.GetAllInChildren<Collider>()];
    }

    protected override void OnPhysicsStep()
    {
        // By the time a contact is reported, it has already thrown the blade back.
        (velocity, angularVelocity) = (body.Velocity, body.AngularVelocity);
        for (var index = trackers.Count - 1; index >= 0; index--)
        {
            if (!trackers[index].Update())
                End(trackers[index], fireEvents: true);
        }
    }

    protected override void OnDisable() => ForceUnstab(fireEvents: true);

    protected override void OnContactEnter(in Contact contact)
    {
        if (!IsLive || trackers.Count >= Settings.AllowedStabs || Array.IndexOf(StabbingColliders, contact.Own) < 0)
            return;

        var target = contact.OtherBody?.Object ?? contact.Other.Object;
        var stabbable = target.Get<PLMStabbable>();
        if (trackers.Exists(tracker => tracker.StabbedObject == target)
            || (stabbable is null && (!StabAnything || target.Get<PLMNotStabbable>() is not null)))
        {
            return;
        }

        var settings = stabbable?.Settings ?? FallbackSettings;
        if (LeadingEnd(contact) is not { } tip || !IsFastEnough(contact.RelativeVelocity.Length(), settings))
            return;

        (body.Velocity, body.AngularVelocity) = (velocity, angularVelocity);
        if (stabbable is not null)
            contact.OtherBody?.Velocity = stabbable.Velocity;

        var joint = SetupStabJoint(settings, tip, contact.OtherBody);
        var colliders = contact.OtherBody?.GetColliders()
                        ?? target.GetAllInChildren<Collider>().FindAll(static collider => !collider.IsTrigger);
        colliders.IgnoreCollision(CollidersToIgnore);
        colliders.IgnoreCollision(StabbingColliders);
        trackers.Add(new PLMStabTracker(this, stabbable, settings, joint, target, tip, colliders));
        OnStabEnter(new StabArgs(this, stabbable, contact.Other, contact.Point, contact.Normal));
    }

    protected virtual void OnStabEnter(StabArgs args)
    {
        Stabbed.Raise(args);
        Report(args.Stabbable, nameof(OnStabEnter));
        args.Stabbable?.OnStabberEnter(args);
    }

    protected virtual void OnStabExit(PLMStabbable? stabbable)
    {
        Report(stabbable, nameof(OnStabExit));
        stabbable.OrNull()?.OnStabberExit(this);
        UnStabbed.Raise(this, stabbable);
    }

    /// <summary>Lets the blade slide along its own line only.</summary>
    protected virtual SixAxisJoint SetupStabJoint(PLMStabbableSettings settings, Transform tip, Body? other)
    {
        var axis = body.Transform.ToLocalDirection(StabLineWorld).Normalized;
        var (projection, distance, angle) = settings.OverrideStabberProjection
            ? (settings.ProjectionMode, settings.ProjectionDistance, settings.ProjectionAngle)
            : (ProjectionMode, ProjectionDistance, ProjectionAngle);
        return body.Object.Add(new SixAxisJoint
        {
            Axis = axis,
            SecondaryAxis = PLMUtilities.OrthogonalVector(axis),
            ConnectedBody = other,
            Anchor = ToBodySpace(tip.Position),
            ConnectedAnchor = other?.Transform.ToLocalPoint(tip.Position) ?? tip.Position,
            SlideX = JointFreedom.Limited,
            SlideY = JointFreedom.Locked,
            SlideZ = JointFreedom.Locked,
            Turns = JointFreedom.Locked,
            ProjectionMode = projection,
            ProjectionDistance = distance,
            ProjectionAngle = angle,
            SlideLimit = (settings.LimitStabDepth ? settings.StabDepthLimit : Length) + (ReachesThrough ? 0.3f : 0),
        });
    }

    /// <summary>The end that goes in, or null if the blade glances off.</summary>
    private Transform? LeadingEnd(in Contact contact)
    {
        var squareness = Vector3.Dot(StabLineWorld.Normalized, -contact.Normal);
        if (squareness >= Settings.AngleThreshold)
            return Tip;
        var isAtBase = Vector3.Distance(contact.Point, Base.Position) <= Vector3.Distance(contact.Point, Tip.Position);
        if (IsDualStabber && isAtBase && -squareness >= Settings.AngleThreshold)
            return Base;
        if (LogFailedAngle)
            Log.Info($"stab failed dot product {squareness}", this);
        return null;
    }

    private bool IsFastEnough(float speed, PLMStabbableSettings settings)
    {
        if (IgnoreVelocityCheck || speed >= settings.RequiredVelocity)
            return true;
        if (LogFailedVelocity)
            Log.Info($"stab failed velocity : {speed}", this);
        return false;
    }

    private void SetLocked(bool locked)
    {
        foreach (var tracker in trackers)
        {
            ManuallyLocked = locked;
            if (locked)
                tracker.Lock();
            else
                tracker.Unlock();
        }
    }

    private void End(PLMStabTracker tracker, bool fireEvents)
    {
        trackers.Remove(tracker);
        tracker.End();
        if (fireEvents)
            OnStabExit(tracker.Stabbable);
    }
}
