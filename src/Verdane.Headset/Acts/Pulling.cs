using System.Collections;

namespace Verdane.Headset;

/// <summary>Takes hold of something that slides or swings, moves it some way, and lets go.</summary>
internal static class Pulling
{
    private const float Pace = 0.7f;
    private const float FurthestPull = 0.3f;

    /// <param name="hand">The hand that pulls.</param>
    /// <param name="handle">What it takes hold of.</param>
    /// <param name="direction">Where to, in the world.</param>
    /// <param name="isFarEnough">Asked all the way, since what is pulled may give way.</param>
    public static IEnumerator Pull(SimulatedHand hand, PLMGrabbable handle, Func<Vector3> direction, Func<bool> isFarEnough)
    {
        yield return Taking.Take(hand, handle);
        if (hand.Held != handle)
            yield break;

        var start = PlaySpace.ToWorld(hand.Pose);
        var way = Vector3.Zero;
        hand.Go(() => PlaySpace.FromWorld(start with { Position = start.Position + way }), within: 0);
        while (way.Length() < FurthestPull && !isFarEnough())
        {
            way += direction() * (Pace * Time.UnscaledDelta);
            yield return null;
        }

        yield return Taking.LetGo(hand);
        yield return Freeing.Withdraw(hand);
    }

    /// <summary>Works the slide, bolt or pump of a gun, and a pump forwards again as well.</summary>
    public static IEnumerator Rack(SimulatedHand hand, PLMCockingHandle part, float travel)
    {
        var track = part.Transform.Parent!;
        Vector3 Back() => (track.ToWorldPoint(part.BackwardPosition) - track.ToWorldPoint(part.ForwardPosition)).Normalized;
        var wasOpen = part.EmptyOpen;
        float Travelled() => Vector3.Distance(part.Transform.LocalPosition, part.ForwardPosition);
        yield return Pull(hand, part.Grabbable!, Back, () => Travelled() >= travel);

        // A slide that was locked back runs home as soon as it is touched.
        if (wasOpen && !part.EmptyOpen)
            hand.Refusal = null;
        if (part.Type == PLMCockingHandleType.Pump && hand.Refusal is null)
            yield return Pull(hand, part.Grabbable!, () => -Back(), () => Travelled() <= 0);
    }
}
