using System.Collections;

namespace Verdane.Headset;

/// <summary>Works the slide, bolt or pump of a gun that the other hand holds.</summary>
internal static class Pulling
{
    private const float Pace = 0.7f;
    private const float FurthestPull = 0.3f;
    private const float NearlyAllTheWay = 0.95f;

    /// <summary>How far the hand pulls at what stays shut before it tries again, and how much further each time until it gives up.</summary>
    private const float FirstJerk = 0.05f;
    private const float JerkGrowth = 3;

    /// <param name="hand">The hand that does.</param>
    /// <param name="part">What it takes hold of, unless it has it already, as a hand on a pump does.</param>
    /// <param name="leavesOpen">Whether a part that stays where it is left is not pushed home again.</param>
    /// <param name="keepsHold">Whether the hand stays on it.</param>
    /// <param name="isDone">Whether there is nothing left to pull for, as a gun that is swung about can work its own pump.</param>
    public static IEnumerator Rack(
        SimulatedHand hand, PLMCockingHandle part, bool leavesOpen = false, bool keepsHold = false, Func<bool>? isDone = null)
    {
        var (handle, wasOpen) = (part.Grabbable!, part.EmptyOpen);
        if (hand.Held != handle)
            yield return Taking.Take(hand, handle, squeezes: wasOpen ? 1 : 2);
        if (hand.Held == handle)
        {
            yield return Slide(hand, part, part.Type == PLMCockingHandleType.Pump && !leavesOpen, isDone);
            if (keepsHold)
                yield break;
            yield return Taking.LetGo(hand);
            yield return Withdrawing.Withdraw(hand);
        }

        // A slide that was locked back runs home as soon as it is touched.
        if (wasOpen && !part.EmptyOpen)
            hand.ClearRefusal();
    }

    private static IEnumerator Slide(SimulatedHand hand, PLMCockingHandle part, bool isThereAndBack, Func<bool>? isDone)
    {
        var track = part.Transform.Parent!;
        var travel = Vector3.Distance(part.ForwardPosition, part.BackwardPosition) * NearlyAllTheWay;
        Vector3 Back() => (track.ToWorldPoint(part.BackwardPosition) - track.ToWorldPoint(part.ForwardPosition)).Normalized;
        float Travelled() => Vector3.Distance(part.Transform.LocalPosition, part.ForwardPosition);
        bool IsHeld() => hand.Held.OrNull() == part.Grabbable;

        // The hand is a frame behind, and a slow one may be long enough for the whole way.
        var (pulled, reached, jerk) = (0f, 0f, FirstJerk);
        hand.Go(hand.Keep(() => PlaySpace.DirectionFromWorld(Back()) * pulled), within: 0);
        for (; IsHeld() && reached < FurthestPull && Travelled() < travel; (reached, pulled) = (pulled, pulled + Pace * Time.SteadyDelta))
        {
            if (isDone?.Invoke() == true)
                break;

            // What is still shut takes another jerk. It may also be that the gun has swung ahead of the hand, which then has further to go.
            if (reached > jerk && Travelled() == 0)
                (pulled, jerk) = (0, jerk * JerkGrowth);
            yield return null;
        }

        if (IsHeld() && Travelled() == 0 && isDone?.Invoke() != true)
            hand.Refuse(Refusal.Blocked);

        // For the same reason it may be home only when the hand is well past where it began.
        for (; isThereAndBack && IsHeld() && pulled > -FurthestPull && (pulled > 0 || Travelled() > 0); pulled -= Pace * Time.SteadyDelta)
            yield return null;
    }
}
