namespace Verdane.Game.VrPlayer;

/// <summary>A part that is pulled out, such as a cork or a pin.</summary>
public sealed class VRItemInteractionPull : VRItemInteraction
{
    private const float Tolerance = 0.001f;

    [Wired] internal Transform startTransform;
    [Wired] internal Transform targetTransform;

    /// <summary>How long it must be held at the end.</summary>
    internal float timeToPullOut = 0.2f;

    /// <summary>How much further the part goes than the hand.</summary>
    internal float pullStrengthMultiplier = 1;

    /// <summary>Whether the part slides along with the hand, and is not moved by an animation.</summary>
    internal bool shouldUpdatePartPosition = true;

    private float currentPullingTime;
    private float percentagePullProgress;
    private Vector3 grabOffset;

    public override float InteractionProgress => percentagePullProgress;

    public override void OnGrabbed(Pellam.PLMHandGrabber grabber, Pellam.PLMGrabbable grabbable)
    {
        base.OnGrabbed(grabber, grabbable);

        // A controller is never just where the part is.
        grabOffset = startTransform.Rotation.Inverted * (interactionPart.partGrabbable.Transform.Position - grabber.TrackedController.Position);
    }

    protected override void UpdateTransform()
    {
        if (interactionPart.TrackedPartController is not { } hand)
            return;

        var way = targetTransform.Position - startTransform.Position;
        var distance = way.Length();
        var pulled = hand.Position + startTransform.Rotation * grabOffset - startTransform.Position;
        var length = Scalar.Clamp(Vector3.Dot(pulled, way.Normalized), 0, distance / pullStrengthMultiplier);
        percentagePullProgress = pullStrengthMultiplier * length / distance;
        if (shouldUpdatePartPosition)
            interactionPart.partGrabbable.Transform.Position = startTransform.Position + way.Normalized * (length * pullStrengthMultiplier);
        if (percentagePullProgress < 1 - Tolerance && percentagePullProgress <= percentageProgressToComplete)
            return;

        currentPullingTime += Time.Delta;
        if (currentPullingTime >= timeToPullOut)
            InteractionFinished();
    }

    protected override void ResetInteractionValues(bool shouldResetVisuals) => currentPullingTime = percentagePullProgress = 0;
}
