namespace Verdane.Game.VrPlayer;

/// <summary>Puts one foot before the other in time with the stick, for ears alone: one's own legs are out of sight.</summary>
public sealed class PlayerFootstepInvoker : Component, IPlayerComponentSetupable
{
    [Wired] internal IMovementInfo movementInfoInterface;
    [Wired] internal Health health;

    /// <summary>The seconds between two steps of a brisk walk.</summary>
    internal float playSoundCooldown = 0.6f;

    internal float subtractSprintCooldown = 0.25f;

    /// <summary>What a slow walk adds.</summary>
    internal float walkingSoundCooldown = 0.5f;

    internal float footstepsDeadzone = 0.2f;

    private PlayerFootstepController playerFootstepController = null!;
    private int queueIndex;
    private float playSoundStart;

    public void SetupPlayer(PlayerController player) =>
        playerFootstepController = player.Object.GetInChildren<PlayerFootstepController>(includeInactive: true)!;

    protected override void OnFrame()
    {
        if (!movementInfoInterface.IsMoving() || !health.IsAlive)
            return;
        var push = movementInfoInterface.MovementVector.LengthSquared();
        if (push < footstepsDeadzone * footstepsDeadzone)
            return;

        var pause = playSoundCooldown
            + (movementInfoInterface.IsSprinting() ? -subtractSprintCooldown : walkingSoundCooldown * (1 - push));
        if (Time.Now <= playSoundStart + pause)
            return;

        playSoundStart = Time.Now;
        if (!movementInfoInterface.IsGrounded())
            return;
        if (queueIndex == 0)
            playerFootstepController.PlayStepSoundLeft();
        else
            playerFootstepController.PlayStepSoundRight();
        queueIndex = (queueIndex + 1) % 2;
    }
}
