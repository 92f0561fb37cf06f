namespace Verdane.Game.Pellam;

/// <summary>
/// Takes the physics hands and what they hold along on a teleport, past all that lies between, and keeps them out of what they land in.
/// </summary>
[RunOrder(RunOrderAttribute.Early + 60)]
public class PLMTeleportCollisonHandler : Component
{
    private const float OutwardStep = 0.01f;
    private const float OutwardReach = 1.5f;
    private const float OutwardMargin = 1.2f;

    private readonly List<(Body Body, bool WasKinematic)> frozen = [];
    private readonly Collider[] overlaps = new Collider[100];
    private readonly CastHit[] hits = new CastHit[50];
    private CarriedHand[] hands = [];
    private Vector3 start;
    private Vector3 last;
    private Routine? landing;

    /// <summary>A held thing has stayed inside something solid for <see cref="StuckTime"/>.</summary>
    public GrabbableStuck GrabbableStuck { get; } = new();

    public GrabbableStuck GrabbableUnstuck { get; } = new();

    [Wired] public PLMTeleporter Teleporter { get; set; }

    [Wired] public PLMHandGrabber LeftHand { get; set; }

    [Wired] public PLMHandGrabber RightHand { get; set; }

    [Wired] public PLMJointHand LeftJointHand { get; set; }

    [Wired] public PLMJointHand RightJointHand { get; set; }

    /// <summary>For held things without options of their own.</summary>
    public AfterTeleportOptions AfterTeleportOption { get; set; } = AfterTeleportOptions.DisableCollision;

    /// <summary>What hands and held things are kept out of.</summary>
    public LayerMask LayerMask { get; set; }

    public float StuckTime { get; set; } = 0.1f;

    /// <summary>Where a hand's load is pushed to when the hand itself gives no direction: towards the chest, unless it is set.</summary>
    public Transform ResetTarget
    {
        get => field ??= Object.Child("TeleportHandReset").At(0, 1.5f, 0).Transform;
        set;
    }

    public virtual void BeforeTeleport(Vector3 position)
    {
        // Another teleport may begin before the last has let go of all that it froze.
        landing?.Stop();
        start = last = position;
        foreach (var hand in hands)
            hand.Held = TakeAlong(hand.Grabber);

        // Two hands may also have hold of one body by different parts.
        if (hands[0].Held?.Rigidbody == hands[1].Held?.Rigidbody)
            hands[1].Held = null;

        foreach (var hand in hands)
        {
            hand.Freeze(PlayerAt(position));
            if (hand.Held?.Rigidbody is not { } load)
                continue;

            if (!frozen.Exists(one => one.Body == load))
                frozen.Add((load, load.IsKinematic));
            load.IsKinematic = true;
            load.DetectsCollisions = false;
        }
    }

    /// <summary>Follows each step of the way.</summary>
    public virtual void TeleportUpdate(Vector3 position)
    {
        last = position;
        CarryHands();
    }

    public virtual void AfterTeleport()
    {
        // The player may have turned on arrival.
        CarryHands();
        foreach (var hand in hands)
        {
            hand.Body.DetectsCollisions = true;
            if (hand.Held is { Rigidbody: { } load } held && hand.Trackers.Count == 0)
            {
                load.DetectsCollisions = true;
                if (OptionOf(held) == AfterTeleportOptions.DisableCollision)
                    hand.Trackers.Add(new GrabbableCollisionTracker(held, load));
            }

            hand.Grabber.CanRelease = hand.Trackers.Count == 0;
        }

        landing = StartRoutine(AfterPhysicsStep());
    }

    /// <summary>Sends a hand and what it holds towards its controller, and out of what they are in. True when something stopped the hand.</summary>
    public virtual bool SweepHand(PLMHandGrabber hand, PLMGrabbable? grabbable) =>
        SweepHand(hand, grabbable, (ResetTarget.Position - hand.Transform.Position).Normalized);

    /// <param name="direction">The way out.</param>
    /// <inheritdoc cref="SweepHand(PLMHandGrabber, PLMGrabbable?)"/>
    public virtual bool SweepHand(PLMHandGrabber hand, PLMGrabbable? grabbable, Vector3 direction)
    {
        var whole = grabbable?.MasterGrabbable ?? grabbable;
        if (whole?.Rigidbody is not { } load)
            return SweepHand(hand);

        var grip = load.Position - Carried(hand).Body.Position;
        var isStopped = SweepHand(hand);
        load.Position = Carried(hand).Body.Position + grip;
        if (OptionOf(whole) == AfterTeleportOptions.BoundingBoxSweep)
            SweepHandAndGrabbable(hand, whole, whole.Get<PLMTeleportOptions>(), direction);
        return isStopped;
    }

