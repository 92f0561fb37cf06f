using Verdane.Game.Pellam;

namespace Verdane.Game.VrWeapons;

/// <summary>An arrow as it is taken from the quiver. It never flies: on the string another takes its place.</summary>
public sealed class QuiverArrow : Component
{
    [Wired] internal PLMGrabbable arrowGrabbable;
    [Wired] internal Collider arrowCollider;

    public PLMGrabbable ArrowGrabbable => arrowGrabbable;

    public void SetArrowColliderActive(bool isActive) => arrowCollider.Enabled = isActive;

    public PLMHandGrabber? GetArrowGrabber() => arrowGrabbable.HandGrabbers is [{ } hand, ..] ? hand : null;
}
