namespace Verdane.Game.VrPlayer;

/// <summary>How a player moves just now.</summary>
public interface IMovementInfo
{
    /// <summary>The stick, from 0 to 1 long.</summary>
    Vector2 MovementVector { get; }

    bool IsMoving();

    bool IsSprinting();

    bool IsGrounded();
}
