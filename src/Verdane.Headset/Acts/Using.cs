using System.Collections;

namespace Verdane.Headset;

/// <summary>Points at what the player looks at, and holds the button that uses it.</summary>
internal static class Using
{
    private const float Patience = 0.1f;

    public static IEnumerator Use(SimulatedHand hand, Func<bool> goesOn)
    {
        // A detector has to stay over what it has found, so the other hand does it.
        if (hand is { Held: { } held, Sight.Thing: { } thing, Other: { Held: null, IsBusy: false } other } && RodHold.IsRod(held))
        {
            other.Take(thing);
            yield break;
        }

        hand.Go(() => Pointing.Find(hand), within: 0.2f);
        while (!hand.HasArrived)
            yield return null;
        yield return Taking.Pause(Patience);

        // With nothing to use, the same button would drop the gun's magazine.
        if (Gear.IsGun(hand.Held) && PlaySpace.Player?.Get<PlayerInteracter>() is not { Offer: not null })
            yield break;

        try
        {
            hand.PrimaryWish = true;
            yield return Taking.Pause(Patience);
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.PrimaryWish = false;
        }
    }
}
