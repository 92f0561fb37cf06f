using System.Collections;

namespace Verdane.Headset;

/// <summary>Takes the second grip of what the other hand holds, and goes along with it until it is no longer needed.</summary>
internal static class Supporting
{
    public static IEnumerator Support(SimulatedHand hand, Func<bool> goesOn)
    {
        if (hand.Other.Held is not { } thing || SecondGripOf(thing) is not { } part)
            yield break;

        // Both hands agree on where the thing should be, which is where the other one wants it.
        var held = hand.Other.PlaceOnHeld.Inverted;
        while (goesOn())
        {
            if (hand.Other.HasGunUp)
            {
                if (hand.Held == part)
                    yield return Taking.LetGo(hand);
                yield return null;
                continue;
            }

            if (hand.Held != part)
                yield return Taking.Take(hand, part);
            if (hand.Held != part)
            {
                hand.ClearRefusal();
                yield break;
            }

            var grip = thing.Transform.Pose.Inverted * part.Transform.Pose * hand.PlaceOnHeld;
            hand.Go(() => hand.Other.Pose * held * grip, within: 0.1f);
            while (goesOn() && hand.Held == part && hand.Other.Held == thing && !Cycling.IsDue(hand.Other) && !hand.Other.HasGunUp)
                yield return null;
            if (hand.Other.HasGunUp)
                continue;
            if (!Cycling.IsDue(hand.Other))
                break;
            if (part != thing.Get<PLMGunBase>()?.CockingHandle?.Grabbable)
                yield return Taking.LetGo(hand);
            yield return Cycling.Work(hand);
        }

        yield return Taking.LetGo(hand);
        yield return Withdrawing.Withdraw(hand);
    }

    /// <summary>The fore-end or the pump of a long gun, or the further grip that a thing has itself.</summary>
    private static PLMGrabbable? SecondGripOf(PLMGrabbable thing)
    {
        if (thing.Get<PLMGunBase>() is { } gun)
            return gun.StabilizerGrabbable ?? (gun.CockingHandle is PLMPump pump ? pump.Grabbable : null);
        return thing is { HoldType: not PLMHoldType.OneHand, GrabPointsMeta.Count: > 1 } ? thing : null;
    }
}
