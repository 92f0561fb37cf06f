namespace Verdane.Game.TopDown;

/// <summary>Where the hands hold an item.</summary>
public sealed class TopDownItemGrabPoints : Component
{
    [Wired] internal Transform rightHandPoint;
    internal Transform? leftHandPoint;

    /// <summary>Euler angles of the item in the hand.</summary>
    internal Vector3 rotationOffset;

    public Transform RightHandPoint => rightHandPoint;

    public Transform? LeftHandPoint => leftHandPoint;

    /// <summary>Points the item along a direction, rolled as the hand is, with its grip in that hand.</summary>
    public void AlignToHands(HandData hand, Vector3 aimDirection, bool isAimingOrUsing)
    {
        var pointing = Quaternion.Look(aimDirection, hand.handTransform.Up);
        Transform.Rotation = pointing * Quaternion.FromEuler(hand.offsetRotation) * Quaternion.FromEuler(rotationOffset);
        var offset = isAimingOrUsing ? Vector3.Zero : Transform.ToWorldDirection(hand.offsetPosition);
        Transform.Position += hand.handTransform.Position - offset - rightHandPoint.Position;
    }
}
