namespace Verdane.Game.VrPlayer;

/// <summary>Turns with a crank, about an axis of its own.</summary>
public sealed class ReelRotation : Component
{
    [Wired] internal RotationInteraction rotationInteraction;
    internal Vector3 subscriberRotationAxis = Vector3.Right;

    protected override void OnCreate() => rotationInteraction.OnRotate += Rotate;

    private void Rotate(float angle) => Transform.LocalRotation *= Quaternion.AroundAxis(subscriberRotationAxis, angle);
}
