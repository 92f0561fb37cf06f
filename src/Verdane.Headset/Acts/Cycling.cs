using System.Collections;

namespace Verdane.Headset;

/// <summary>Works the pump or bolt of a gun after each shot, as whoever has learnt to shoot does without a thought.</summary>
internal static class Cycling
{
    private const float Reaction = 0.25f;

    /// <summary>Whoever spins round or is pushed about can leave it half open.</summary>
    private const int MostStrokes = 3;

    /// <summary>Whether there is a spent case to throw out, or a pump to push home, which nobody leaves open on purpose.</summary>
    public static bool IsDue(SimulatedHand gunHand) =>
        gunHand.Held?.Get<PLMFirearm>() is { IsBulletChambered: false, ChambersAfterFiring: false, Ammo.HasAmmo: true } gun
        && (gun is PLMGunBase { ChamberedCasing.IsActive: true } or PLMRayCastShotgun { HasSpentShell: true }
            || Reloading.PartToWork(gun) is PLMPump { IsHome: false });

    public static IEnumerator Work(SimulatedHand hand)
    {
        if (hand.Other.Held?.Get<PLMFirearm>() is not { } gun || Reloading.PartToWork(gun) is not { } handle)
            yield break;

        // A hand on the pump leaves the gun where it is aimed.
        var isOnIt = hand.Held == handle.Grabbable;
        using var offer = isOnIt ? null : hand.Other.Offer();
        yield return Waiting.Pause(Reaction);
        for (var stroke = 0; stroke < MostStrokes && hand.Refusal is null && hand.Other.Held == gun.Grabbable && !IsLoaded(); stroke++)
            yield return Pulling.Rack(hand, handle, keepsHold: isOnIt, isDone: IsLoaded);

        bool IsLoaded() => gun.IsBulletChambered;
    }
}
