using Verdane.Game.Pellam;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>What a hand moves on a gun: the trigger, and the slide, bolt or pump that it draws back.</summary>
internal static class GunHandles
{
    /// <summary>Adds a slide, bolt or pump that a hand draws back. Its model shares the gun's origin.</summary>
    public static SceneObject Add(SceneObject model, Model slide, PLMGrabbable gun, PLMCockingHandle handle, float travel, Hold? hold = null)
    {
        var part = model.Child(slide.Name);
        part.Add(slide);
        part.AddBox(slide);
        part.AddGrabPoints(slide, holds: hold ?? Holds.Slide(slide));
        part.Add(new PLMRequireOtherGrabbable { Grabbable = gun, DropIfReleased = true });
        handle.Grabbable = part.Add(new PLMGrabbable
        {
            TrackingType = PLMGrabTracking.None, PoseImmediately = true, ForceGrabbable = false, RequireLineOfSight = false,
        });
        handle.BackwardPosition = Vector3.Back * travel;
        handle.EjectPosition = Vector3.Back * (travel * 0.8f);
        handle.ChamberRoundPosition = Vector3.Back * (travel * 0.7f);
        part.Add(handle);
        return part;
    }

    public static SceneObject AddTrigger(SceneObject model, WeaponModel weapon)
    {
        var trigger = model.Child(ItemMarks.Trigger, weapon.Body.Mark(ItemMarks.Trigger));
        trigger.Add(weapon.Hinged[ItemMarks.Trigger]);
        return trigger;
    }
}
