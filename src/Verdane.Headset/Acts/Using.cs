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

    /// <summary>From where nearly everything can be used, be it over a counter.</summary>
    private const float NearEnough = 2;

    /// <summary>In degrees. Somebody who is led round a thing looks past the other for a while.</summary>
    private const float LookingAway = 50;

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
        yield return hand.Move(() => Pointing.Find(hand), within: 0.2f);
        yield return Waiting.Pause(Patience);

        // Whoever looks past what was offered, as over a fire, means it all the same.
        if (!IsOffered && offered is { IsLive: true })
            yield return hand.Move(() => Pointing.Find(hand, offered.Transform.Position), within: 0.2f);
        yield return Waiting.While(
            () => !IsOffered && (hand.Sight.IsOnUsable || offered is not null || hand.Sight.FindOffer(NearEnough) is not null),
            atMost: LongestPause);
        yield return WalkUp(hand);

        if (hand.Sight is { IsOnUsable: true } or { IsShortOfUsable: true } && !IsOffered)
            hand.Refuse(Refusal.OutOfReach);

        // With nothing to use, the same button would drop the gun's magazine.
        if (Gear.IsGun(hand.Held) && !IsOffered)
            yield break;

        hand.Fingers.Primary = true;
        yield return Waiting.Pause(Patience);
        while (goesOn() && !Panel.IsOpen)
            yield return null;
        hand.Fingers.Primary = false;
    }

    /// <summary>To somebody who is looked at from a little too far away to talk, or to a thing.</summary>
    private static IEnumerator WalkUp(SimulatedHand hand)
    {
        if (IsOffered)
            yield break;

        if (hand.Sight.FindOffer(AFewStepsAway) is not { } offer)
        {
            // Whoever turns round what they hold wants nothing from afar.
            if (hand.Sight.FindOffer(Sight.FurthestWanted) is not null && hand.Held?.Object.Get<PLMGrabPointSwapper>() is null)
                hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        // Along a fence the player would only be dragged sideways.
        if (!new WayRound(NearEnough).IsShort(offer))
        {
            hand.Refuse(Refusal.OutOfReach);
            yield break;
        }

        Vector3 Way() => (offer - hand.Head.LineOfSight.Origin).Flat;
        yield return Approaching.Walk(
            hand,
            () => offer - Way().Normalized * MathF.Min(Way().Length(), Nearest),
            () => IsOffered || Vector3.Angle(hand.Head.LineOfSight.Direction.Flat, Way()) > LookingAway,
            atMost: LongestWalk,
            NearEnough - Nearest);
    }
}
