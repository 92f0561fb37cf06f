namespace Verdane.Game.VrPlayer;

/// <summary>Keeps one thing turned as another is, such as a handle that does not turn with its crank.</summary>
public sealed class RotationHandler : Component
{
    [Wired] internal Transform objectToFollow;
    [Wired] internal Transform objectToRotate;

    protected override void OnPhysicsStep() => objectToRotate.Rotation = objectToFollow.Rotation;
}
