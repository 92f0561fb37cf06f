using System.Collections;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>Does what a weapon asks for next to be loaded.</summary>
internal static class GuidedReloading
{
    private const float NearlyAllTheWay = 0.95f;
    private const float Patience = 1;

    /// <summary>Null when the weapon is loaded.</summary>
    public static IEnumerator? NextMovement(SimulatedHand hand, WeaponReloadController weapon)
    {
        var slot = weapon.MagazineSlotController;
        if (weapon.CurrentReloadHandler?.CurrentStep is not { } step)
        {
            var isFull = slot.BulletsInGunCount >= weapon.Firearm.WeaponStats.BulletsPerMag || !slot.HasSpareAmmo();
            return isFull ? null : Reloading.PressButton(hand.Other);
        }

        return step switch
        {
            ArcadeMagazineSocketController { Supplied: { } magazine } supply => Push(hand, magazine, supply.PathEnd),
            ProximityAmmoLoader loader when !loader.IsStepCompleted() => Bring(hand, loader),
            BulletInChamberCondition or PumpActionBulletChamberer when weapon.Gun.CockingHandle is { } handle => Pulling.Rack(
                hand, handle, Vector3.Distance(handle.ForwardPosition, handle.BackwardPosition) * NearlyAllTheWay),
            MagazineEjector when slot.MagazineController is not null => Reloading.PressButton(hand.Other),
            _ => Wait(hand, weapon, step),
        };
    }

    /// <summary>Something happens by itself.</summary>
    private static IEnumerator Wait(SimulatedHand hand, WeaponReloadController weapon, ReloadSequenceStep step)
    {
        for (var end = Time.UnscaledNow + Patience; Time.UnscaledNow < end;)
        {
            if (weapon.CurrentReloadHandler?.CurrentStep != step)
                yield break;
            yield return null;
        }

        hand.Refusal = Refusal.NoAmmunition;
    }

    private static IEnumerator Push(SimulatedHand hand, PLMMagazineController magazine, Transform end)
    {
        yield return Taking.Take(hand, magazine.Grabbable);
        if (hand.Held != magazine.Grabbable)
            yield break;

        // A little further than need be, or the last of the way would take for ever.
        var grip = end.Pose.Inverted * PlaySpace.ToWorld(hand.Pose);
        var way = end.ToLocalPoint(end.Position) - end.ToLocalPoint(magazine.Contents.Position);
        hand.Go(() => PlaySpace.FromWorld(end.Pose * (grip with { Position = grip.Position + way * 1.1f })), within: 0.3f);
        for (var late = Time.UnscaledNow + Patience; hand.Held == magazine.Grabbable && Time.UnscaledNow < late;)
            yield return null;
        if (hand.Held is not null)
            hand.Refusal = Refusal.Blocked;
        yield return Taking.LetGo(hand);
    }

    private static IEnumerator Bring(SimulatedHand hand, ProximityAmmoLoader loader)
    {
        if (hand.Held?.Get<PLMMagazineController>() is not { } held)
        {
            if (loader.Offered is { } offered)
                return Taking.Take(hand, offered.Grabbable);
            hand.Refusal = Refusal.NoAmmunition;
            return Taking.Pause(0);
        }

        return Load(hand, held, loader.Transform);
    }

    private static IEnumerator Load(SimulatedHand hand, PLMMagazineController magazine, Transform port)
    {
        const float runUp = 0.08f;
        var grip = magazine.Transform.Pose.Inverted * hand.Grabber!.Transform.Pose;
        var end = magazine.Transform.Pose.Inverted * magazine.MagazineSnapPoint.Pose;
        Pose At(float below) => port.Pose * new Pose(Vector3.Down * below) * end.Inverted * grip;
        yield return hand.Reach(() => At(runUp));
        hand.Go(() => PlaySpace.FromWorld(At(0)), within: 0.2f);
        for (var late = Time.UnscaledNow + Patience; hand.Held == magazine.Grabbable && Time.UnscaledNow < late;)
            yield return null;
        if (hand.Held is not null)
            hand.Refusal = Refusal.Blocked;
        yield return Taking.LetGo(hand);
    }
}