    /// <summary>Sends a hand towards its controller, up to the first thing in its way. True when there was one.</summary>
    public virtual bool SweepHand(PLMHandGrabber hand)
    {
        var (body, target, bounds) = (Carried(hand).Body, Carried(hand).Joint.Target, Carried(hand).Bounds);
        var from = body.Position;
        var way = target.Position - from;
        var direction = way.Normalized;
        var size = MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z));

        // From behind, so that a wall that it landed in is met too.
        var count = Probe.CastBoxAll(
            bounds.Center - direction * size, bounds.HalfSize, Quaternion.Identity, direction, hits, way.Length() + size, LayerMask, triggers: false);
        foreach (var hit in hits.AsSpan(0, count))
        {
            if (hand.GrabbedTarget?.IsIgnoreCollider(hit.Collider) == true)
                continue;

            body.Position = from + direction * (hit.Distance - size);
            return true;
        }

        body.Pose = target.Pose;
        return false;
    }

    protected override void OnStart()
    {
        hands = [new CarriedHand(LeftHand, LeftJointHand), new CarriedHand(RightHand, RightJointHand)];
        LeftHand.CollisionHandler = RightHand.CollisionHandler = this;
        LeftHand.Released.Add(Thaw);
        RightHand.Released.Add(Thaw);
        Teleporter.BeforeTeleport.Add(BeforeTeleport);
        Teleporter.PositionUpdate.Add(TeleportUpdate);
        Teleporter.AfterTeleport.Add(AfterTeleport);
    }

    protected override void OnPhysicsStep()
    {
        foreach (var hand in hands)
            CheckTrackers(hand);
    }

    protected virtual IEnumerator<Wait> AfterPhysicsStep()
    {
        yield return Wait.PhysicsStep;

        var back = (start - last).Normalized.Flat;
        foreach (var hand in hands)
        {
            SweepHand(hand.Grabber, hand.Held, back);
            hand.Joint.Enable();
            hand.Held = null;
        }

        foreach (var (body, wasKinematic) in frozen)
            body.IsKinematic = wasKinematic;
        frozen.Clear();
    }

    /// <summary>Moves a hand and what it holds out of what they are in, along a direction.</summary>
    protected virtual void SweepHandAndGrabbable(PLMHandGrabber hand, PLMGrabbable grabbable, PLMTeleportOptions? options, Vector3 direction)
    {
        var (body, load) = (Carried(hand).Body, grabbable.Rigidbody!);
        var bounds = Carried(hand).Bounds.Including(options?.CustomBoundingBox?.Bounds ?? PLMUtilities.GetColliderBounds(grabbable.Colliders));
        var reach = MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z)) * OutwardReach;
        var distance = 0f;
        while (distance < reach && IsBlocked(grabbable, bounds, direction * distance))
            distance += OutwardStep;

        body.Position += direction * distance * OutwardMargin;
        load.Position += direction * distance * OutwardMargin;
    }

    private PLMGrabbable? TakeAlong(PLMHandGrabber grabber)
    {
        var held = grabber.GrabbedTarget;
        var whole = held?.MasterGrabbable ?? held;
        if (held?.Get<PLMTeleportOptions>() is not { BeforeTeleportOption: BeforeTeleportOptions.DropsGrabbable } && !StaysBehind(whole))
            return whole;

        held!.ForceRelease();
        return null;
    }

    /// <summary>A drawer would be torn out of its desk. What the last teleport has frozen is no fixture for that.</summary>
    private bool StaysBehind(PLMGrabbable? whole) =>
        whole is { IsFixture: true, Rigidbody: { } load } && !load.Object.IsInside(Object) && !frozen.Exists(one => one.Body == load);

    /// <summary>What the hands let go of on the way is freed at once. By the time that they land, a holster may hold it still.</summary>
    private void Thaw(PLMGrabberBase grabber, PLMGrabbable released)
    {
        var place = frozen.FindIndex(one => one.Body == released.Rigidbody);
        if (place < 0 || Array.Exists(hands, hand => hand.Grabber.GrabbedTarget?.Rigidbody == released.Rigidbody))
            return;

        (released.Rigidbody!.IsKinematic, released.Rigidbody.DetectsCollisions) = (frozen[place].WasKinematic, true);
        frozen.RemoveAt(place);
    }

    private Pose PlayerAt(Vector3 feet) => new(feet, Transform.Rotation);

    private void CarryHands()
    {
        var player = PlayerAt(last);
        hands[0].Follow(player);
        hands[1].Follow(player);

        // Again, as it may hold a part of what the other does, such as the string of a bow.
        hands[0].Follow(player);
    }

    private CarriedHand Carried(PLMHandGrabber grabber) => hands[grabber == LeftHand ? 0 : 1];

    private AfterTeleportOptions OptionOf(PLMGrabbable grabbable) =>
        grabbable.Get<PLMTeleportOptions>() is { AfterTeleportOption: not AfterTeleportOptions.TeleporterDefault and var own }
            ? own
            : AfterTeleportOption;

    private bool IsBlocked(PLMGrabbable held, Bounds bounds, Vector3 shift)
    {
        var count = Probe.OverlapBox(bounds.Center + shift, bounds.HalfSize, Quaternion.Identity, overlaps, LayerMask, triggers: false);
        foreach (var collider in overlaps.AsSpan(0, count))
        {
            if (!held.IsIgnoreCollider(collider))
                return true;
        }

        return false;
    }

    private void CheckTrackers(CarriedHand hand)
    {
        for (var i = hand.Trackers.Count - 1; i >= 0; i--)
            Check(hand, hand.Trackers[i]);
    }

    private void Check(CarriedHand hand, GrabbableCollisionTracker tracker)
    {
        // What was sold or used up while it stuck in something is nowhere any more.
        if (tracker.Grabbable.IsLive && !tracker.IsClear(LayerMask, overlaps))
        {
            if (!tracker.Stuck && tracker.Age > StuckTime)
            {
                tracker.Stuck = true;
                GrabbableStuck.Raise(tracker.Grabbable);
            }

            return;
        }

        hand.Trackers.Remove(tracker);
        tracker.Body.DetectsCollisions = true;
        hand.Grabber.CanRelease = hand.Trackers.Count == 0;
        if (tracker.Stuck)
            GrabbableUnstuck.Raise(tracker.Grabbable);
    }
}
