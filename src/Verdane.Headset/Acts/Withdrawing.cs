using System.Collections;

namespace Verdane.Headset;

/// <summary>Takes an open hand off what it has worked on.</summary>
internal static class Withdrawing
{
    /// <summary>Lifts it off and clears the thing on the hand's own side, or it would press that down on its way home.</summary>
    public static IEnumerator Withdraw(SimulatedHand hand)
    {
        yield return hand.Move(hand.Keep(() => Vector3.Up * 0.06f), within: 0.08f);
        yield return hand.Move(hand.Keep(() => hand.Head.Trunk.Rotation * hand.Mirrored(Vector3.Right * 0.22f)), within: 0.2f);
    }
}
