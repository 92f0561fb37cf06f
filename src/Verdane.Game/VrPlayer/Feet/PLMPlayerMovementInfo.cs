/*
 * Passes on what the wired controller says at each call and keeps no state of its own.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Says how the rig moves.</summary>
public sealed class PLMPlayerMovementInfo : Component, IMovementInfo
{
    private const float LeastStick = 1e-10f;

    [Wired] internal PLMPlayerController playerController;

    public Vector2 MovementVector => playerController.Inputs.MovementAxis;

    /// <summary>
    /// The length is squared, so a push of about 0.00001 is enough; with movement switched off no
    /// push counts.
    /// </summary>
    public bool IsMoving() => playerController.MovementEnabled && MovementVector.LengthSquared() >= LeastStick;

    public bool IsSprinting() => playerController.Sprinting;

    public bool IsGrounded() => playerController.IsGrounded;
}
