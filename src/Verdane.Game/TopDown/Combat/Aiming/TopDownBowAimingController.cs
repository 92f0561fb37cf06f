/*
 * Takes part while either hand holds a bow, and adds a yaw to the direction that the base class
 * finds. Standing and moving have an offset each, with no blend between them here.
 */
namespace Verdane.Game.TopDown;

/// <summary>Aims a bow in either hand.</summary>
public sealed class TopDownBowAimingController : TopDownDefaultAimingController
{
    [Wired] internal InventoryController inventoryController;
    [Wired] internal TopDownPlayerMovement movementController;
    internal float rotationOffset;
    internal float movementRotationOffset;

    public override bool IsActive =>
        inventoryController.DominantHandItem is BowBehaviour || inventoryController.OffHandItem is BowBehaviour;

    public override Quaternion LookRotationOffset =>
        Quaternion.FromYaw(movementController.IsMoving ? movementRotationOffset : rotationOffset);
}
