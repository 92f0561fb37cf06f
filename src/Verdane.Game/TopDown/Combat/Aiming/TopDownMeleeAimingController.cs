/*
 * Applies while the dominant hand holds a melee weapon, adds a fixed yaw, and asks for the look
 * point as not ranged.
 */
namespace Verdane.Game.TopDown;

/// <summary>Aims a blade or club, within the melee cone.</summary>
public sealed class TopDownMeleeAimingController : TopDownDefaultAimingController
{
    [Wired] internal InventoryController inventoryController;
    internal float aimingOffset;

    public override bool IsActive => inventoryController.DominantHandItem is MeleeBehavior;

    public override Quaternion LookRotationOffset => Quaternion.FromYaw(aimingOffset);

    protected override bool IsRange => false;
}
