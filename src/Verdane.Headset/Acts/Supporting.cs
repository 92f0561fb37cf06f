using System.Collections;

namespace Verdane.Headset;

/// <summary>Takes the second grip of what the other hand holds, and goes along with it until it is no longer needed.</summary>
internal static class Supporting
{
    public static IEnumerator Support(SimulatedHand hand, Func<bool> goesOn)
    {
        if (hand.Other.Held is not { HoldType: not PLMHoldType.OneHand, GrabPointsMeta.Count: > 1 } thing || hand.Grabber is not { } grabber)
            yield break;

        yield return Taking.Take(hand, thing);
        if (hand.Held != thing || hand.Other.Grabber is not { } other)
        {
            hand.Refusal = null;
            yield break;
        }

        // Both hands agree on where the thing should be, which is where the other one wants it.
        var grip = thing.Transform.Pose.Inverted * grabber.Transform.Pose;
        var held = other.Transform.Pose.Inverted * thing.Transform.Pose;
        hand.Go(() => hand.Other.Pose * held * grip, within: 0.1f);
        while (goesOn() && hand.Held == thing && hand.Other.Held == thing)
            yield return null;
        yield return Taking.LetGo(hand);
        yield return Freeing.Withdraw(hand);
    }
}
