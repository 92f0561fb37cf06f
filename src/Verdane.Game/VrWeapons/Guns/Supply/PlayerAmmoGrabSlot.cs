/*
 * Follows a given point through a parent constraint, applied at once because the caller uses the
 * slot's transform right afterwards.
 */
namespace Verdane.Game.VrWeapons;

/// <summary>A place that follows a weapon.</summary>
public sealed class PlayerAmmoGrabSlot : Component
{
    [Wired] internal ParentConstraint parentConstraint;

    public bool IsSlotTaken { get; set; }

    public void TrackWeapon(Transform trackingPoint)
    {
        parentConstraint.source = trackingPoint;
        parentConstraint.Enabled = true;
        parentConstraint.Constrain();
    }
}
