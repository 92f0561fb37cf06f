/*
 * Turns events of a gun into pulses in the hands that hold it. A shot gives the strong pulse,
 * while the cocking handle and ammunition landing in the socket give a weaker, shorter one. The
 * handlers added in OnEnable are taken off in OnDisable, so the two lists must stay alike.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>Lets the hands on a gun feel it fire, and its parts click.</summary>
public sealed class PLMGunHapticController : Component
{
    internal float hapticAmplitude = 0.7f;
    internal float hapticDuration = 0.05f;
    internal float supplementaryHapticsAmplitude = 0.15f;
    internal float supplementaryHapticsDuration = 0.03f;
    [Wired] internal PLMGunBase plmGun;
    [Wired] internal ItemBehavior itemBehavior;
    internal PLMGrabberBase? ammoSocket;

    public static void SendHaptic(PLMHandGrabber hand, float amplitude, float duration) =>
        HandsHapticController.SendHapticImpulse(hand.HandSide, amplitude, duration);

    protected override void OnEnable()
    {
        plmGun.InvokeFiredEffects.Add(OnFired);
        plmGun.CockingHandle?.EjectReached.Add(OnMechanics);
        plmGun.CockingHandle?.ChamberRound.Add(OnMechanics);
        ammoSocket?.Grabbed.Add(OnLoaded);
    }

    protected override void OnDisable()
    {
        plmGun.InvokeFiredEffects.Remove(OnFired);
        plmGun.CockingHandle?.EjectReached.Remove(OnMechanics);
        plmGun.CockingHandle?.ChamberRound.Remove(OnMechanics);
        ammoSocket?.Grabbed.Remove(OnLoaded);
    }

    private void OnFired() => Pulse(hapticAmplitude, hapticDuration);

    private void OnMechanics() => Pulse(supplementaryHapticsAmplitude, supplementaryHapticsDuration);

    private void OnLoaded(PLMGrabberBase socket, PLMGrabbable ammo) => OnMechanics();

    private void Pulse(float amplitude, float duration)
    {
        // The events may come on a gun that is not owned locally, and its hands get no pulse from
        // here.
        if (!itemBehavior.IsOwnedLocally)
            return;
        foreach (var hand in plmGun.Grabbable.HandGrabbers)
            SendHaptic(hand, amplitude, duration);
        // A gun without a fore-end has no more hands to reach, so the grip's hands are served
        // first.
        if (plmGun.StabilizerGrabbable is not { } fore)
            return;
        foreach (var hand in fore.HandGrabbers)
            SendHaptic(hand, amplitude, duration);
    }
}
