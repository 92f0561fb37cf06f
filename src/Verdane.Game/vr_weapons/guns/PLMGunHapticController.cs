/*
 * Each shot sends a short pulse to every hand on the gun, but only on the peer that owns the item.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Game.VrWeapons;

/// <summary>Lets the hands on a gun feel it fire.</summary>
public sealed class PLMGunHapticController : Component
{
    internal float hapticAmplitude = 0.7f;
    internal float hapticDuration = 0.05f;
    [Wired] internal PLMGunBase plmGun;
    [Wired] internal ItemBehavior itemBehavior;

    protected override void OnEnable() => plmGun.InvokeFiredEffects.Add(OnFired);

    protected override void OnDisable() => plmGun.InvokeFiredEffects.Remove(OnFired);

    private void OnFired()
    {
        if (!itemBehavior.IsOwnedLocally)
            return;
        // Two hands on the gun both get the pulse; with none on it, nothing is sent.
        foreach (var hand in plmGun.Grabbable.HandGrabbers)
            HandsHapticController.SendHapticImpulse(hand.HandSide, hapticAmplitude, hapticDuration);
    }
}
