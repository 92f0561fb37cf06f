using System.Collections;

namespace Verdane.Headset;

/// <summary>What a hand does with a tool, and with a button before it, when the player clicks.</summary>
internal static class Tooling
{
    /// <summary>
    /// The hand that a click is for: the better one, unless that has nothing to do, or a torch, and the other a lighter, or it is full before
    /// a button that the other could press. Raw food is for the skewer in the other, and a bow for the hand that draws it.
    /// </summary>
    public static SimulatedHand HandFor(SimulatedHand main)
    {
        var (held, other) = (main.Held, main.Other);
        if (Gear.IsBow(held))
            return other;
        var isOtherMeant = Lighting.LighterIn(other) is not null
            ? Gear.IsTorch(held) || (held is null && WhatFor(main) is null)
            : Skewering.SkewerIn(other) is not null
            ? Skewering.IsRaw(held) || (held is null && WhatFor(main) is null && WhatFor(other) is not null)
            : held is not null && other.Held is null && main.Sight.IsButtonClose && WhatFor(main) is null;
        return isOtherMeant ? other : main;
    }

    /// <summary>The key's hint, or null if there is nothing of the kind to do.</summary>
    public static Hint? WhatFor(SimulatedHand hand) =>
        hand.Held is null && Gear.IsBow(hand.Other.Held) && !hand.Sight.IsButtonClose ? null
        : hand.Held is null ? hand.Sight.Button is not null ? Hint.Press : hand.Sight.Pad is not null ? Hint.Strike : null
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
