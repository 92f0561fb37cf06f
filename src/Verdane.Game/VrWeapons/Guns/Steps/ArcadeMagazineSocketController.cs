/*
 * Supplies a magazine at a free slot that follows the weapon, and waits until it is socketed or,
 * with an internal magazine, until its rounds are loaded. Supply runs at the start of the step, or
 * later when spare ammo is found. From then on the magazine's events drive the step: a release
 * puts it back, and a snap ends that. Forget gives the slot back at the end of the step or on a
 * cancel.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>A fresh magazine or clip appears beside the weapon, for the player to push into it.</summary>
public sealed class ArcadeMagazineSocketController : ReloadSequenceStep
{
    [Wired] internal WeaponReloadController weaponReloadController;
    [Wired] internal PLMMagazineSliderController sliderController;
    [Wired] internal PLMMagazineSlotController slotController;

    /// <summary>For a weapon whose rounds go in one by one and stay there.</summary>
    internal PLMAmmo? internalMagazine;
    internal MagazineSpawnConditions spawnConditions;

    private PlayerAmmoGrabSlot? ammoGrabSlot;
    private bool hasSequentialReloadFinished;
    private bool hasMagazineSpawned;

    /// <summary>What the player is to push in.</summary>
    public PLMMagazineController? Supplied { get; private set; }

    /// <summary>Where to.</summary>
    public Transform PathEnd => sliderController.PathEnd;

    public Transform NextPoint => sliderController.NextPoint;

    private bool CanSpawnMagazine
    {
        get
        {
            if (hasMagazineSpawned)
                return false;
            if (spawnConditions == MagazineSpawnConditions.None)
                return true;
            // An absent magazine counts as empty whatever is in the chamber. A magazine with 0
            // rounds does not while a round is chambered; then only a reload begun with the button
            // can bring a new one.
            var magazine = internalMagazine ?? slotController.MagazineController?.Magazine;
            return (spawnConditions.HasFlag(MagazineSpawnConditions.SpawnOnEmptyMag)
                    && (magazine is null || (magazine.IsEmpty && !weaponReloadController.Gun.IsBulletChambered)))
                || (spawnConditions.HasFlag(MagazineSpawnConditions.SpawnOnButtonPress) && Handler.WasReloadButtonPressed);
        }
    }

    public override void OnStepStarted()
    {
        // Cleared first, because CanSpawnMagazine refuses while hasMagazineSpawned is still true
        // from an earlier run.
        hasSequentialReloadFinished = hasMagazineSpawned = false;
        if (CanSpawnMagazine)
            Supply();
    }

    public override void OnStepFinished()
    {
        // With an internal magazine nothing is handed over, since the supplied one only delivers
        // its rounds.
        if (internalMagazine is null && hasMagazineSpawned && Supplied.OrNull() is { } magazine)
            slotController.SetMagazine(magazine, updateAmmo: true);
        Forget();
    }

    public override void OnReloadCanceled()
    {
        // Kept in a local because Forget clears Supplied. A magazine handed over in a finished
        // step is no longer in Supplied, so a later cancel does not destroy it.
        var left = Supplied.OrNull();
        if (left is not null)
            StopListening(left);
        Forget();
        left?.Object.Destroy();
    }

    public override bool IsStepCompleted()
    {
        // If nothing was supplied, a gun that still has ammo passes at once, while an empty one
        // waits here for spare ammo.
        if (!hasMagazineSpawned)
            return !weaponReloadController.Gun.OutOfAmmo;
        return internalMagazine is null ? Supplied.OrNull() is { Grabbable.IsSocketed: true } : hasSequentialReloadFinished;
    }

    protected override void OnCreate() => slotController.OnAmmoFound += () =>
    {
        // Handler is null until a handler has initialized this step, and ammo may be found before
        // that. The comparison keeps the step from supplying anything out of its turn.
        if (Handler?.CurrentStep == this && CanSpawnMagazine)
            Supply();
    };

    private void Supply()
    {
        // The slot is asked for last because GetFreeGrabSlot marks it as taken; an earlier return
        // after that would leave it taken with no magazine in it.
        if (!slotController.HasSpareAmmo() || Supplied.Exists()
            || weaponReloadController.PlayerController?.AmmoGrabSlotsController.GetFreeGrabSlot() is not { } slot)
        {
            return;
        }

        ammoGrabSlot = slot;
        slot.TrackWeapon(Transform);
        var magazine = slotController.SpawnMagazine(Transform, slot.Object);
        magazine.SetCollidersEnabled(false);
        magazine.SetGrabTriggersActive(true);

        // It stays on its path, and the hand with it.
        (magazine.Grabbable.TrackingType, magazine.Grabbable.PoseImmediately) = (PLMGrabTracking.None, true);
        (magazine.Rigidbody.IsKinematic, magazine.Rigidbody.HasGravity, magazine.Rigidbody.Frozen) = (true, false, FrozenAxes.Turn);
        magazine.Grabbable.HandReleased.Add(PutBack);
        magazine.Grabbable.HandGrabbed.Add(OnTaken);
        magazine.MagazineSnapped += OnSnapped;
        magazine.SequentialBulletsReloadFinished += OnAllLoaded;
        sliderController.InitMagazine(magazine, slot.Transform);
        (Supplied, hasMagazineSpawned) = (magazine, true);
        // Has to follow the assignment above, since the highlight depends on IsStepCompleted,
        // which reads both values.
        HighlightCurrentElement(magazine.HighlightElement);
    }

    private void Forget()
    {
        sliderController.ResetMagazine();

        // The magazine may outlive the gun, and the island.
        Supplied?.SequentialBulletsReloadFinished -= OnAllLoaded;
        ammoGrabSlot?.IsSlotTaken = false;
        (ammoGrabSlot, Supplied) = (null, null);
    }

    /// <summary>
    /// Leaves SequentialBulletsReloadFinished hooked, so that the rounds can still report in after
    /// the snap. Forget removes that one.
    /// </summary>
    private void StopListening(PLMMagazineController magazine)
    {
        magazine.Grabbable.HandReleased.Remove(PutBack);
        magazine.Grabbable.HandGrabbed.Remove(OnTaken);
        magazine.MagazineSnapped -= OnSnapped;
    }

    private void OnTaken(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        grabbable.Object.SetParent(ammoGrabSlot!.Object);
        Handler.ReloadHighlightController.DisableHighlight();
    }

    /// <summary>
    /// Let go before it has snapped, the magazine returns to this component's pose and blinks
    /// again.
    /// </summary>
    private void PutBack(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        grabbable.Object.SetParent(ammoGrabSlot!.Object);
        grabbable.Transform.Pose = Transform.Pose;
        (Supplied!.Rigidbody.IsKinematic, Supplied.Rigidbody.HasGravity) = (true, false);
        HighlightCurrentElement(Supplied.HighlightElement);
    }

    private void OnSnapped() => StopListening(Supplied!);

    private void OnAllLoaded()
    {
        slotController.OnReloaded();
        // IsStepCompleted reads this only for a weapon with an internal magazine.
        hasSequentialReloadFinished = true;
    }
}
