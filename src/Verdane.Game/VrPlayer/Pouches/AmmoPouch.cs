/*
 * Keeps a spare magazine ready for the gun in the corresponding hand while its slot has spare
 * ammo. SpawnAmmo ties the pouch to the slot and listens to it; a release from the slot, or the
 * pouch's magazine snapping into place, asks for the next one. A magazine is tracked in
 * magazineInstance from its spawn until it is loaded or destroyed, and returns to the pouch when a
 * hand lets go of it.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>Offers the next magazine, clip or round for the gun in one hand.</summary>
public sealed class AmmoPouch : PlayerAmmoContainer
{
    [Wired] internal PouchAmmoVisualsController ammoVisuals;

    private PLMMagazineSlotController? magazineSlot;
    private PLMMagazineController? magazineInstance;

    public override SceneObject? AmmoObject => magazineInstance.OrNull()?.Object;

    public override bool ShouldBeVisible() => CorrespondingHandItem is { } item && HandledTypes.Contains(item.AdditionalType);

    public override void SpawnAmmo()
    {
        var slot = CorrespondingHandItem?.GetInChildren<PLMMagazineSlotController>(includeInactive: true);
        // A changed or missing slot takes the old magazine with it. For the same slot it stays,
        // and SpawnSpareMagazine below finds it and does nothing.
        if (slot != magazineSlot)
            DestroyAmmo();
        if (slot is null)
            return;

        // Without this, a second call for the same slot would add both handlers twice.
        StopListening();
        magazineSlot = slot;
        magazineSlot.MagazineChanged += CheckAmmo;
        magazineSlot.OnMagazineRelease += SpawnSpareMagazine;
        SpawnSpareMagazine();
    }

    public override void CheckAmmo()
    {
        // Only takes away: a magazine goes once its slot has no spare ammo, but none is spawned
        // here.
        if (magazineInstance is not null && magazineSlot is not null && !magazineSlot.HasSpareAmmo())
            DestroyMagazine();
    }

    public override void DestroyAmmo()
    {
        StopListening();
        DestroyMagazine();
    }

    private void StopListening()
    {
        magazineSlot?.MagazineChanged -= CheckAmmo;
        magazineSlot?.OnMagazineRelease -= SpawnSpareMagazine;
        magazineSlot = null;
    }

    private void SpawnSpareMagazine()
    {
        if (magazineInstance.Exists() || magazineSlot is null || !magazineSlot.HasSpareAmmo())
            return;

        var place = positionChanger.AmmoSpawnPoint;
        var magazine = magazineInstance = magazineSlot.SpawnAmmo(place, place.Object);
        magazine.Grabbable.HandReleased.Add(PutBack);
        magazine.Grabbable.HandGrabbed.Add(Detach);
        magazine.MagazineSnapped += OnLoaded;
        magazine.Grabbable.RemainsKinematic = false;
        ammoVisuals.SetAmmoTypeVisuals(magazineSlot.EnablePouchAmmoTypeVisuals, CorrespondingHandItem!.AdditionalType);
        RaiseAmmoSpawned(magazine.Object);
        PutInPouch(magazine);
    }

    private void PutInPouch(PLMMagazineController magazine)
    {
        var place = positionChanger.AmmoSpawnPoint;
        (magazine.Rigidbody.IsKinematic, magazine.Rigidbody.HasGravity) = (true, false);
        magazine.Require<MagazinePouchAttachmentPoint>().PlaceMagazineInPouch(place);
        magazine.Object.SetParent(place.Object);
    }

    private void Detach(PLMHandGrabber hand, PLMGrabbable grabbable) => grabbable.Object.SetParent(null);

    private void PutBack(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (magazineInstance.OrNull() is { } magazine)
            PutInPouch(magazine);
    }

    private void OnLoaded()
    {
        // Has to come before the spawn, which returns early while a magazine is tracked. It also
        // takes off the handlers, so the loaded magazine is no longer put back here.
        Forget();
        SpawnSpareMagazine();
        if (magazineInstance is null)
            ammoVisuals.DisableAmmoVisuals();
    }

    private void DestroyMagazine()
    {
        // Held in a local because Forget clears the field before the object is destroyed.
        var magazine = magazineInstance.OrNull();
        Forget();
        magazine?.Object.Destroy();
        ammoVisuals.DisableAmmoVisuals();
    }

    private void Forget()
    {
        if (magazineInstance.OrNull() is { } magazine)
        {
            magazine.Grabbable.HandReleased.Remove(PutBack);
            magazine.Grabbable.HandGrabbed.Remove(Detach);
            magazine.MagazineSnapped -= OnLoaded;
        }

        magazineInstance = null;
    }
}
