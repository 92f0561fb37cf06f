using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Has a tired climber let go of the wall.</summary>
public sealed class CanPlayerClimbController : Component
{
    [Wired] internal PLMPlayerController playerController;
    [Wired] internal PLMPlayerClimbStaminaController staminaController;

    public void TryDisableClimb()
    {
        if (!staminaController.CanUseStamina)
            playerController.ForceStopClimbing();
    }

    protected override void OnEnable()
    {
        staminaController.OnHasEnoughStaminaChanged += TryDisableClimb;
        TryDisableClimb();
    }

    protected override void OnDisable() => staminaController.OnHasEnoughStaminaChanged -= TryDisableClimb;

    /// <summary>Whoever takes hold again before getting their breath back falls too.</summary>
    protected override void OnPhysicsStep()
    {
        if (playerController.IsClimbing)
            TryDisableClimb();
    }
}
