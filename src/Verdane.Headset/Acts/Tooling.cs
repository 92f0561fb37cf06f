using System.Collections;

namespace Verdane.Headset;

/// <summary>What a hand does with a tool, and with a button before it, when the player clicks.</summary>
internal static class Tooling
{
    /// <summary>The hand that a click is for: the better one, unless the other has more to do with what the two hold.</summary>
    public static SimulatedHand HandFor(SimulatedHand main) => IsForOther(main) ? main.Other : main;

    /// <summary>The key's hint, or null if there is nothing of the kind to do.</summary>
    public static Hint? WhatFor(SimulatedHand hand) =>
        hand.Held is null ? WhatForEmpty(hand)
        : Lighting.LighterIn(hand) is not null ? Hint.Light
        : Pouring.CanIn(hand) is not null ? Hint.Pour
        : Skewering.SkewerIn(hand) is { AttachedItem: null } ? Hint.Skewer
        : Skewering.FindFire(hand) is not null ? Hint.Roast
        : Skewering.IsFoodForFire(hand) ? Hint.Skewer
        : Fishing.RodIn(hand) is { } rod ? Fishing.WhatFor(rod)
        : null;

    /// <param name="hand">The hand that holds the tool. It needs the other one to reel in.</param>
    /// <param name="goesOn">For how long the player wants it.</param>
    public static void Use(SimulatedHand hand, Func<bool> goesOn)
    {
        if (Fishing.RodIn(hand) is { IsFishing: true } line)
        {
            if (!hand.Other.IsBusy)
                hand.Other.Do(Fishing.Reel(hand.Other, line, goesOn));
        }
        else if (!hand.IsBusy && Find(hand, goesOn) is { } act)
        {
            hand.Do(act);
        }
    }

    private static bool IsForOther(SimulatedHand main)
    {
        var (held, other) = (main.Held, main.Other);

        // It is the hand without the bow that draws it.
        if (Gear.IsBow(held))
            return true;
        if (Lighting.LighterIn(other) is not null)
            return Gear.IsTorch(held) || (held is null && WhatFor(main) is null);
        if (Skewering.SkewerIn(other) is not null)
            return Skewering.IsRaw(held) || (held is null && WhatFor(main) is null && WhatFor(other) is not null);

        // A button is for the hand that is free to press it.
        return held is not null && other.Held is null && main.Sight.IsButtonClose && WhatFor(main) is null;
    }

    /// <summary>A hand that could draw the other's bow does nothing else, unless a button is close.</summary>
    private static Hint? WhatForEmpty(SimulatedHand hand) =>
        Gear.IsBow(hand.Other.Held) && !hand.Sight.IsButtonClose ? null
        : hand.Sight.Button is not null ? Hint.Press
        : hand.Sight.Pad is not null ? Hint.Strike
        : null;

    private static IEnumerator? Find(SimulatedHand hand, Func<bool> goesOn) =>
        hand.Held is null
            ? hand.Sight.Button is { } button ? Pressing.Press(hand, button)
            : hand.Sight.Pad is { } pad ? Punching.Punch(hand, pad, goesOn) : null
        : Lighting.LighterIn(hand) is { } lighter ? Lighting.Light(hand, lighter, goesOn)
        : Pouring.CanIn(hand) is { } can ? Pouring.Pour(hand, can, goesOn)
        : Skewering.SkewerIn(hand) is { } skewer
            ? Skewering.FindFire(hand) is { } fire ? Skewering.HoldOver(hand, skewer, fire) : Skewering.Take(hand, skewer)
        : Skewering.IsFoodForFire(hand) ? Waiting.Refuse(hand, Refusal.NoSkewer)
        : Fishing.RodIn(hand) is { } rod ? Fishing.Cast(hand, rod)
        : null;
}
