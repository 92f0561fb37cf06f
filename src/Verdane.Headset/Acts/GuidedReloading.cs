using System.Collections;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Headset;

/// <summary>Does what a weapon asks for next to be loaded.</summary>
internal static class GuidedReloading
{
    private const float Patience = 1;

    /// <summary>What slides along a path stops at its end by itself, but a gun that is swung about meanwhile comes after the hand.</summary>
    private const float Overshoot = 0.05f;

    /// <summary>Whether there is anything to do before the weapon holds as much as it can.</summary>
    public static bool IsOfUse(WeaponReloadController weapon)
    {
        var slot = weapon.MagazineSlotController;
        var isUnfinished = weapon.CurrentReloadHandler?.CurrentStep is not null;
        return slot.HasSpareAmmo()
            ? isUnfinished || TakesMore(weapon) || weapon.GetInChildren<ProximityAmmoLoader>() is { TakesMore: true }
            : isUnfinished && slot.BulletsInGunCount > 0;
    }

    /// <summary>Null when the weapon is loaded.</summary>
    public static IEnumerator? NextMovement(SimulatedHand hand, WeaponReloadController weapon)
    {
        var step = weapon.CurrentReloadHandler?.CurrentStep;
        if (PortForAnotherRound(weapon, step) is { } port)
            return Bring(hand, weapon, port);
        if (step is null)
            return TakesMore(weapon) ? Reloading.PressButton(hand.Other) : null;

        return step switch
        {
            ArcadeMagazineSocketController { Supplied: { } magazine } supply => Push(hand, magazine, supply),
            ProximityAmmoLoader loader when !loader.IsStepCompleted() => Bring(hand, weapon, loader),
            OpenBoltCondition when weapon.Gun.CockingHandle is { } bolt => Pulling.Rack(hand, bolt, leavesOpen: true),

            // With a round in the chamber it would throw that out.
            BulletInChamberCondition or PumpActionBulletChamberer when !step.IsStepCompleted() && weapon.Gun.CockingHandle is { } handle =>
                Pulling.Rack(hand, handle, isDone: step.IsStepCompleted),
            RevolverChamberCloser { Chamber: var drum } => Swing(
                hand, drum.Grabbable, () => drum.Hinge, () => drum.IsChamberClosed, closeness: 0.35f),
            BreakActionBarrelCloser { Barrels: var barrels } => Swing(
                hand, barrels.Grabbable, () => new Pose(PlaySpace.ToWorld(hand.Other.Pose).Position, barrels.Hinge.Rotation),
                () => barrels.IsChamberClosed),
            MagazineEjector when weapon.MagazineSlotController.MagazineController is not null => Reloading.PressButton(hand.Other),
            WeaponChamberOpener when !step.IsStepCompleted() => Reloading.PressButton(hand.Other),
            _ => Wait(hand, weapon, step),
        };
    }

    /// <summary>
    /// Where one more loose round goes in before anything else happens: into a gun that could fire already but isn't full, or past a pump that
    /// stands open.
    /// </summary>
    private static ProximityAmmoLoader? PortForAnotherRound(WeaponReloadController weapon, ReloadSequenceStep? step)
    {
        var isReady = step is null || (step is PumpActionBulletChamberer && weapon.Gun.CockingHandle!.IsEjectReached);
        return isReady && weapon.MagazineSlotController.HasSpareAmmo()
            && weapon.GetInChildren<ProximityAmmoLoader>() is { TakesMore: true } port ? port : null;
    }

    private static bool TakesMore(WeaponReloadController weapon) => weapon.MagazineSlotController.HasSpareAmmo()
        && weapon.MagazineSlotController.BulletsInGunCount < weapon.Firearm.WeaponStats.BulletsPerMag;

    /// <summary>Something happens by itself.</summary>
    private static IEnumerator Wait(SimulatedHand hand, WeaponReloadController weapon, ReloadSequenceStep step)
    {
        bool IsCurrent() => weapon.CurrentReloadHandler?.CurrentStep == step;

        yield return Waiting.While(IsCurrent, atMost: Patience);
        if (IsCurrent())
            hand.Refuse(Refusal.NoAmmunition);
    }

