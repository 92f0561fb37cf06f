using System.Collections;

namespace Verdane.Headset;

/// <summary>Reaches for a thing, closes the hand round it and brings it back.</summary>
internal static class Taking
{
    private const float Patience = 0.6f;

    // The hand stops this short of its place on the thing, or it would push it away before it closes.
    private const float Clearance = 0.03f;

    public static IEnumerator Take(SimulatedHand hand, PLMGrabbable thing)
    {
        if (!hand.Reaches(thing.Transform.Position) || hand.Grabber is not { } grabber)
        {
            yield return Fetching.Fetch(hand, thing);
            yield break;
        }

        hand.GripWish = 0;
        var grasp = GraspOn(thing, grabber);
        yield return hand.Reach(() => ShortOf(thing.Transform.Pose * grasp, hand), inSight: true);
        for (var end = Time.UnscaledNow + Patience; grabber.HoverTarget != thing && Time.UnscaledNow < end;)
            yield return null;

        hand.GripWish = 1;
        for (var end = Time.UnscaledNow + Patience; hand.Held is null && Time.UnscaledNow < end;)
            yield return null;

        if (hand.Held is null)
        {
            hand.GripWish = 0;
            hand.Refusal = Refusal.Blocked;
        }
        else
        {
            hand.NoteCarriedTurn();
        }
    }

    /// <summary>Opens the hand; or clicks, where a click is what lets go.</summary>
    public static IEnumerator LetGo(SimulatedHand hand)
    {
        if (hand.Grabber is { GrabToggleActive: true } || hand.GripWish == 0)
        {
            hand.GripWish = 0;
            yield return Pause(0.1f);
            hand.GripWish = 1;
            yield return Pause(0.1f);
        }

        hand.GripWish = 0;
        for (var end = Time.UnscaledNow + Patience; hand.Held is not null && Time.UnscaledNow < end;)
            yield return null;
    }

    public static IEnumerator Pause(float seconds)
    {
        for (var end = Time.UnscaledNow + seconds; Time.UnscaledNow < end;)
            yield return null;
    }

    /// <summary>Where the controller belongs when the hand has hold of a thing, in the space of that.</summary>
    private static Pose GraspOn(PLMGrabbable thing, PLMHandGrabber grabber)
    {
        if (thing.GetGrabPoint(grabber, GrabpointFilter.Normal) is { } point)
        {
            var model = new Pose(point.GetPoseWorldPosition(grabber.HandSide), point.GetPoseWorldRotation(grabber.HandSide));
            return thing.Transform.Pose.Inverted * model * grabber.ModelPose.Inverted;
        }

        // A gun's grip is where it begins. Anything else without a place for the hand is taken as the hand comes.
        if (thing.Object.Get<PLMFirearm>() is not null)
            return Pose.Identity;
        return thing.Transform.Pose.Inverted * new Pose(thing.ModelBounds.Center, grabber.Transform.Rotation);
    }

    private static Pose ShortOf(Pose grasp, SimulatedHand hand) =>
        grasp with { Position = grasp.Position - (grasp.Position - hand.Head.LineOfSight.Origin).Normalized * Clearance };
}
