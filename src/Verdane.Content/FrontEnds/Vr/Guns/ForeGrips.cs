using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The grip for the other hand on a long gun.</summary>
internal static class ForeGrips
{
    public static PLMGrabbable Add(GunDraft gun) => Add(gun, gun.Model, Vector3.Zero, gun.Shape.Whole);

    /// <param name="gun">The gun.</param>
    /// <param name="part">What the grip is on.</param>
    /// <param name="origin">Where the gun's own origin lies on that part.</param>
    /// <param name="surface">What the fingers close on.</param>
    public static PLMGrabbable Add(GunDraft gun, SceneObject part, Vector3 origin, Model surface)
    {
        var place = gun.Shape.Body.Mark(ItemMarks.OffHand).Position;
        var grip = part.Child("Fore grip").At(origin);
        grip.Add(new BoxCollider { Center = place, Size = new(0.06f, 0.06f, 0.12f), IsTrigger = true });
        grip.Add(new WeaponOffHandInteractable { itemBehavior = gun.Parts.Gun });
        grip.AddGrabPoints(surface, holds: Holds.ForeEnd(place));
        ReachingFingers.AddTo(gun.Parts.Gun, grip);
        grip.Add(new PLMRequireOtherGrabbable { Grabbable = gun.Grabbable, DropIfReleased = true });
        var grabbable = grip.Add(new PLMGrabbable
        {
            Rigidbody = gun.Parts.Gun.ItemPhysics.Body, MasterGrabbable = gun.Grabbable, RemainsKinematic = false, PoseImmediately = true,
            ForceGrabbable = false, RequireLineOfSight = false, OneHandJointSettings = HandSettings.OneOfTwo,
        });
        gun.Gun.StabilizerGrabbable = grabbable;
        gun.AddHold(WeaponPart.Stabilizer, grabbable);
        return grabbable;
    }
}
