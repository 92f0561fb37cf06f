using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A part that comes off in the hand, and goes back to its place until it has been taken far enough.</summary>
public sealed class VRItemInteractionFreeMovement : VRItemInteraction
{
    private float interactionProgress;

    public override float InteractionProgress => interactionProgress;

    public override void OnGrabbed(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        base.OnGrabbed(grabber, grabbable);
        if (IsActive)
            interactionPart.SetObjectParented(false);
    }

    public override void OnRelased(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        base.OnRelased(grabber, grabbable);
        if (IsActive)
            interactionPart.SetObjectParented(true);
    }

    public void FinishInteraction()
    {
        if (!IsActive || CurrentGrabber is null)
            return;
        interactionProgress = 1;
        InteractionFinished();
    }

    protected override void UpdateTransform()
    {
    }

    protected override void ResetInteractionValues(bool shouldResetVisuals) => interactionProgress = 0;
}
