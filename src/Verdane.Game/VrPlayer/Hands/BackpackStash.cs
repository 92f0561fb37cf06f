using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Stows loot that a hand lets go of behind the player's back.</summary>
public sealed class BackpackStash : Component
{
    [Wired] internal PlayerController player;
    [Wired] internal TriggerEvents backpackTrigger;
    [Wired] internal PLMPlayerInputs inputs;
    internal float hapticsAmplitude = 0.3f;
    internal float hapticsDuration = 0.25f;

    private Routine? leftStash;
    private Routine? rightStash;

    protected override void OnStart()
    {
        backpackTrigger.onTriggerEnter += OnHandEntered;
        backpackTrigger.onTriggerExit += OnHandLeft;
    }

    private ref Routine? StashOf(PLMHandSide side)
    {
        if (side == PLMHandSide.Left)
            return ref leftStash;
        return ref rightStash;
    }

    private void OnHandEntered(Collider other)
    {
        if (!player.IsMine || other.Get<PLMHandGrabber>() is not { } hand || hand.GrabbedTarget.OrNull()?.Get<ICollectable>() is not { } loot)
            return;

        ref var stash = ref StashOf(hand.HandSide);
        stash?.Stop();
        stash = StartRoutine(Stash(hand.HandSide, loot));
        Pulse(hand.HandSide);
    }

    private void OnHandLeft(Collider other)
    {
        if (other.Get<PLMHandGrabber>() is { } hand)
            StashOf(hand.HandSide)?.Stop();
    }

    private IEnumerator<Wait> Stash(PLMHandSide side, ICollectable loot)
    {
        while (inputs.GetGripHoldActive(side))
            yield return Wait.Frame;
        loot.Collect();
        Pulse(side);
    }

    private void Pulse(PLMHandSide side) => HandsHapticController.SendHapticImpulse(side, hapticsAmplitude, hapticsDuration);
}
