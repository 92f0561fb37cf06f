using System.Collections;

namespace Verdane.Headset;

/// <summary>What keeps a hand busy without moving it.</summary>
internal static class Waiting
{
    public static IEnumerator Pause(float seconds) => While(() => true, atMost: seconds);

    /// <summary>Also for a hand that the other one's act moves as well, and that must not go about its own business meanwhile.</summary>
    public static IEnumerator While(Func<bool> goesOn, float atMost = float.PositiveInfinity)
    {
        for (var end = Time.SteadyNow + atMost; Time.SteadyNow < end && goesOn();)
            yield return null;
    }

    /// <summary>For an act that cannot even begin.</summary>
    public static IEnumerator Refuse(SimulatedHand hand, Refusal reason)
    {
        hand.Refuse(reason);
        yield break;
    }
}
