/*
 * Works through the interaction steps of the held item until it is ready to use or a step is
 * refused. Prepare holds the item up and runs DoStep on the part of the current step, which wants
 * either a button press from the holding hand or the other hand on it, for Turn or Pull to move.
 * DoStep reports failure as a refusal on the holding hand, and that ends the loop in Prepare.
 */
using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Opens or arms what a hand holds: the other hand turns the cap, pulls the cork or the pin, or lifts the lid.</summary>
internal static class Preparing
{
    private const float Patience = 0.3f;
    private const float TurnSeconds = 0.7f;
    private const float PullSeconds = 0.3f;

    private static readonly Vector3 BeforeChest = new(0.07f, -0.17f, 0.36f);

    public static IEnumerator Prepare(SimulatedHand hand)
    {
        if (hand.Held?.Object.Get<VRItemInteractionStepsController>() is not { } steps || hand.Held.Object.Get<ItemBehavior>() is not { } item)
            yield break;

        // One hand thinks for both.
        var isPreparing = true;
        var free = hand.Other;
        // The free hand's own act only waits while this iterator moves it. Clearing the flag in
        // the finally ends that wait, also after a refusal or an early stop.
        free.Do(Waiting.While(() => isPreparing));
        try
        {
            yield return hand.Move(() => new Pose(hand.Head.Eyes * hand.Mirrored(BeforeChest), hand.Carry.Turn));
            while (!item.IsReadyToUse && hand.Refusal is null)
                yield return DoStep(hand, free, steps.CurrentStep.ItemInteractionPart);
        }
        finally
        {
            isPreparing = false;
        }
    }

    private static IEnumerator DoStep(SimulatedHand hand, SimulatedHand free, VRItemInteractionPart part)
    {
        if (part.CurrentStep is VRItemInteractionInput)
        {
            hand.Fingers.Primary = true;
            yield return Waiting.Pause(Patience / 2);
            hand.Fingers.Primary = false;
        }
        else
        {
            // What it holds would keep it from its work.
            if (free.Held is { } load && load != part.PartGrabbable && Stowing.PutAway(free, load) is { } clearing)
                yield return clearing;
            if (free.Held is null)
                yield return Taking.Take(free, part.PartGrabbable);
            // Reached both when the load could not be put away and when the part could not be
            // taken.
            if (free.Held != part.PartGrabbable)
            {
                hand.Refuse(Refusal.Blocked);
                yield break;
            }

            yield return part.CurrentStep is VRItemInteractionRotate ? Turn(free) : Pull(free);
        }

        yield return Waiting.While(() => !part.IsInteractionCompleted, atMost: Patience);
        if (!part.IsInteractionCompleted)
            hand.Refuse(Refusal.Blocked);
        if (free.Held == part.PartGrabbable)
            yield return Taking.LetGo(free);
    }

    private static IEnumerator Turn(SimulatedHand hand)
    {
        var start = hand.Keep();
        Pose Turned(float angle) => start() * new Pose(default, Quaternion.AroundAxis(Vector3.Up, angle));
        // The way back is twice as long, 150 degrees in 0.7 s after 75 in 0.35 s, so the speed
        // stays the same.
        yield return hand.Move(() => Turned(75), TurnSeconds / 2);
        yield return hand.Move(() => Turned(-75), TurnSeconds);
    }

    /// <summary>Straight out of the thing, which may have been taken at a slant, and to the hand's own side.</summary>
    private static IEnumerator Pull(SimulatedHand hand)
    {
        var thing = hand.Other.Held!.Transform;
        return hand.Move(
            hand.Keep(() =>
            {
                var (ahead, aside) = (PlaySpace.DirectionFromWorld(thing.Up), hand.Head.Trunk.Rotation * hand.Mirrored(Vector3.Right * 0.12f));
                // Taking off what the sideways move already covers keeps the way along the thing's
                // axis at 0.13: if aside contributes 0.05, ahead adds 0.08.
                return ahead * (0.13f - Vector3.Dot(aside, ahead)) + aside;
            }),
            PullSeconds);
    }
}
