using System.Collections;

namespace Verdane.Headset;

/// <summary>
/// Points at a thing that is out of reach, and has it fly into the hand; or walks up to one that the hand does not see, and leaves it to that.
/// </summary>
internal static class Fetching
{
    private const float Patience = 1.2f;
    private const float LongestFlight = 2;
    private const float LongestWalk = 3;
    private const float SecondsToAim = 0.35f;

    // In a slow frame the thing can be out of the hand's sight for just the moment in which it closes.
    private const int Squeezes = 3;
    private const float SecondsToOpen = 0.1f;
    private const float SecondsToStart = 0.4f;

    private static readonly Vector3 Outstretched = new(0.16f, -0.16f, 0.5f);

    public static IEnumerator Fetch(SimulatedHand hand, PLMGrabbable thing)
    {
        if (!CanComeFromAfar(thing) || hand.Grabber?.ForceGrabber.OrNull() is not { } far)
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        var wasCalled = false;
        hand.Fingers.Grip = 0;
        yield return hand.Reach(() =>
        {
            var from = PlaySpace.ToWorld(hand.Head.Eyes * hand.Mirrored(Outstretched));
            return new Pose(from, Quaternion.Look(thing.ModelBounds.Center - from));
        });
        for (var squeeze = 0; squeeze < Squeezes && hand.Fingers.Grip == 0; squeeze++)
        {
            yield return Waiting.While(() => far.HoverTarget != thing, atMost: Patience);

            // The eyes may look past what hides it from the hand. Nobody walks after what a friend has taken meanwhile.
            yield return Approaching.Walk(
                hand,
                () => Taking.MiddleOf(thing),
                () => !IsFree(thing) || far.HoverTarget == thing || hand.Reaches(Taking.MiddleOf(thing)),
                atMost: LongestWalk);
            if (far.HoverTarget != thing)
                break;
            wasCalled = true;
            yield return Call(hand, far);
        }

        yield return Waiting.While(() => hand.Fingers.Grip > 0 && hand.Held is null, atMost: LongestFlight);

        if (hand.Held is not null)
        {
            hand.Carry.Take();
            yield break;
        }

        hand.Fingers.Grip = 0;
        hand.Refuse(wasCalled || !IsFree(thing) ? Refusal.Blocked
            : hand.Reaches(Taking.MiddleOf(thing)) ? null
            : Refusal.OutOfReach);
    }

    /// <summary>What stays where it is, or hangs somewhere, has to be taken by hand.</summary>
    public static bool CanComeFromAfar(PLMGrabbable thing) => thing is { ForceGrabbable: true, IsSocketed: false };

    private static bool IsFree(PLMGrabbable thing) => thing.IsLive && !thing.AnyGrabberNotMine();

    /// <summary>Closes the hand, and opens it again if nothing sets off towards it.</summary>
    private static IEnumerator Call(SimulatedHand hand, PLMForceGrabber far)
    {
        hand.Fingers.Grip = 1;
        if (far.RequiresFlick)
            yield return Flick(hand);
        yield return Waiting.While(() => !far.IsForceGrabbing && hand.Held is null, atMost: SecondsToStart);
        if (far.IsForceGrabbing || hand.Held is not null)
            yield break;

        hand.Fingers.Grip = 0;
        yield return Waiting.Pause(SecondsToOpen);
    }

    /// <summary>Holds still to aim, and then jerks the fingers up.</summary>
    private static IEnumerator Flick(SimulatedHand hand)
    {
        yield return Waiting.Pause(SecondsToAim);
        var aimed = hand.Pose;
        var flicked = aimed with { Rotation = aimed.Rotation * Quaternion.AroundAxis(Vector3.Right, -40) };
        yield return hand.Move(() => flicked, within: 0.15f);
        yield return hand.Move(() => aimed, within: 0.15f);
    }
}
