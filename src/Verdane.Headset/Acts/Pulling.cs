using System.Collections;

namespace Verdane.Headset;

/// <summary>Takes hold of something that slides or swings, moves it some way, and lets go.</summary>
internal static class Pulling
{
    private const float Pace = 0.6f;

    /// <param name="hand">The hand that pulls.</param>
    /// <param name="handle">What it takes hold of.</param>
    /// <param name="way">How far and where to the hand goes, in the world, asked once it has hold.</param>
    public static IEnumerator Pull(SimulatedHand hand, PLMGrabbable handle, Func<Vector3> way)
    {
        yield return Taking.Take(hand, handle);
        if (hand.Held != handle)
            yield break;

        var start = PlaySpace.ToWorld(hand.Pose);
        var pull = way();
        yield return hand.Reach(() => start with { Position = start.Position + pull }, within: 0.1f + pull.Length() / Pace);
        yield return Taking.LetGo(hand);
    }

    /// <summary>Works the slide, bolt or pump of a gun: the hand goes further than the part does.</summary>
    public static IEnumerator Rack(SimulatedHand hand, PLMCockingHandle part, float travel)
    {
        const float handShare = 10;
        return Pull(hand, part.Grabbable!, () =>
        {
            var track = part.Transform.Parent!;
            var back = (track.ToWorldPoint(part.BackwardPosition) - track.ToWorldPoint(part.ForwardPosition)).Normalized;
            return back * (travel / (part.Difficulty * handShare));
        });
    }
}
