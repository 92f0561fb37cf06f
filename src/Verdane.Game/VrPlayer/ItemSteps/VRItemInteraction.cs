/*
 * Base for one step of work on a part, with the sounds and haptics that go with it. The
 * `VRItemInteractionPart` switches the step on through `IsActive`, passes on grabs and releases,
 * and calls `UpdateItem` in each frame in which a hand works on the part. A derived step supplies
 * `InteractionProgress`, moves things in `UpdateTransform`, and calls `InteractionFinished` when
 * done, which sends control back to the part. The progress sound depends on a moving average of
 * the change in progress, which `ResetInteraction` empties.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Something that a hand does to a part of an item, from its beginning at 0 to its end at 1.</summary>
public abstract class VRItemInteraction : Component
{
    [Wired] internal VRItemInteractionPart interactionPart;
    [Wired] internal AudioEmiter audioEmiter;

    /// <summary>From where on it may count as done.</summary>
    internal float percentageProgressToComplete = 1;

    internal IReadOnlyList<SoundClip> soundsOnGrabbed = [];
    internal HapticInfo? hapticOnGrabbed;
    internal IReadOnlyList<SoundClip> soundDuringProgressUpdate = [];
    internal IReadOnlyList<SoundClip> soundsAfterInteractionComplete = [];
    internal HapticInfo? hapticAfterInteractionComplete;

    /// <summary>The progress in a frame that makes it sound, and below which it may sound again.</summary>
    internal float averageProgressToPlayProgressionSound = 0.01f;
    internal float averageProgressToResetProgressionSound = 0.005f;
    internal float cooldownBetweenProgressSound = 0.5f;
    internal MinMax<float> progressRangeToPlayProgressionSound = (0, 1);
    /// <summary>
    /// Must be at least 1, as an empty buffer fails at the first update. It is read once, in
    /// `OnCreate`, so later changes have no effect.
    /// </summary>
    internal int trackedFramesForAverageProgress = 5;

    private float[] progressChangedInFrames = [];
    private int index;
    private float previousInteractionProgress;
    private float currentAverageProgress;
    private bool? hasPlayedProgressSoundWithPositiveValues;
    private float cooldownLeft;

    public abstract float InteractionProgress { get; }

    public bool IsActive { get; set; }

    protected PLMHandGrabber? CurrentGrabber { get; private set; }

    public virtual void OnGrabbed(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        CurrentGrabber = grabber;
        PlaySound(soundsOnGrabbed);
        PlayHaptic(hapticOnGrabbed);
    }

    public virtual void OnRelased(PLMHandGrabber grabber, PLMGrabbable grabbable) => CurrentGrabber = null;

    public void UpdateItem()
    {
        // Progress is measured before the step moves, so a step that works out its progress in
        // `UpdateTransform` has that change counted at the next call.
        CalculateAverageProgress();
        UpdateProgressSounds();
        UpdateTransform();
    }

    public void ResetInteraction(bool shouldResetVisuals)
    {
        // The derived values go first, because the next line reads the progress they leave behind.
        // The other way round, the first update would count the fall back to the start as
        // movement.
        ResetInteractionValues(shouldResetVisuals);
        previousInteractionProgress = InteractionProgress;
        Array.Clear(progressChangedInFrames);
        (index, currentAverageProgress, cooldownLeft, hasPlayedProgressSoundWithPositiveValues) = (0, 0, 0, null);
        IsActive = false;
    }

    internal void PlayFeedback(AnimationFeedback feedback)
    {
        PlaySound(feedback.Sounds);
        PlayHaptic(feedback.Haptic);
    }

    protected abstract void UpdateTransform();

    protected abstract void ResetInteractionValues(bool shouldResetVisuals);

    protected override void OnCreate() => progressChangedInFrames = new float[trackedFramesForAverageProgress];

    protected void InteractionFinished()
    {
        // The hand is remembered first: finishing the step raises events, and a release in their
        // course would clear `CurrentGrabber` before the last haptic is sent.
        var hand = CurrentGrabber;
        interactionPart.FinishCurrentStep();
        PlaySound(soundsAfterInteractionComplete);
        PlayHaptic(hapticAfterInteractionComplete, hand);
    }

    protected void PlaySound(IReadOnlyList<SoundClip> clips)
    {
        if (clips.Count > 0)
            audioEmiter.Play(clips);
    }

    protected void PlayHaptic(HapticInfo? pulse) => PlayHaptic(pulse, CurrentGrabber);

    private static void PlayHaptic(HapticInfo? pulse, PLMHandGrabber? hand)
    {
        if (pulse is not null && hand is not null)
            HandsHapticController.SendHapticImpulse(hand.HandSide, pulse.Amplitude, pulse.Duration);
    }

    private void CalculateAverageProgress()
    {
        // Overwrites the oldest change in a ring, then averages all slots, including those still
        // 0. With five slots and 0.02 gained in each frame, the average after a reset reads 0.004,
        // 0.008, then 0.012, so it passes the default threshold of 0.01 in the third frame.
        progressChangedInFrames[index] = InteractionProgress - previousInteractionProgress;
        index = (index + 1) % progressChangedInFrames.Length;
        previousInteractionProgress = InteractionProgress;
        currentAverageProgress = 0;
        foreach (var change in progressChangedInFrames)
            currentAverageProgress += change / progressChangedInFrames.Length;
    }

    private void UpdateProgressSounds()
    {
        cooldownLeft = MathF.Max(0, cooldownLeft - Time.Delta);
        var isPositive = currentAverageProgress >= 0;
        var range = progressRangeToPlayProgressionSound;
        // The null flag means ready to sound. With the defaults an average of 0.012 plays, 0.007
        // keeps it silent, and 0.004 makes it ready again, though the cooldown must also have run
        // out. The gap between the two thresholds stops a wavering hand from setting the sound off
        // again and again.
        if (hasPlayedProgressSoundWithPositiveValues is null && cooldownLeft <= 0
            && InteractionProgress >= range.Min && InteractionProgress <= range.Max
            && currentAverageProgress >= averageProgressToPlayProgressionSound)
        {
            PlaySound(soundDuringProgressUpdate);
            (hasPlayedProgressSoundWithPositiveValues, cooldownLeft) = (isPositive, cooldownBetweenProgressSound);
        }
        else if (currentAverageProgress < averageProgressToResetProgressionSound || hasPlayedProgressSoundWithPositiveValues != isPositive)
        {
            hasPlayedProgressSoundWithPositiveValues = null;
        }
    }
}
