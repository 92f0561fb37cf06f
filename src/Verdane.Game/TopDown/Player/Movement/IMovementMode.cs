namespace Verdane.Game.TopDown;

/// <summary>One way of steering the character. The first active one is in charge.</summary>
public interface IMovementMode
{
    bool IsActive { get; }

    /// <summary>The pace, in the animator's blend units. Reading it moves its smoothing on by a frame.</summary>
    float MovementMagnitude { get; }

    /// <summary>The direction of travel from where the body faces, in degrees to the right.</summary>
    float MovementAngle { get; }

    float MovementThreshold { get; }

    /// <summary>The point to face, and a turn on top of that.</summary>
    Pose LookTarget { get; }

    void SetMovementVector(Vector2 input);

    void Change(IMovementMode previousMode);
}
