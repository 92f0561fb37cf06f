using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Puts food on a skewer: what the other hand holds, or else what lies there to be run through. Then holds it over a fire.</summary>
internal static class Skewering
{
    private const float Patience = 0.6f;
    private const float OfferedElevation = 50;
    private const float StabbingElevation = -50;

    /// <summary>How far from the eyes a fire may be that the player walks up to.</summary>
    private const float AFewStepsAway = 4.5f;
    private const float LongestWalk = 3;

    /// <summary>How far beside a fire the player may look.</summary>
    private const float Leeway = 0.3f;

    /// <summary>How much of the way out of the heat food may hang. On the very edge it would cool with each breath.</summary>
    private const float Inside = 0.75f;

    /// <summary>How near to the edge of the heat counts as in it.</summary>
    private const float Singed = 0.01f;

    private static readonly Vector3 Offered = new(0.12f, -0.45f, 0.1f);

    public static Skewer? SkewerIn(SimulatedHand hand) => hand.Held?.Object.Get<Skewer>();

    /// <summary>What is on the skewer in a hand.</summary>
    public static PLMGrabbable? FoodOn(SimulatedHand hand) => SkewerIn(hand)?.AttachedItem?.Get<PLMGrabbable>();

    public static bool IsRaw(PLMGrabbable? thing) => thing?.Object.Get<BakeableItemsListComponent>() is { BakeState: BakeState.Raw };

    /// <summary>The fire that the player looks at, unless the food on the skewer is in its heat already.</summary>
    public static Campfire? FindFire(SimulatedHand hand) =>
        SkewerIn(hand) is { } skewer && IsRaw(FoodOn(hand)) && FindFireAt(hand) is { } fire && !IsInHeat(skewer, fire) ? fire : null;

    /// <summary>The fire in whose heat the food on the skewer hangs.</summary>
    public static Campfire? FindHeat(SimulatedHand hand) => SkewerIn(hand) is { AttachedItem: not null } skewer
        ? Nearby.Find(skewer.AttachPoint.Position, Singed, static found => found.Get<Campfire>()) : null;

    /// <summary>
    /// What a hand can take off the other's skewer before it burns: whatever the player looks at while it hangs in the heat, and otherwise at the
    /// fire that they look at.
    /// </summary>
    public static PLMGrabbable? FindRoast(SimulatedHand hand) =>
        FoodOn(hand.Other) is { } food
        && (FindHeat(hand.Other) is not null || ((hand.Sight.Thing ?? food) == food && FindFireAt(hand) is not null)) ? food : null;

    /// <summary>Whether a hand holds raw food, which the player looks at a fire to roast.</summary>
    public static bool IsFoodForFire(SimulatedHand hand) => IsRaw(hand.Held) && FindFireAt(hand) is not null;

    /// <summary>Points the skewer at the fire, though the player soon looks over that, and walks no closer than it takes.</summary>
    public static IEnumerator HoldOver(SimulatedHand hand, Skewer skewer, Campfire fire)
    {
        hand.Go(() => hand.Rod.PointSkewer(fire.Transform.Position));
        yield return Approaching.Walk(hand, () => fire.Transform.Position, () => IsInHeat(skewer, fire), atMost: LongestWalk);
        hand.Refuse(IsInHeat(skewer, fire, depth: 1) ? null : Refusal.OutOfReach);
    }

    /// <summary>Takes the food off the skewer that the other hand holds out.</summary>
    public static IEnumerator TakeOff(SimulatedHand hand, PLMGrabbable food)
    {
        var other = hand.Other;
        other.Do(Waiting.While(() => hand.IsBusy));
        yield return other.Move(() => other.Rod.At(Offered, OfferedElevation), within: 0.5f);
        yield return Taking.Take(hand, food);
    }

    public static IEnumerator Take(SimulatedHand hand, Skewer skewer)
    {
        if (skewer.AttachedItem is not null)
            yield break;

        if (hand.Other is { Held: { } food, IsBusy: false, Grabber: { } grabber } other && IsFood(food))
        {
            // The point has to come to where the other hand can reach it.
            yield return hand.Move(() => hand.Rod.At(Offered, OfferedElevation), within: 0.5f);

            var turn = grabber.Transform.Rotation;
            var grip = grabber.Transform.Position - Taking.MiddleOf(food);
            yield return other.Reach(() => new Pose(skewer.AttachPoint.Position + grip, turn), within: 0.6f);
            yield return WaitFor(skewer);
            other.Fingers.Grip = 0;
            other.Stop();
        }
        else if (hand.FindMeant() is { } thing && IsFood(thing) && hand.Grabber is { } own)
        {
            // From above, as the hand would not get low enough beside what lies on the ground.
            var turn = PlaySpace.ToWorld(hand.Rod.At(default, StabbingElevation)).Rotation;
            var reach = turn * (own.Transform.Rotation.Inverted * (skewer.AttachPoint.Position - own.Transform.Position));
            yield return Approaching.Approach(hand, Taking.MiddleOf(thing) - reach);
            yield return hand.Reach(() => new Pose(Taking.MiddleOf(thing) - reach, turn), within: 0.5f);
            yield return WaitFor(skewer);
        }
        else
        {
            hand.Refuse(Refusal.NoFood);
            yield break;
        }

        hand.Refuse(skewer.AttachedItem is null ? Refusal.OutOfReach : null);
    }

    private static Campfire? FindFireAt(SimulatedHand hand) =>
        Vector3.Distance(hand.Head.LineOfSight.Origin, hand.Sight.Point) < AFewStepsAway
            ? Nearby.Find(hand.Sight.Point, Leeway, static found => found.Get<Campfire>()) : null;

    private static bool IsInHeat(Skewer skewer, Campfire fire, float depth = Inside) =>
        Vector3.Distance(skewer.AttachPoint.Position, fire.Transform.Position) < fire.Require<SphereCollider>().Radius * depth;

    private static bool IsFood(PLMGrabbable thing) => thing.Object.Get<AttachableItem>() is not null;

    private static IEnumerator WaitFor(Skewer skewer)
    {
        yield return Waiting.While(() => skewer.AttachedItem is null, atMost: Patience);
    }
}
