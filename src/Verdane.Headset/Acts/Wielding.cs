using System.Collections;

namespace Verdane.Headset;

/// <summary>Uses things that take more than a trigger: bows, food and what is thrown.</summary>
internal static class Wielding
{
    public static bool Suits(SimulatedHand hand) => HasBow(hand) || Gear.IsFood(hand.Held) || Gear.IsThrowable(hand.Held);

    /// <param name="hand">The hand that uses what it holds, or that is free for what the other holds.</param>
    /// <param name="goesOn">For how long the player wants it.</param>
    public static IEnumerator Use(SimulatedHand hand, Func<bool> goesOn) =>
        HasBow(hand) ? Drawing.Draw(hand, goesOn)
        : Gear.IsFood(hand.Held) ? Consuming.Consume(hand, goesOn)
        : Throwing.ThrowOneOfMany(hand, hand.Sight.Point);

    public static bool HasBow(SimulatedHand hand) => (hand.Held is null || Gear.IsArrow(hand.Held)) && Gear.IsBow(hand.Other.Held);
}
