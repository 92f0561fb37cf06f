/*
 * Applies while the dominant hand holds a gun, and adds a fixed yaw to the direction that the base
 * class finds.
 */
namespace Verdane.Game.TopDown;

/// <summary>Aims a gun.</summary>
public sealed class TopDownFirearmAimingController : TopDownDefaultAimingController
{
    [Wired] internal InventoryController inventoryController;
    internal float aimingOffset;

    public override bool IsActive => inventoryController.DominantHandItem is FirearmBehavior;

    public override Quaternion LookRotationOffset => Quaternion.FromYaw(aimingOffset);
}
