/*
 * Plays a random clip at a random volume when the arrow is let go, and swaps it for a thud on
 * impact.
 */
namespace Verdane.Game.Combat;

/// <summary>The whistle of an arrow in flight, and its thud.</summary>
public sealed class ArrowSoundsController : Component
{
    [Wired] internal SoundSource audioSource;
    internal IReadOnlyList<SoundClip> flyClip = [];
    internal IReadOnlyList<SoundClip> hitClips = [];
    internal MinMax<float> minMaxArrowFlySoundVolume = (1, 1);

    private bool wasShot;

    public void PlayFlyingSound()
    {
        wasShot = true;
        audioSource.Clip = Rng.Pick(flyClip);
        audioSource.Volume = Rng.Range(minMaxArrowFlySoundVolume.Min, minMaxArrowFlySoundVolume.Max);
        audioSource.Play();
    }

    public void OnTargetHit()
    {
        // One thud for each flight: further hits stay silent until PlayFlyingSound sets the flag
        // again.
        if (!wasShot)
            return;
        wasShot = false;
        audioSource.Stop();
        audioSource.PlayOnce(Rng.Pick(hitClips));
    }
}
