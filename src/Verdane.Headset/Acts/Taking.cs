using System.Collections;

namespace Verdane.Headset;

/// <summary>Reaches for a thing, closes the hand round it and brings it back.</summary>
internal static class Taking
{
    private const float Patience = 0.6f;

    // A thing can be out of the hand's sight for just the moment in which it closes.
    private const int Squeezes = 2;

    // The hand stops this short of its place on the thing, or it would push it away before it closes.
    private const float Clearance = 0.03f;

    // Fingers begin to close on the last stretch.
    private const float Closeness = 0.05f;

    private const float FurthestTwist = 75;

    private static readonly Quaternion RightRoll = Quaternion.FromEuler(0, 0, 30);
    private static readonly Quaternion LeftRoll = Quaternion.FromEuler(0, 0, -30);

    public static IEnumerator Take(SimulatedHand hand, PLMGrabbable thing, int squeezes = Squeezes)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        // Nobody leans or walks after what a friend has in hand.
        if (!grabber.IsFreeForPlayer(thing))
        {
            hand.Refuse(Refusal.HeldByFriend);
            yield break;
        }

        hand.Fingers.Grip = 0;
        hand.Wanted = thing;
        var grasp = GraspOn(thing, grabber, hand);
        if (!Fetching.CanComeFromAfar(thing))
            yield return Approaching.Approach(hand, (thing.Transform.Pose * grasp).Position);
        if (!hand.Reaches((thing.Transform.Pose * grasp).Position))
        {
            yield return Fetching.Fetch(hand, thing);
            if (hand.Held is not null || hand.Refusal is not null)
                yield break;
        }

        yield return BringTo(hand, thing, grasp);

        // A hand that closes on something else would only make things worse.
        if (IsAbout(grabber, thing))
            yield return CloseOn(hand, thing, squeezes);
        else
            hand.Refuse(Refusal.Blocked);
    }

    /// <summary>Opens the hand; or clicks, where a click is what lets go.</summary>
    public static IEnumerator LetGo(SimulatedHand hand)
    {
        if (hand.Grabber is { GrabToggleActive: true } || hand.Fingers.Grip == 0)
        {
            hand.Fingers.Grip = 0;
            yield return Waiting.Pause(0.1f);
            hand.Fingers.Grip = 1;
            yield return Waiting.Pause(0.1f);
        }

        hand.Fingers.Grip = 0;
        yield return Waiting.While(() => hand.Held is not null, atMost: Patience);
    }

    /// <summary>
    /// What a hand would hand over to the other, if that is free and nothing else is meant. On a gun that would take hold of the slide, and on
    /// a fishing rod, of the crank. Whoever has a blade in the better hand keeps it there, as they may need it at any moment.
    /// </summary>
    public static PLMGrabbable? FindPassed(SimulatedHand from) =>
        !from.IsBusy && from.Held is { HoldType: PLMHoldType.AllowSwap, IsFixture: false } held && !Gear.IsGun(held)
        && !(from.IsMain && Gear.IsBlade(held)) && Fishing.RodIn(from) is null ? held : null;

    /// <summary>The middle of what a hand can close on, which need not be all that is seen of the thing.</summary>
    public static Vector3 MiddleOf(PLMGrabbable thing) =>
        thing.Colliders is [{ } solid, ..] && solid.Exists() ? solid.Bounds.Center : thing.ModelBounds.Center;

    private static IEnumerator BringTo(SimulatedHand hand, PLMGrabbable thing, Pose grasp)
    {
        Pose Place()
        {
            var place = ShortOf(thing.Transform.Pose * grasp, hand);
            return hand.IsHelping ? hand.Meet(place) : PlaySpace.FromWorld(place);
        }

        hand.Go(Place, inSight: true);
        for (var waited = 0f; waited < Patience;)
        {
            // On its way to a part of what the other hand holds it comes past the rest.
            var isClose = hand.IsHelping ? hand.HasArrived : hand.IsWithin(Closeness);
            if (isClose && hand.IsFree && IsAbout(hand.Grabber!, thing))
                yield break;
            yield return null;
            waited += hand.HasArrived ? Time.SteadyDelta : 0;
        }
    }

    private static IEnumerator CloseOn(SimulatedHand hand, PLMGrabbable thing, int squeezes)
    {
        for (var squeeze = 0; squeeze < squeezes && hand.Held is null && thing.IsLive; squeeze++)
        {
            hand.Fingers.Grip = 0;
            yield return Waiting.Pause(squeeze * 0.1f);
            hand.Fingers.Grip = 1;
            yield return Waiting.While(() => hand.Held is null && thing.IsLive, atMost: Patience / Squeezes);
        }

        if (hand.Held is null)
        {
            // What holds things in store is gone once it has been emptied.
            hand.Fingers.Grip = 0;
            hand.Refuse(thing.IsLive ? Refusal.Blocked : null);
        }
        else
        {
            hand.Carry.Take();
        }
    }

    /// <summary>Whether the hand would take a thing if it closed now, even out of a socket that holds it.</summary>
    private static bool IsAbout(PLMHandGrabber grabber, PLMGrabbable thing) =>
        grabber.HoverTarget == thing || grabber.HoveredSocket?.GrabbedTarget == thing;

    /// <summary>Where the controller belongs when the hand has hold of a thing, in the space of that.</summary>
    private static Pose GraspOn(PLMGrabbable thing, PLMHandGrabber grabber, SimulatedHand hand)
    {
        var center = MiddleOf(thing);
        var natural = new Pose(center, Quaternion.Look(center - hand.Elbow) * (hand.IsLeft ? LeftRoll : RightRoll));
        var (best, least) = (natural, float.PositiveInfinity);
        foreach (var point in thing.GrabPointsMeta)
        {
            if (!thing.GrabPointValid(grabber, point, GrabpointFilter.Normal))
                continue;

            var model = new Pose(point.GetPoseWorldPosition(grabber.HandSide) + AlongLine(point, hand), point.GetPoseWorldRotation(grabber.HandSide));
            var grasp = model * grabber.ModelPose.Inverted;
            var twist = Quaternion.Angle(grasp.Rotation, natural.Rotation);
            if (twist < least)
                (best, least) = (grasp, twist);

            // A weapon is taken by its first free grip, however it lies. The hand gets the grip that it is turned to.
            if (Gear.IsGun(thing) || Gear.IsBlade(thing))
                return thing.Transform.Pose.Inverted * grasp;
        }

        // Anything else that lies the wrong way round turns into the hand as it closes; no wrist would turn so far for it.
        return thing.Transform.Pose.Inverted * (least > FurthestTwist ? natural with { Position = best.Position } : best);
    }

    /// <summary>From the middle of a rail to where the player looks at it.</summary>
    private static Vector3 AlongLine(PLMPosableGrabPoint point, SimulatedHand hand) =>
        point is { IsLineGrab: true, LineInitialCanReposition: true, LineStart: { } start, LineEnd: { } end }
            ? PLMUtilities.FindNearestPointOnLine(start.Position, end.Position, hand.Sight.Point) - point.Transform.Position
            : Vector3.Zero;

    /// <summary>What the other hand holds stays where it is, and a hand that stopped short of its lid might be as close to the tin.</summary>
    private static Pose ShortOf(Pose grasp, SimulatedHand hand) => hand.IsHelping ? grasp
        : grasp with { Position = grasp.Position - (grasp.Position - hand.Head.LineOfSight.Origin).Normalized * Clearance };
}
