/*
 * Keeps the hands now inside a holster, each once, and limits how often they buzz. Enter and Leave
 * report whether the list changed, and one timer serves both hands, so a pulse in one also delays
 * the other.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>The hands that reach into a holster. They feel it when there is something for them to do.</summary>
internal sealed class HandsInHolster
{
    private readonly List<PLMHandGrabber> hands = [];
    private float nextHapticTime;

    public bool IsAny => hands.Count > 0;

    public PLMHandGrabber? Find(PLMHandSide side) => hands.Find(hand => hand.HandSide == side);

    public bool Enter(PLMHandGrabber hand)
    {
        if (hands.Contains(hand))
            return false;
        hands.Add(hand);
        return true;
    }

    public bool Leave(PLMHandGrabber hand, float hapticsCooldown)
    {
        if (!hands.Remove(hand))
            return false;
        // Adds to a wait still running: at 10, with 10.5 pending and a cooldown of 1, the next
        // pulse can come at 11.5.
        nextHapticTime = MathF.Max(nextHapticTime, Time.Now) + hapticsCooldown;
        return true;
    }

    public void Pulse(PLMHandGrabber hand, float amplitude, float duration, float cooldown)
    {
        if (Time.Now < nextHapticTime)
            return;
        HandsHapticController.SendHapticImpulse(hand.HandSide, amplitude, duration);
        nextHapticTime = Time.Now + cooldown;
    }

    public void Clear() => hands.Clear();
}
