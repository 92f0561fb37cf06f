/*
 * Counts as moving only while sprinting on the ground, so time in the air costs nothing.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>What running costs.</summary>
public sealed class PLMPlayerSprintStaminaController : RigStaminaConsumer
{
    public bool HasEnoughStaminaForSprinting => IsRested;

    protected override bool IsMoving => movementController is { Sprinting: true, IsGrounded: true };
}
