/*
 * Completes a step in one go when the watched hand presses its primary button: the receivers are
 * told, progress jumps from 0 to 1, and the part moves on. A reset sets progress back and passes
 * on to the receivers whether visuals are included.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A part that answers to a button of the controller.</summary>
public sealed class VRItemInteractionInput : VRItemInteraction
{
    internal GrabberToDetect grabberToDetect;
    internal List<IItemInteractionInput> interactionRecievers = [];

    private float interactionProgress;

    public override float InteractionProgress => interactionProgress;

    /// <summary>
    /// The hand holding the item can press without touching the part, whereas `CurrentGrabber` is
    /// null until this step has been grabbed.
    /// </summary>
    private PLMHandGrabber? WatchedHand => grabberToDetect == GrabberToDetect.MainGrabber ? interactionPart.MasterGrabber : CurrentGrabber;

    protected override void OnFrame()
    {
        if (!IsActive || WatchedHand is not { Controller.PrimaryButtonState.JustActivated: true })
            return;

        interactionRecievers.ForEach(static receiver => receiver.OnInputPerformed());
        interactionProgress = 1;
        InteractionFinished();
    }

    protected override void UpdateTransform()
    {
    }

    protected override void ResetInteractionValues(bool shouldResetVisuals)
    {
        interactionProgress = 0;
        interactionRecievers.ForEach(receiver => receiver.OnInteractionReset(shouldResetVisuals));
    }
}
