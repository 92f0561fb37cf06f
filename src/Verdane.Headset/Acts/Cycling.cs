using System.Collections;

namespace Verdane.Headset;

/// <summary>Works the pump or bolt of a gun after each shot, as whoever has learnt to shoot does without a thought.</summary>
internal static class Cycling
{
    private const float Reaction = 0.25f;

    public static bool IsDue(SimulatedHand gunHand) =>
        gunHand.Held?.Get<PLMFirearm>() is { IsBulletChambered: false, ChambersAfterFiring: false, Ammo.HasAmmo: true } gun
        && gun is PLMGunBase { ChamberedCasing.IsActive: true } or PLMRayCastShotgun { HasSpentShell: true };

    public static IEnumerator Work(SimulatedHand hand)
    {
        if (hand.Other.Held?.Get<PLMFirearm>() is not { } gun || Reloading.PartToWork(gun) is not { } handle)
            yield break;

        // A hand on the pump leaves the gun where it is aimed.
        var isOnIt = hand.Held == handle.Grabbable;
        hand.Other.IsOffering = !isOnIt;
        try
        {
            yield return Waiting.Pause(Reaction);
            yield return Pulling.Rack(hand, handle, keepsHold: isOnIt);
        }
        finally
        {
            hand.Other.IsOffering = false;
        }
    }
}
