/*
 * Reacts to three teleporter events and then finishes the work in a routine. BeforeTeleport
 * decides what each hand takes along and freezes it, TeleportUpdate moves it, and AfterTeleport
 * turns collisions back on and starts AfterPhysicsStep. That routine sweeps the hands towards
 * their controllers, may back a load out of a wall, and restores the joints and bodies. Loads that
 * may overlap something get a tracker, which OnPhysicsStep checks until it is clear; until then
 * the hand cannot release.
 */
namespace Verdane.Game.Pellam;

/// <summary>
/// Takes the physics hands and what they hold along on a teleport, past all that lies between, and keeps them out of what they land in.
/// </summary>
[RunOrder(RunOrderAttribute.Early + 60)]
public class PLMTeleportCollisonHandler : Component
{
    private const float OutwardStep = 0.01f;
    /// <summary>
    /// Multiplies the longest side of the box to give the furthest that the search goes: a side of
    /// 0.4 gives 0.6.
    /// </summary>
    private const float OutwardReach = 1.5f;
    /// <summary>
    /// Stretches the distance found, so that the box does not end up just touching: 0.10 becomes
    /// 0.12.
    /// </summary>
    private const float OutwardMargin = 1.2f;

    /// <summary>
    /// Remembers each load's own kinematic flag, since the teleport forces it to true and a load
    /// may have been kinematic before.
    /// </summary>
    private readonly List<(Body Body, bool WasKinematic)> frozen = [];
    /// <summary>
    /// Shared scratch space for IsBlocked and the trackers. Each query overwrites it, so results
    /// must be used before the next one.
    /// </summary>
    private readonly Collider[] overlaps = new Collider[100];
    private readonly CastHit[] hits = new CastHit[50];
    private CarriedHand[] hands = [];
    /// <summary>
    /// Together with last, this gives the way travelled, which AfterPhysicsStep turns round to back
    /// loads out.
    /// </summary>
    private Vector3 start;
    private Vector3 last;

    /// <summary>A held thing has stayed inside something solid for <see cref="StuckTime"/>.</summary>
    public GrabbableStuck GrabbableStuck { get; } = new();

    /// <summary>
    /// Raised when a thing comes clear, but just for one that GrabbableStuck was raised for, so the
    /// two events come in pairs.
    /// </summary>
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

    public virtual void BeforeTeleport(Vector3 position)
    {
        // Setting both keeps the way at zero length if no position update follows.
        start = last = position;
        foreach (var hand in hands)
            hand.Held = TakeAlong(hand.Grabber);
        // A thing held in both hands is carried by the first alone. Otherwise it would be moved
        // twice and stored in frozen twice, the second time as kinematic, and restoring in order
        // would leave it kinematic for good.
        if (hands[0].Held == hands[1].Held)
            hands[1].Held = null;

        foreach (var hand in hands)
        {
            hand.Freeze(position);
            if (hand.Held?.Rigidbody is not { } load)
                continue;

            // The flag must be stored before the next line overwrites it.
            frozen.Add((load, load.IsKinematic));
            load.IsKinematic = true;
            load.DetectsCollisions = false;
        }
    }

    /// <summary>Follows each step of the way.</summary>
    public virtual void TeleportUpdate(Vector3 position)
    {
        foreach (var hand in hands)
            hand.Follow(position);
        last = position;
    }

    public virtual void AfterTeleport()
    {
        foreach (var hand in hands)
        {
            hand.Body.DetectsCollisions = true;
            // A tracker left from an earlier teleport means that the load was not yet clear, so
            // its collisions are left to that tracker and no second one is added.
            if (hand.Held is { Rigidbody: { } load } held && hand.Trackers.Count == 0)
            {
                load.DetectsCollisions = true;
                if (OptionOf(held) == AfterTeleportOptions.DisableCollision)
                    hand.Trackers.Add(new GrabbableCollisionTracker(held, load));
            }

            // Freeze took away the right to release. It comes back here unless a tracker is still
            // waiting, so a thing cannot be let go inside a wall.
            hand.Grabber.CanRelease = hand.Trackers.Count == 0;
        }

        StartRoutine(AfterPhysicsStep());
    }

    protected override void OnStart()
    {
        hands = [new CarriedHand(LeftHand, LeftJointHand), new CarriedHand(RightHand, RightJointHand)];
        Teleporter.BeforeTeleport.Add(BeforeTeleport);
        Teleporter.PositionUpdate.Add(TeleportUpdate);
        Teleporter.AfterTeleport.Add(AfterTeleport);
    }

    protected override void OnPhysicsStep()
    {
        foreach (var hand in hands)
        {
            // Runs backwards because Check may remove the tracker at hand from the list.
            for (var i = hand.Trackers.Count - 1; i >= 0; i--)
                Check(hand, hand.Trackers[i]);
        }
    }

