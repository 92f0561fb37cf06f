/*
 * Holds a finger's target and hint, and copies them from another finger in two steps, positions
 * and then rotations.
 */
namespace Verdane.Game.Player;

/// <summary>Where one finger reaches, and which way it bends.</summary>
public sealed class TargetAndHintConstraints
{
    [Wired] internal Transform target;
    [Wired] internal Transform hint;

    /// <summary>The target's roll in degrees.</summary>
    internal float zRotation;

    public void SetPositions(TargetAndHintConstraints other, bool useLocalPosition)
    {
        if (useLocalPosition)
            (target.LocalPosition, hint.LocalPosition) = (other.target.LocalPosition, other.hint.LocalPosition);
        else
            (target.Position, hint.Position) = (other.target.Position, other.hint.Position);
    }

    public void SetRotations(TargetAndHintConstraints other)
    {
        zRotation = other.zRotation;
        // Only the roll is taken over, from the stored zRotation; the target keeps its own X and
        // Y, while the hint copies the whole rotation.
        target.LocalEuler = target.LocalEuler with { Z = zRotation };
        hint.LocalRotation = other.hint.LocalRotation;
    }
}
