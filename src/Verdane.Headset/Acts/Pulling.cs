using System.Collections;

namespace Verdane.Headset;

/// <summary>Works the slide, bolt or pump of a gun that the other hand holds.</summary>
internal static class Pulling
{
    private const float Pace = 0.7f;
    private const float FurthestPull = 0.3f;
    private const float NearlyAllTheWay = 0.95f;
    private const float Stuck = 0.05f;

    /// <param name="hand">The hand that does.</param>
    /// <param name="part">What it takes hold of, unless it has it already, as a hand on a pump does.</param>
    /// <param name="leavesOpen">Whether a part that stays where it is left is not pushed home again.</param>
    /// <param name="keepsHold">Whether the hand stays on it.</param>
    public static IEnumerator Rack(SimulatedHand hand, PLMCockingHandle part, bool leavesOpen = false, bool keepsHold = false)
    {
        var (handle, wasOpen) = (part.Grabbable!, part.EmptyOpen);
        if (hand.Held != handle)
            yield return Taking.Take(hand, handle, squeezes: wasOpen ? 1 : 2);
        if (hand.Held == handle)
        {
            yield return Slide(hand, part, isThereAndBack: part.Type == PLMCockingHandleType.Pump && !leavesOpen);
            if (keepsHold)
                yield break;
            yield return Taking.LetGo(hand);
            yield return Withdrawing.Withdraw(hand);
        }

        // A slide that was locked back runs home as soon as it is touched.
        if (wasOpen && !part.EmptyOpen)
            hand.Refusal = null;
    }

    private static IEnumerator Slide(SimulatedHand hand, PLMCockingHandle part, bool isThereAndBack)
    {
        var track = part.Transform.Parent!;
        var travel = Vector3.Distance(part.ForwardPosition, part.BackwardPosition) * NearlyAllTheWay;
        Vector3 Back() => (track.ToWorldPoint(part.BackwardPosition) - track.ToWorldPoint(part.ForwardPosition)).Normalized;
        float Travelled() => Vector3.Distance(part.Transform.LocalPosition, part.ForwardPosition);

        // The hand is a frame behind, and a slow one may be long enough for the whole way.
        var (pulled, reached) = (0f, 0f);
        hand.Go(hand.Keep(() => PlaySpace.DirectionFromWorld(Back()) * pulled), within: 0);
        for (; reached < FurthestPull && Travelled() < travel; (reached, pulled) = (pulled, pulled + Pace * Time.SteadyDelta))
        {
            // What is still shut takes another jerk.
            if (reached > Stuck && Travelled() == 0)
                pulled = 0;
            yield return null;
        }

        for (var end = pulled - FurthestPull; isThereAndBack && pulled > end && Travelled() > 0; pulled -= Pace * Time.SteadyDelta)
            yield return null;
    }
}
