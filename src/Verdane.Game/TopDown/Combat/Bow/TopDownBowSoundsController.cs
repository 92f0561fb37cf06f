/*
 * Plays a creak whenever the pull passes a threshold, which then rises by one step, and a twang on
 * the shot. The end of a pull and a shot both reset the threshold, so the next draw creaks from
 * the start.
 */
namespace Verdane.Game.TopDown;

/// <summary>The creak of a bow being drawn, and the twang of its release.</summary>
public sealed class TopDownBowSoundsController : Component
{
    [Wired] internal TopDownBowController bowController;
    [Wired] internal SoundSource audioSource;
    internal IReadOnlyList<SoundClip> shootAudio = [];
    internal IReadOnlyList<SoundClip> stretchSound = [];

    /// <summary>The draw between one creak and the next.</summary>
    internal float stretchSoundFrequency;
    internal MinMax<float> pitchRange;

    private float nextForceThreshold;

    protected override void OnCreate()
    {
        bowController.OnPullForceChange += Creak;
        bowController.OnStopPull += Relax;
        bowController.OnShoot += Twang;
    }

    private void Creak(float force)
    {
        // With a step of 0.25, the first pull above 0 creaks, then those above 0.25 and 0.5. One
        // call raises one step at most.
        if (force <= nextForceThreshold)
            return;
        nextForceThreshold += stretchSoundFrequency;
        audioSource.Pitch = pitchRange.Clamp(force);
        audioSource.PlayOnce(Rng.Pick(stretchSound));
    }

    private void Relax() => nextForceThreshold = 0;

    private void Twang()
    {
        Relax();
        audioSource.PlayOnce(Rng.Pick(shootAudio));
    }
}
