/*
 * Poses an object from a motion clip according to the progress of one step, instead of letting the
 * clip run by time. The part's events switch this on when that step starts and off when it
 * finishes or the steps are reset. In between, `OnLateFrame` samples the clip while a hand is on
 * the part, and `Show` plays the feedback of the clip events passed since the last sample.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Moves a part along a clip as far as a hand has come with it. The clip's events have it sound and buzz.</summary>
public sealed class VRItemInteractionAnimationDependency : Component
{
    public const string EventName = "InvokeEvent";

    [Wired] internal VRItemInteractionPart interactionPart;
    [Wired] internal VRItemInteraction itemInteraction;

    /// <summary>It moves this very object.</summary>
    [Wired] internal MotionClip animationClip;
    internal List<AnimationFeedback> animationFeedbacks = [];

    private ClipSampler sampler = null!;
    private bool canUpdateAnimation;
    private float previousProgress;

    public void ResetAnimationToStart() => sampler.Sample(0);

    protected override void OnCreate()
    {
        sampler = new ClipSampler(animationClip, Object);
        ResetAnimationToStart();
        interactionPart.OnStepActivated += OnActivated;
        interactionPart.OnStepFinished += OnFinished;
        interactionPart.OnStepsReset += OnReset;
    }

    protected override void OnLateFrame()
    {
        if (canUpdateAnimation && interactionPart.TrackedPartController is not null)
            Show(itemInteraction.InteractionProgress);
    }

    private void OnActivated(VRItemInteraction interaction) => canUpdateAnimation |= interaction == itemInteraction;

    private void OnFinished(VRItemInteraction interaction)
    {
        if (interaction != itemInteraction)
            return;
        // A step may finish short of 1, so the clip is brought to its end here, which also plays
        // the events not yet reached.
        Show(1);
        canUpdateAnimation = false;
    }

    private void OnReset(bool resetVisuals)
    {
        canUpdateAnimation = false;
        previousProgress = 0;
        animationFeedbacks.ForEach(static feedback => feedback.HasPlayed = false);
        if (resetVisuals)
            ResetAnimationToStart();
    }

    private void Show(float progress)
    {
        sampler.Sample(progress * animationClip.Seconds);
        foreach (var moment in animationClip.Events)
        {
            // Going from 0.4 to 0.6 passes an event at 0.5 once. Going back plays nothing but
            // lowers `previousProgress`, so the event is passed again on the next way forward, and
            // `IsOneTimeSound` decides whether it repeats.
            if (moment.Name == EventName && moment.Progress > previousProgress && moment.Progress <= progress)
                Play(moment.Argument);
        }

        previousProgress = progress;
    }

    private void Play(int index)
    {
        if (animationFeedbacks.Find(feedback => feedback.Index == index) is not { } played || (played.IsOneTimeSound && played.HasPlayed))
            return;
        played.HasPlayed = true;
        itemInteraction.PlayFeedback(played);
    }
}
