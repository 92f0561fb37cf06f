/*
 * Eases the arrow's pivot towards the look target after each frame's movement, while its parent
 * keeps the rotation it had on creation.
 */
namespace Verdane.Game.TopDown;

/// <summary>An arrow under the character that swings to where it is about to look.</summary>
public sealed class TopDownDirectionIndicator : Component
{
    [Wired] internal TopDownPlayerMovement playerMovement;
    [Wired] internal Transform indicatorsParent;
    [Wired] internal Transform arrowPivot;
    internal float lerpSpeed = 10;

    private Quaternion defaultRotation;

    protected override void OnCreate() => defaultRotation = indicatorsParent.Rotation;

    protected override void OnLateFrame()
    {
        indicatorsParent.Rotation = defaultRotation;
        // Zero when the target is straight above or below, and the arrow then stays as it is. At
        // 60 frames a second, each frame covers about a sixth of the remaining turn.
        var direction = (playerMovement.CurrentMovement.LookTarget.Position - playerMovement.Transform.Position).Flat.Normalized;
        if (direction != Vector3.Zero)
            arrowPivot.Rotation = Quaternion.Mix(arrowPivot.Rotation, Quaternion.Look(direction), Scalar.Clamp01(Time.Delta * lerpSpeed));
    }
}
