using System.Collections;

namespace Verdane.Headset;

/// <summary>Points at what the player looks at, and holds the button that uses it.</summary>
internal static class Using
{
    private const float Patience = 0.1f;

    /// <summary>How long a hand that has just been raised points at a thing before that answers.</summary>
    private const float LongestPause = 0.4f;
    private const float AFewStepsAway = 6.5f;
    private const float LongestWalk = 4;

    /// <summary>Whatever is offered is so from further away. In slow frames the player would else end up in somebody's face.</summary>
    private const float Nearest = 0.6f;

    private static Action? Offer => PlaySpace.Player?.Get<PlayerInteracter>()?.Offer;

    private static bool IsOffered => Offer is not null;

    public static IEnumerator Use(SimulatedHand hand, Func<bool> goesOn)
    {
        // A detector has to stay over what it has found, so the other hand does it.
        if (hand is { Held: { } held, Sight.Thing: { } thing, Other: { Held: null, IsBusy: false } other } && RodHold.IsRod(held))
        {
            other.Take(thing);
            yield break;
        }

        // Many things only answer to a hand that points at them.
        var offered = (Offer?.Target as DistanceInteractController)?.Offered;
        hand.Go(() => Pointing.Find(hand), within: 0.2f);
        yield return WalkUp(hand);
        while (!hand.HasArrived)
            yield return null;
        yield return Waiting.Pause(Patience);

        // Whoever looks past what was offered, as over a fire, means it all the same.
        if (!IsOffered && offered is { IsLive: true })
            yield return hand.Move(() => Pointing.Find(hand, offered.Transform.Position), within: 0.2f);
        yield return Waiting.While(
            () => (Gear.IsGun(hand.Held) || hand.Sight.IsOnUsable || offered is not null) && !IsOffered, atMost: LongestPause);

        if (hand.Sight.IsOnUsable && !IsOffered)
            hand.Refusal = Refusal.OutOfReach;

        // With nothing to use, the same button would drop the gun's magazine.
        if (Gear.IsGun(hand.Held) && !IsOffered)
            yield break;

        try
        {
            hand.Fingers.Primary = true;
            yield return Waiting.Pause(Patience);
            while (goesOn())
                yield return null;
        }
        finally
        {
            hand.Fingers.Primary = false;
        }
    }

    /// <summary>To somebody who is looked at from a little too far away to talk, or to a thing.</summary>
    private static IEnumerator WalkUp(SimulatedHand hand)
    {
        for (var end = Time.SteadyNow + LongestWalk; !IsOffered && hand.Sight.IsOnOffer(AFewStepsAway) && Time.SteadyNow < end;)
        {
            var way = (hand.Sight.Point - hand.Head.LineOfSight.Origin).Flat;
            hand.StepsTo = hand.Sight.Point - way.Normalized * MathF.Min(way.Length(), Nearest);
            yield return null;
        }

        hand.StepsTo = null;
    }
}