    protected virtual IEnumerator<Wait> AfterPhysicsStep()
    {
        yield return Wait.PhysicsStep;

        // Points from the landing place back to the start: from (0, 0, 0) to (3, 0, 4) gives
        // (-0.6, 0, -0.8).
        var back = (start - last).Normalized.Flat;
        foreach (var hand in hands)
        {
            // Must be measured before SweepHand moves the body, as it is the offset that puts the
            // load back in the hand. Without a load the value goes unused.
            var grip = (hand.Held?.Rigidbody?.Position ?? default) - hand.Body.Position;
            SweepHand(hand);
            if (hand.Held is { Rigidbody: { } load } held && OptionOf(held) == AfterTeleportOptions.BoundingBoxSweep)
                SweepHandAndGrabbable(hand, held, load, grip, back);
            // The joint comes back after the placing, so that it does not pull on the hand
            // meanwhile.
            hand.Joint.Enable();
            hand.Held = null;
        }

        // Loads stay kinematic until both hands are placed, and then get back the flag they came
        // with.
        foreach (var (body, wasKinematic) in frozen)
            body.IsKinematic = wasKinematic;
        frozen.Clear();
    }

    private static PLMGrabbable? TakeAlong(PLMHandGrabber grabber)
    {
        var held = grabber.GrabbedTarget;
        // Options are read from the part in the hand, not from its master. A thing without options
        // is taken along, and an empty hand gives null.
        if (held?.Get<PLMTeleportOptions>() is not { BeforeTeleportOption: BeforeTeleportOptions.DropsGrabbable })
            return held?.MasterGrabbable ?? held;

        held.ForceRelease();
        return null;
    }

    /// <summary>
    /// Uses the thing's own option, unless it has no options component or that says
    /// TeleporterDefault; then the setting of this handler applies.
    /// </summary>
    private AfterTeleportOptions OptionOf(PLMGrabbable grabbable) =>
        grabbable.Get<PLMTeleportOptions>() is { AfterTeleportOption: not AfterTeleportOptions.TeleporterDefault and var own }
            ? own
            : AfterTeleportOption;

    /// <summary>Sends the hand from where it landed towards its controller, up to the first thing in its way.</summary>
    private void SweepHand(CarriedHand hand)
    {
        var (from, bounds) = (hand.Body.Position, hand.Bounds);
        var way = hand.Joint.Target.Position - from;
        var direction = way.Normalized;
        var size = MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z));

        // From behind, so that a wall that it landed in is met too.
        var count = Probe.CastBoxAll(
            bounds.Center - direction * size, bounds.HalfSize, Quaternion.Identity, direction, hits, way.Length() + size, LayerMask, triggers: false);
        foreach (var hit in hits.AsSpan(0, count))
        {
            if (hand.Grabber.GrabbedTarget?.IsIgnoreCollider(hit.Collider) == true)
                continue;

            // The cast began one size further back, so that is taken off again. With a size of
            // 0.2, a hit at 0.6 moves the hand 0.4 forward, and a hit at 0.1 moves it 0.1 back.
            hand.Body.Position = from + direction * (hit.Distance - size);
            return;
        }

        // With nothing in the way the hand takes over the controller's rotation as well as its
        // position.
        hand.Body.Pose = hand.Joint.Target.Pose;
    }

    /// <summary>Moves the hand and what it holds back the way they came until both are clear.</summary>
    private void SweepHandAndGrabbable(CarriedHand hand, PLMGrabbable held, Body load, Vector3 grip, Vector3 back)
    {
        // The sweep may have moved the hand, so the load is brought back to its old offset before
        // the bounds are taken.
        load.Position = hand.Body.Position + grip;
        var bounds = hand.Bounds.Including(
            held.Get<PLMTeleportOptions>()?.CustomBoundingBox?.Bounds ?? PLMUtilities.GetColliderBounds(held.Colliders));
        var reach = MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z)) * OutwardReach;
        var distance = 0f;
        // Tries the box in steps of 0.01 and stops at the first clear spot, or at reach if there
        // is none.
        while (distance < reach && IsBlocked(held, bounds, back * distance))
            distance += OutwardStep;

        // Hand and load get the same shift, which keeps the grip. A distance of zero leaves both
        // where they are.
        hand.Body.Position += back * distance * OutwardMargin;
        load.Position += back * distance * OutwardMargin;
    }

    private bool IsBlocked(PLMGrabbable held, Bounds bounds, Vector3 shift)
    {
        var count = Probe.OverlapBox(bounds.Center + shift, bounds.HalfSize, Quaternion.Identity, overlaps, LayerMask, triggers: false);
        foreach (var collider in overlaps.AsSpan(0, count))
        {
            // Colliders that the held thing ignores do not count as obstacles.
            if (!held.IsIgnoreCollider(collider))
                return true;
        }

        return false;
    }

    private void Check(CarriedHand hand, GrabbableCollisionTracker tracker)
    {
        if (!tracker.IsClear(LayerMask, overlaps))
        {
            // The Stuck flag lets the event through once for each tracker, however many physics
            // steps the overlap lasts.
            if (!tracker.Stuck && tracker.Age > StuckTime)
            {
                tracker.Stuck = true;
                GrabbableStuck.Raise(tracker.Grabbable);
            }

            return;
        }

        hand.Trackers.Remove(tracker);
        tracker.Body.DetectsCollisions = true;
        // Release is allowed again when the hand's last tracker has gone.
        hand.Grabber.CanRelease = hand.Trackers.Count == 0;
        if (tracker.Stuck)
            GrabbableUnstuck.Raise(tracker.Grabbable);
    }
}
