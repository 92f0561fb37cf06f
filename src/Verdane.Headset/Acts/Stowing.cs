using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Brings what a hand holds to a place on the body and leaves it there, or takes what hangs there.</summary>
internal static class Stowing
{
    private const float Patience = 0.6f;

    private static readonly Vector3 BesideShoulder = new(0.36f, -0.15f, 0.05f);

    public static IEnumerator Use(SimulatedHand hand, PlayerItemHolder? place)
    {
        if (place is { IsHolderEmpty: false, HeldItem: { } hung })
            hand.Wanted = hung.Get<PLMGrabbable>();
        if ((hand.Held is not null || place is not { IsHolderEmpty: false }) && BodyPlaces.FindSling(hand.Held) is { } sling)
        {
            yield return Exchange(hand, sling.Transform, () => !sling.IsGrabbing);
            yield break;
        }

        if (place is { IsHolderEmpty: false } && hand.Held is { } held)
            yield return Clear(hand, held);

        hand.Refuse(WhyNot(hand, place));
        if (place is not null && hand.Refusal is null)
            yield return Exchange(hand, place.Transform, () => place.IsHolderEmpty);
    }

    public static IEnumerator Stash(SimulatedHand hand)
    {
        if (hand.Held is null || BodyPlaces.Backpack is not { } backpack)
            yield break;

        // What was put into the hand stays there until it is squeezed.
        hand.Fingers.Grip = 1;

        // The straight way leads past the mouth, which would have a bite of any food.
        yield return hand.Move(() => new Pose(hand.Head.Trunk * hand.Mirrored(BesideShoulder), hand.Carry.Turn), within: 0.25f);
        yield return ReachDownTo(hand, backpack);
        yield return Taking.LetGo(hand);
    }

    /// <summary>Back to where the thing hangs, or into the backpack. Null if it belongs in neither.</summary>
    public static IEnumerator? PutAway(SimulatedHand hand, PLMGrabbable held) =>
        BodyPlaces.FindHomeOf(held) is { IsHolderEmpty: true } home ? Use(hand, home)
        : Gear.GoesInBackpack(held) ? Stash(hand)
        : null;

    /// <summary>What is in the way has to fall if it belongs nowhere: the hand may need a weapon.</summary>
    public static IEnumerator Clear(SimulatedHand hand, PLMGrabbable held) => PutAway(hand, held) ?? Taking.LetGo(hand);

    /// <summary>Leaves there what the hand holds, or takes what is there.</summary>
    private static IEnumerator Exchange(SimulatedHand hand, Transform place, Func<bool> isEmpty)
    {
        // What it held last may have gone from it while it was closed, as food does.
        var isPutting = hand.Held is not null;
        if (!isPutting)
            hand.Fingers.Grip = 0;
        yield return ReachDownTo(hand, place);
        hand.Fingers.Grip = 1;
        yield return Waiting.Pause(0.15f);
        if (isPutting)
            hand.Fingers.Grip = 0;
        yield return Waiting.While(() => isEmpty() == isPutting, atMost: Patience);
        if (isEmpty() == isPutting)
        {
            hand.Refuse(Refusal.Blocked);
            hand.Fingers.Grip = 0;
        }
    }

    private static Refusal? WhyNot(SimulatedHand hand, PlayerItemHolder? place)
    {
        if (hand.Held is not { } held)
            return place is { IsHolderEmpty: false } ? null : Refusal.NothingThere;

        // Let go of in the wrong place, it would only fall.
        if (place is null || held.Get<ItemBehavior>() is not { } item || !place.Suits(item))
            return Refusal.WrongPlace;
        return place.IsHolderEmpty ? null : Refusal.Blocked;
    }

    /// <summary>With the fingers down along the body, as things hang there.</summary>
    private static IEnumerator ReachDownTo(SimulatedHand hand, Transform place)
    {
        var turn = Quaternion.FromEuler(80, 0, 0);
        return hand.Reach(() => new Pose(place.Position, place.Rotation * turn));
    }
}
