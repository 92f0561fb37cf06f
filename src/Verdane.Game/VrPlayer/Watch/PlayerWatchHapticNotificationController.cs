/*
 * Chimes for hunger and thirst warnings and for finished quest steps, and shakes the off hand
 * while the chime is loud enough. SetupPlayer has to fill the needs before AutorityChange
 * subscribes to them, because the subscription runs over that list. Both kinds of event end in
 * Notify, which only plays the sound. OnFrame then listens to the playing sound at intervals and
 * turns its loudness into pulses.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Has the watch chime for whatever the player should not miss, and shake the wrist as loudly as it chimes.</summary>
public sealed class PlayerWatchHapticNotificationController : Component, IPlayerComponentSetupable
{
    private const float singleHapticDuration = 0.2f;
    private const float audioLoudnessThreshold = 0.01f;
    private const int audioSampleLength = 1024;
    /// <summary>
    /// Half as long as a pulse, so a sound that stays loud sends the next pulse before the last one
    /// has run out.
    /// </summary>
    private const float audioSamplingRate = 0.1f;

    [Wired] internal SoundSource notificationAudioSource;
    internal float hapticAmplitude = 0.6f;

    private readonly List<PlayerNeedController> needs = [];
    private float timeSinceLastAudioSample;

    public void SetupPlayer(PlayerController player)
    {
        needs.Clear();
        needs.AddRange(player.PlayerNeedsController.PlayerNeeds
            .Where(need => need.StatType is PlayerStatType.Hunger or PlayerStatType.Thirst));
    }

    public void AutorityChange(bool hasAutority)
    {
        // Old handlers go first, so gaining authority twice in a row does not make one warning
        // chime twice.
        StopListening();
        if (!hasAutority)
            return;
        needs.ForEach(need => need.OnSatiationWarning += Warn);
        QuestsManager.Instance.OnUnfinishedQuestStepCompleted += Notify;
    }

    public void Notify() => notificationAudioSource.Play();

    protected override void OnFrame()
    {
        if (!notificationAudioSource.IsPlaying)
            return;
        timeSinceLastAudioSample += Time.Delta;
        if (timeSinceLastAudioSample < audioSamplingRate)
            return;
        timeSinceLastAudioSample = 0;
        if (MeasureLoudness() >= audioLoudnessThreshold)
            HandsHapticController.SendHapticImpulseOffHand(hapticAmplitude, singleHapticDuration);
    }

    protected override void OnDisable() => StopListening();

    private void Warn(float satiation) => Notify();

    private float MeasureLoudness()
    {
        var clip = notificationAudioSource.Clip!;
        var samples = clip.Samples();
        // Playhead times sample rate gives the frame, and times the channels the place among
        // interleaved samples: 0.5 at a rate of 48000 with two channels is 48000. The cap makes
        // the slice empty, not out of range, at the clip's end.
        var start = Math.Min((int)(notificationAudioSource.Playhead * Speakers.SampleRate) * clip.Channels, samples.Length);
        var sum = 0f;
        foreach (var sample in samples[start..Math.Min(start + audioSampleLength, samples.Length)])
            sum += MathF.Abs(sample) / short.MaxValue;
        // Divides by the whole window even when fewer samples are left, so the tail counts as
        // quieter: 256 samples averaging 0.02 give 0.005, which is under the threshold.
        return sum / audioSampleLength;
    }

    private void StopListening()
    {
        needs.ForEach(need => need.OnSatiationWarning -= Warn);
        QuestsManager.Current?.OnUnfinishedQuestStepCompleted -= Notify;
    }
}
