namespace Verdane.Game.VrPlayer;

/// <summary>What hanging by one's hands costs.</summary>
public sealed class PLMPlayerClimbStaminaController : RigStaminaConsumer
{
    public bool CanUseStamina => IsRested;

    protected override bool IsMoving => movementController.IsClimbing;
}
