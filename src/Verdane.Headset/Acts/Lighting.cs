using System.Collections;
using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>Strikes a lighter, and holds its flame to a torch in the other hand, or to what the player looks at if that is within reach.</summary>
internal static class Lighting
{
    private const float SecondsToStrike = 0.2f;

    /// <summary>How far beside what can be lit the player may look.</summary>
    private const float Leeway = 0.35f;
    private const float AFewStepsAway = 3;

    public static Lighter? LighterIn(SimulatedHand hand) => hand.Held?.Object.Get<Lighter>();

    public static IEnumerator Light(SimulatedHand hand, Lighter lighter, Func<bool> goesOn)
    {
        if (hand.Grabber is not { } grabber)
            yield break;

        var turn = grabber.Transform.Rotation;
        var grip = grabber.Transform.Position - lighter.Flame.Position;
        var fire = FindUnlit(hand);
        var place = fire?.Wick.Position ?? hand.Sight.Point;
        var torch = hand.Other.Held?.Object.Get<LightableObject>();
        using var offer = torch is { LightingUpProgress: < 1 } ? hand.Other.Offer() : null;
        if (offer is not null)
        {
            hand.Wanted = hand.Other.Held;
            yield return hand.Reach(() => new Pose(torch!.Wick.Position + grip, turn));
        }
        else
        {
            yield return Offer(hand, place + grip, turn, isFire: fire is not null);
        }

        if (hand.Refusal is not null)
            yield break;
        while (goesOn())
        {
            // Not every strike takes.
            hand.Fingers.Trigger = 1;
            yield return Waiting.Pause(SecondsToStrike);
            while (lighter.IsLighted && goesOn())
                yield return null;
            hand.Fingers.Trigger = 0;
            yield return Waiting.Pause(SecondsToStrike);
        }
    }

    /// <summary>Anywhere else the flame is only to see by.</summary>
    private static IEnumerator Offer(SimulatedHand hand, Vector3 place, Quaternion turn, bool isFire)
    {
        if (isFire)
            yield return Approaching.Approach(hand, place);
        if (hand.Reaches(place))
            yield return hand.Reach(() => new Pose(place, turn));
        else if (isFire)
            hand.Refuse(Refusal.OutOfReach);
    }

    /// <summary>What the player looks at that would burn where it stands. A torch does so only in a hand.</summary>
    private static LightableObject? FindUnlit(SimulatedHand hand) =>
        Vector3.Distance(hand.Head.LineOfSight.Origin, hand.Sight.Point) > AFewStepsAway ? null : Nearby.Find(
            hand.Sight.Point,
            Leeway,
            static found =>
                found.GetInParents<LightableObject>() is { LightingUpProgress: < 1 } fire && fire.Get<PLMGrabbable>() is null ? fire : null);
}
