using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>The slides, bolts and pumps that hands draw back.</summary>
internal static class GunHandles
{
    /// <summary>It shares the gun's origin.</summary>
    public static SceneObject Add(SceneObject model, WeaponModel weapon, PLMGrabbable gun, PLMCockingHandle handle, float travel)
    {
        var part = model.Child(weapon.Slide!.Name);
        part.Add(weapon.Slide);
        part.AddBox(weapon.Slide);
        part.AddGrabPoints(weapon.Slide, holds: Holds.Slide(weapon.Slide));
        part.Add(new PLMRequireOtherGrabbable { Grabbable = gun, DropIfReleased = true });
        handle.Grabbable = part.Add(new PLMGrabbable { TrackingType = PLMGrabTracking.None, ForceGrabbable = false, RequireLineOfSight = false });
        handle.BackwardPosition = Vector3.Back * travel;
        handle.EjectPosition = Vector3.Back * (travel * 0.8f);
        handle.ChamberRoundPosition = Vector3.Back * (travel * 0.7f);
        part.Add(handle);
        return part;
    }
}
