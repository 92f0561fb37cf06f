using System.Collections;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>Reloads the gun in the other hand, one movement at a time: the old magazine out, a new one in, the slide back.</summary>
internal static class Reloading
{
    private const float AFewSteps = 4;

    /// <param name="hand">The free hand, which does the work.</param>
    /// <param name="goesOn">Asked after each movement whether to do the next as well.</param>
    public static IEnumerator Reload(SimulatedHand hand, Func<bool> goesOn)
    {
        if (hand.Other.Held?.Object.Get<PLMFirearm>() is not { } gun)
            yield break;

        using var offer = hand.Other.Offer();

        // What was found would fall from the hand unseen, and a canteen keep it from its work.
        if (hand is { Held: { } held, IsHelping: false } && !Gear.IsAmmunition(held) && NextMovement(hand, gun) is not null
            && Stowing.PutAway(hand, held) is { } clearing)
        {
            yield return clearing;
        }

        do
        {
            if (NextMovement(hand, gun) is not { } movement)
                yield break;
            yield return movement;
        }
        while (hand.Refusal is null && goesOn());
    }

    public static PLMCockingHandle? PartToWork(PLMFirearm gun) => (gun as PLMGunBase)?.CockingHandle ?? (gun as PLMRayCastGun)?.CockingHandle;

    /// <summary>Once the gun is turned aside. Ahead, the same button uses what it points at.</summary>
    public static IEnumerator PressButton(SimulatedHand gunHand)
    {
        yield return null;
        while (!gunHand.HasArrived)
            yield return null;

        try
        {
            gunHand.IsPressing = true;
            yield return Waiting.Pause(0.12f);
            gunHand.Fingers.Primary = true;
            yield return Waiting.Pause(0.12f);
        }
        finally
        {
            gunHand.Fingers.Primary = gunHand.IsPressing = false;
        }
    }

    /// <summary>Null when the gun is ready to fire.</summary>
    private static IEnumerator? NextMovement(SimulatedHand hand, PLMFirearm gun)
    {
        if (gun.Get<WeaponReloadController>() is { } guided)
            return GuidedReloading.NextMovement(hand, guided);

        var isEmpty = gun.Ammo.OrNull() is not { HasAmmo: true };
        if (isEmpty && gun.AmmoSocket?.GrabbedTarget.OrNull() is not null)
            return DropMagazine(hand.Other, gun);
        if (isEmpty && gun.AmmoSocket is { } well)
            return hand.Held is null ? TakeMagazine(hand, gun) : Fitting.PutInto(hand, well);
        return gun is { RequiresChamberedBullet: true, IsBulletChambered: false } && PartToWork(gun) is { } handle
            ? Pulling.Rack(hand, handle)
            : null;
    }

    private static IEnumerator DropMagazine(SimulatedHand gunHand, PLMFirearm gun)
    {
        yield return PressButton(gunHand);
        yield return Waiting.While(() => gun.AmmoSocket!.IsGrabbing, atMost: 0.5f);
        if (gun.AmmoSocket!.IsGrabbing)
            gunHand.Other.Refuse(Refusal.Blocked);
    }

    private static IEnumerator TakeMagazine(SimulatedHand hand, PLMFirearm gun)
    {
        var (nearest, least, isInDrawer) = (default(PLMGrabbable), float.PositiveInfinity, false);
        foreach (var ammo in Stage.FindAll<PLMAmmo>())
        {
            if (!ammo.HasAmmo || ammo.Get<PLMGrabbable>() is not { CanBeGrabbed: true, IsHandGrabbed: false } magazine
                || magazine.Socketable is null || !gun.AmmoSocket!.IsValid(magazine)
                || magazine.Socket is PLMMagazineSocket)
                continue;

            var distance = Vector3.Distance(magazine.Transform.Position, gun.Transform.Position);
            if (!hand.Sight.Sees(magazine))
                isInDrawer |= distance < AFewSteps && magazine.GetInParents<PLMPhysicsDrawer>() is not null;
            else if (distance < least)
                (nearest, least) = (magazine, distance);
        }

        if (nearest is not null)
            return Taking.Take(hand, nearest);
        return Waiting.Refuse(hand, isInDrawer ? Refusal.AmmunitionInDrawer : Refusal.NoAmmunition);
    }
}
