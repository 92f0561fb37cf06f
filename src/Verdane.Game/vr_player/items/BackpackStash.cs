/*
 * When one of the local player's hands enters the trigger with something collectable, a routine
 * starts that waits for the hand to let go. It then collects the thing and buzzes again. A hand
 * that leaves the trigger first has its routine stopped, so nothing is taken. The dictionary holds
 * at most one routine per hand.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>The backpack on the player's back. It takes what a hand lets go of inside it.</summary>
public sealed class BackpackStash : Component
{
    private readonly Dictionary<PLMHandGrabber, Routine> stashing = [];

    [Wired] internal PlayerController player;
    [Wired] internal TriggerEvents backpackTrigger;
    internal float hapticsAmplitude = 0.3f;
    internal float hapticsDuration = 0.25f;

    protected override void OnEnable()
    {
        backpackTrigger.onTriggerEnter += OnEntered;
        backpackTrigger.onTriggerExit += OnLeft;
    }

    protected override void OnDisable()
    {
        backpackTrigger.onTriggerEnter -= OnEntered;
        backpackTrigger.onTriggerExit -= OnLeft;
        // OnEntered ignores a hand that still has an entry, so one left behind would block that
        // hand after the next enable.
        stashing.Clear();
    }

    private void OnEntered(Collider other)
    {
        if (!player.IsMine || other.Get<PLMHandGrabber>() is not { } hand || stashing.ContainsKey(hand)
            || hand.GrabbedTarget.OrNull() is not { } held || held.Get<ICollectable>() is not { } collectable)
            return;
        Buzz(hand);
        stashing[hand] = StartRoutine(Stash(hand, held, collectable));
    }

    private void OnLeft(Collider other)
    {
        if (other.Get<PLMHandGrabber>() is { } hand && stashing.Remove(hand, out var routine))
            routine.Stop();
    }

    private IEnumerator<Wait> Stash(PLMHandGrabber hand, PLMGrabbable held, ICollectable collectable)
    {
        while (hand.GrabbedTarget == held)
            yield return Wait.Frame;
        // The entry goes before the check below, so the hand can start again even if nothing is
        // collected.
        stashing.Remove(hand);
        // The thing may have been destroyed, or another hand may have taken it over.
        if (!held.Exists() || held.IsBeingHeld)
            yield break;
        collectable.Collect();
        Buzz(hand);
    }

    private void Buzz(PLMHandGrabber hand) => HandsHapticController.SendHapticImpulse(hand.HandSide, hapticsAmplitude, hapticsDuration);
}
