using System.Collections;

namespace Verdane.Headset;

/// <summary>Takes hold of something that slides or swings, moves it some way, and lets go.</summary>
internal static class Pulling
{
    private const float Pace = 0.7f;
    private const float FurthestPull = 0.3f;
    private const float NearlyAllTheWay = 0.95f;

    /// <summary>Works the slide, bolt or pump of a gun. What stays where it is left is pushed home again, or left open.</summary>
    public static IEnumerator Rack(SimulatedHand hand, PLMCockingHandle part, bool leavesOpen = false, bool keepsHold = false)
    {
        var track = part.Transform.Parent!;
        Vector3 Back() => (track.ToWorldPoint(part.BackwardPosition) - track.ToWorldPoint(part.ForwardPosition)).Normalized;
        var wasOpen = part.EmptyOpen;
        var travel = Vector3.Distance(part.ForwardPosition, part.BackwardPosition) * NearlyAllTheWay;
        float Travelled() => Vector3.Distance(part.Transform.LocalPosition, part.ForwardPosition);
        List<(Func<Vector3>, Func<bool>)> strokes = [(Back, () => Travelled() >= travel)];
        if (part.Type == PLMCockingHandleType.Pump && !leavesOpen)
            strokes.Add((() => -Back(), () => Travelled() <= 0));
        yield return Pull(hand, part.Grabbable!, strokes, squeezes: wasOpen ? 1 : 2, keepsHold);

        // A slide that was locked back runs home as soon as it is touched.
        if (wasOpen && !part.EmptyOpen)
            hand.Refusal = null;
    }

    private static IEnumerator Pull(
        SimulatedHand hand, PLMGrabbable handle, List<(Func<Vector3> Direction, Func<bool> IsFarEnough)> strokes,
        int squeezes, bool keepsHold = false)
    {
        // It may have hold of it already, as a hand on a pump has.
        if (hand.Held != handle)
            yield return Taking.Take(hand, handle, squeezes);
        if (hand.Held != handle)
            yield break;

        var start = PlaySpace.ToWorld(hand.Pose);
        var way = Vector3.Zero;
        hand.Go(() => PlaySpace.FromWorld(start with { Position = start.Position + way }), within: 0);
        foreach (var (direction, isFarEnough) in strokes)
        {
            var origin = way;
            while (Vector3.Distance(way, origin) < FurthestPull && !isFarEnough())
            {
                way += direction() * (Pace * Time.UnscaledDelta);
                yield return null;
            }
        }

        if (keepsHold)
            yield break;
        yield return Taking.LetGo(hand);
        yield return Freeing.Withdraw(hand);
    }
}
