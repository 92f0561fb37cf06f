/*
 * Keeps one arrow on offer while the matching hand holds an equipped, visible bow of a handled
 * type. The base class decides when SpawnAmmo, CheckAmmo and DestroyAmmo run, and they share
 * arrowInstance, so there is at most one arrow at a time. A grabbed arrow is unparented, and a
 * released one goes back to the spawn point.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>Offers an arrow for the bow in one hand. It is never used up: on the string another takes its place.</summary>
public sealed class ArrowsQuiver : PlayerAmmoContainer
{
    private ArrowLoader? arrowLoader;
    private QuiverArrow? arrowInstance;

    public override SceneObject? AmmoObject => arrowInstance.OrNull()?.Object;

    public override bool ShouldBeVisible() =>
        CorrespondingHandItem is BowBehaviour { IsEquipped: true, IsBeingHidden: false } bow && HandledTypes.Contains(bow.AdditionalType);

    public override void SpawnAmmo()
    {
        arrowLoader = CorrespondingHandItem?.GetInChildren<ArrowLoader>();
        // An arrow that still exists, in the quiver or in a hand, blocks a second one, so repeated
        // calls do no harm.
        if (arrowInstance.Exists() || arrowLoader is null || CorrespondingHandItem is not { ItemUsageCount: > 0 })
            return;

        var arrow = arrowInstance = arrowLoader.QuiverAmmoPrefab.Instantiate(positionChanger.AmmoSpawnPoint.Object).Require<QuiverArrow>();
        arrow.ArrowGrabbable.RemainsKinematic = false;
        arrow.ArrowGrabbable.HandGrabbed.Add(Detach);
        arrow.ArrowGrabbable.HandFullReleased.Add(PutBack);
        arrow.SetArrowColliderActive(false);
        PutInQuiver(arrow);
    }

    public override void CheckAmmo()
    {
        if (CorrespondingHandItem is not { ItemUsageCount: > 0 })
            DestroyAmmo();
    }

    public override void DestroyAmmo()
    {
        // An arrow that is already gone is skipped, and clearing the field lets SpawnAmmo make
        // another.
        arrowInstance.OrNull()?.Object.Destroy();
        arrowInstance = null;
    }

    private static void Detach(PLMHandGrabber hand, PLMGrabbable arrow) => arrow.Object.SetParent(null);

    /// <summary>Puts the arrow back in the quiver, once the hand has given its body back its old ways.</summary>
    private void PutBack(PLMHandGrabber hand, PLMGrabbable grabbable) => CallAfter(0, () =>
    {
        // By the time this runs the arrow may have been destroyed or grabbed again, and then it is
        // left alone.
        if (arrowInstance.OrNull() is { ArrowGrabbable.IsHandGrabbed: false } arrow)
            PutInQuiver(arrow);
    });

    private void PutInQuiver(QuiverArrow arrow)
    {
        var body = arrow.ArrowGrabbable.Rigidbody ?? arrow.Require<Body>();
        (body.IsKinematic, body.HasGravity) = (true, false);
        var place = positionChanger.AmmoSpawnPoint;
        arrow.Object.SetParent(place.Object);
        arrow.Transform.Pose = place.Pose;
    }
}