    private static IEnumerator Push(SimulatedHand hand, PLMMagazineController magazine, ArcadeMagazineSocketController supply)
    {
        yield return Taking.Take(hand, magazine.Grabbable);
        if (hand.Held != magazine.Grabbable)
            yield break;

        for (var leg = supply.NextPoint; ; leg = supply.NextPoint)
        {
            var gun = supply.PathEnd;
            var grip = gun.Pose.Inverted * PlaySpace.ToWorld(hand.Pose);
            var way = gun.Pose.Inverted * leg.Position - gun.Pose.Inverted * magazine.Contents.Position;
            way += way.Normalized * Overshoot;
            hand.Go(() => PlaySpace.FromWorld(gun.Pose * (grip with { Position = grip.Position + way })), within: 0.3f);
            yield return Waiting.While(() => hand.Held == magazine.Grabbable && supply.NextPoint == leg, atMost: Patience);
            if (hand.Held != magazine.Grabbable || supply.NextPoint == leg)
                break;
        }

        yield return UntilTaken(hand, magazine.Grabbable);

        // The rounds of a clip follow by themselves.
        yield return Waiting.While(() => supply.Supplied == magazine, atMost: Patience);
    }

    /// <summary>From the pouch to the gun.</summary>
    private static IEnumerator Bring(SimulatedHand hand, WeaponReloadController weapon, ProximityAmmoLoader loader)
    {
        if (hand.Held?.Get<PLMMagazineController>() is { } held)
            return Load(hand, held, loader.Transform);

        var isDominant = weapon.PlayerController?.DominantHandGrabber == hand.Other.Grabber;
        var pouch = weapon.PlayerController?.Get<PlayerHoldersController>()?.GetAmmoContainer(weapon.Firearm.AdditionalType, isDominant);
        if (pouch?.AmmoObject?.Get<PLMGrabbable>() is { } offered)
            return Taking.Take(hand, offered);
        return Waiting.Refuse(hand, Refusal.NoAmmunition);
    }

    private static IEnumerator Load(SimulatedHand hand, PLMMagazineController magazine, Transform port)
    {
        const float runUp = 0.08f;
        var grip = hand.PlaceOnHeld;
        var end = magazine.Transform.Pose.Inverted * magazine.MagazineSnapPoint.Pose;
        Pose At(float below) => port.Pose * new Pose(Vector3.Down * below) * end.Inverted * grip;
        yield return hand.Move(() => hand.Meet(At(runUp)));
        hand.Go(() => hand.Meet(At(0)), within: 0.2f);
        yield return UntilTaken(hand, magazine.Grabbable);
    }

    /// <summary>Closes what hangs open on the gun, round the up axis of its hinge.</summary>
    /// <param name="hand">The hand that does.</param>
    /// <param name="part">What hangs open.</param>
    /// <param name="hinge">In the world.</param>
    /// <param name="isShut">Asked all the way.</param>
    /// <param name="closeness">How much of its distance from the hinge is left to the hand in the end. It need not go round something small.</param>
    private static IEnumerator Swing(SimulatedHand hand, PLMGrabbable part, Func<Pose> hinge, Func<bool> isShut, float closeness = 1)
    {
        const float pace = 260;
        const float furthest = 130;
        yield return Taking.Take(hand, part);
        if (hand.Held != part)
            yield break;

        // The arm swings, but the wrist keeps its turn.
        var (start, turned) = (hand.Keep(), 0f);
        var grip = hinge().Inverted * PlaySpace.ToWorld(hand.Pose).Position;
        hand.Go(
            () => start() with { Position = PlaySpace.FromWorld(hinge() * (Quaternion.AroundAxis(Vector3.Up, turned) * Nearer())) }, within: 0);
        while (turned < furthest && !isShut() && hand.Held == part)
        {
            turned += pace * Time.SteadyDelta;
            yield return null;
        }

        yield return Taking.LetGo(hand);
        yield return Withdrawing.Withdraw(hand);

        Vector3 Nearer()
        {
            var share = Scalar.Mix(1, closeness, turned / furthest);
            return grip * new Vector3(share, 1, share);
        }
    }

    private static IEnumerator UntilTaken(SimulatedHand hand, PLMGrabbable ammunition)
    {
        yield return Waiting.While(() => hand.Held == ammunition, atMost: Patience);
        if (hand.Held is not null)
            hand.Refuse(Refusal.Blocked);
        yield return Taking.LetGo(hand);
    }
}
