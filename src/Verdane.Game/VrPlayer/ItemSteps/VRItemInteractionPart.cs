/*
 * Leads a hand through the ordered steps of one part. `ActivateInteraction` starts the current
 * step, grabs and frames are passed on to it, and the step calls `FinishCurrentStep` when done,
 * which starts the next one or reports the whole part finished. `currentGrabber` is the hand at
 * work, and without it no step is updated. The part can also come loose through the
 * `ObjectDetacher`, and then follows the hand by the stored `grip`. `ResetInteraction` takes
 * everything back to the first step.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A part of an item that a hand turns, pulls or presses to prepare the item.</summary>
public sealed class VRItemInteractionPart : Component
{
    [Wired] internal VRItemInteractionStepsController stepsController;
    [Wired] internal PLMGrabbable partGrabbable;
    [Wired] internal PLMRequireOtherGrabbable requireOtherGrabbable;
    [Wired] internal ObjectDetacher objectDetacher;

    /// <summary>Blinks while the part waits for the hand.</summary>
    [Wired] internal ObjectHighlighter objectHighlighter;

    /// <summary>What hands find the part by, during its step.</summary>
    [Wired] internal Collider partGrabbableCollider;

    internal List<VRItemInteraction> interactionSteps = [];

    private int currentStepIndex;
    private bool isInteractionActive;
    private PLMHandGrabber? currentGrabber;
    private Pose grip;

    public event Action? OnInteractionFinished;

    public event Action<VRItemInteraction>? OnStepActivated;

    public event Action<VRItemInteraction>? OnStepFinished;

    public event Action<bool>? OnStepsReset;

    public PLMGrabbable PartGrabbable => partGrabbable;

    /// <summary>
    /// Needs at least one step in the list. After the last step the index stays on it, so this
    /// remains valid.
    /// </summary>
    public VRItemInteraction CurrentStep => interactionSteps[currentStepIndex];

    public float InteractionProgress => CurrentStep.InteractionProgress;

    public PLMHandGrabber? MasterGrabber => stepsController.MasterGrabber;

    public Transform? TrackedMasterController => stepsController.TrackedMasterGrabberController;

    public Transform? TrackedPartController => currentGrabber?.TrackedController;

    /// <summary>
    /// Within this class it is only cleared, by a reset; `FinishCurrentStep` does not set it.
    /// `OnReleased` relies on it to tell a finished part from one let go too early.
    /// </summary>
    public bool IsInteractionCompleted { get; internal set; }

    /// <summary>Whether the part goes wherever the hand takes it.</summary>
    private bool IsLoose => objectDetacher.IsObjectDetached;

    public void ActivateInteraction(bool isActive)
    {
        // Switching off only stops the updates and new grabs; the step, the collider and a loose
        // part stay as they are.
        isInteractionActive = isActive;
        if (!isActive)
            return;
        StartInteraction();
        partGrabbableCollider.Enabled = true;
        objectHighlighter.IsHighlightEnabled = !partGrabbable.IsHandGrabbed;
    }

    /// <summary>Called by the current interaction when it is done.</summary>
    public void FinishCurrentStep()
    {
        CurrentStep.IsActive = false;
        // Raised before the index moves, so listeners still find the finished step in
        // `CurrentStep`. With two steps, finishing index 0 starts index 1, and finishing index 1
        // ends the part.
        OnStepFinished?.Invoke(CurrentStep);
        if (currentStepIndex + 1 < interactionSteps.Count)
        {
            currentStepIndex++;
            StartInteraction();
            return;
        }

        objectHighlighter.ResetElement();
        if (stepsController.ShouldUnparentAfterCompletetion(this))
            requireOtherGrabbable.DropIfReleased = false;
        OnInteractionFinished?.Invoke();
    }

    /// <summary>Fixes the part to the item, or sets it free.</summary>
    public void SetObjectParented(bool isParented)
    {
        if (isParented)
        {
            objectDetacher.ResetObject();
            return;
        }

        // Comes before the hand takes over, because detaching makes the body non-kinematic, which
        // would undo the setting below.
        objectDetacher.DetachObject();
        if (currentGrabber is null)
            return;

        // For as long as a hand has it, the hand carries it.
        objectDetacher.rigidbody.IsKinematic = true;
        // The part's pose as seen from the controller. `OnFrame` multiplies it by the controller's
        // pose again, so at the moment of coming loose the part does not jump, and afterwards
        // keeps its distance and angle to the hand.
        grip = currentGrabber.TrackedController.Pose.Inverted * partGrabbable.Transform.Pose;
    }

    public void UnparentInteraction() => SetObjectParented(false);

    public void ResetInteraction(bool resetVisuals)
    {
        foreach (var interaction in interactionSteps)
            interaction.ResetInteraction(resetVisuals);
        isInteractionActive = IsInteractionCompleted = false;
        currentStepIndex = 0;
        objectHighlighter.ResetElement();
        if (resetVisuals)
        {
            partGrabbableCollider.Enabled = false;
            partGrabbable.ForceRelease();
            requireOtherGrabbable.DropIfReleased = true;
            SetObjectParented(true);
        }

        // Also forgets a hand that still holds the part after a reset without visuals. Its release
        // is then ignored, and it must grab anew to go on.
        currentGrabber = null;
        OnStepsReset?.Invoke(resetVisuals);
    }

    protected override void OnCreate()
    {
        partGrabbable.HandGrabbed.Add(OnGrabbed);
        partGrabbable.HandReleased.Add(OnReleased);
    }

    protected override void OnFrame()
    {
        if (currentGrabber is null)
            return;
        if (IsLoose)
            partGrabbable.Transform.Pose = currentGrabber.TrackedController.Pose * grip;
        if (isInteractionActive)
            CurrentStep.UpdateItem();
    }

    private void StartInteraction()
    {
        CurrentStep.IsActive = true;
        OnStepActivated?.Invoke(CurrentStep);
    }

    private void OnGrabbed(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        // A grab outside the part's turn is not recorded, which is why `OnReleased` may find no
        // hand.
        if (!isInteractionActive)
            return;
        currentGrabber = hand;
        objectHighlighter.ResetElement();
        CurrentStep.OnGrabbed(hand, grabbable);
    }

    private void OnReleased(PLMHandGrabber hand, PLMGrabbable grabbable)
    {
        if (currentGrabber is null)
            return;

        CurrentStep.OnRelased(hand, grabbable);
        currentGrabber = null;
        if (!IsInteractionCompleted)
        {
            // Let go before completion, the part asks for a hand again, and its collider stays on
            // so that it can be found.
            objectHighlighter.EnableHighlight();
            return;
        }

        partGrabbableCollider.Enabled = false;

        // The hand has yet to give the body back its old ways.
        if (IsLoose)
            CallAfter(0, Fall);
    }

    private void Fall()
    {
        // Checked again, since a reset during the delay may have fixed the part to the item, and
        // it must not fall then.
        if (IsLoose)
            (objectDetacher.rigidbody.IsKinematic, objectDetacher.rigidbody.HasGravity) = (false, true);
    }
}
