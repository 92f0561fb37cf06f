using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A part that is turned, such as the cap of a bottle.</summary>
public sealed class VRItemInteractionRotate : VRItemInteraction
{
    /// <summary>The way that the part goes as it turns.</summary>
    [Wired] internal Transform rotationStartPoint;
    [Wired] internal Transform rotationEndPoint;
    internal float degreesToRotate = 90;
    internal CustomAxes.Axis partRotateAroundAxis = CustomAxes.Axis.Y;
    internal CustomAxes.Axis trackedPartGrabberAxis = CustomAxes.Axis.Y;
    internal CustomAxes.Axis trackedMasterGrabberAxis = CustomAxes.Axis.Neg_Y;

    /// <summary>Whether turning the item counts too.</summary>
    internal bool shouldMasterGrabberImpactRotation;

    private float rotatedDegrees;
    private GrabberData? partGrabberData;
    private GrabberData? masterGrabberData;

    public override float InteractionProgress => rotatedDegrees / degreesToRotate;

    public override void OnGrabbed(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        base.OnGrabbed(grabber, grabbable);
        partGrabberData = new GrabberData(interactionPart.TrackedPartController!, trackedPartGrabberAxis);
        masterGrabberData = shouldMasterGrabberImpactRotation && interactionPart.TrackedMasterController is { } item
            ? new GrabberData(item, trackedMasterGrabberAxis) : null;
    }

    public override void OnRelased(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        base.OnRelased(grabber, grabbable);

        // Items go back to pools that outlive the island, and a hand that one remembers would keep all of it in memory.
        partGrabberData = masterGrabberData = null;
    }

    protected override void UpdateTransform()
    {
        interactionPart.partGrabbable.Transform.LocalPosition =
            Vector3.Mix(rotationStartPoint.LocalPosition, rotationEndPoint.LocalPosition, Scalar.Clamp01(InteractionProgress));
        Follow(partGrabberData);
        Follow(masterGrabberData);
    }

    protected override void ResetInteractionValues(bool shouldResetVisuals) => rotatedDegrees = 0;

    private void Follow(GrabberData? hand)
    {
        if (hand is null || !IsActive)
            return;

        var angle = hand.TakeTurn();
        rotatedDegrees += angle;
        if (rotatedDegrees < 0)
        {
            rotatedDegrees = 0;
            return;
        }

        interactionPart.partGrabbable.Transform.LocalRotation *= Quaternion.AroundAxis(CustomAxes.VectorOf(partRotateAroundAxis), angle);
        if (rotatedDegrees >= degreesToRotate || InteractionProgress > percentageProgressToComplete)
            InteractionFinished();
    }
}
