/*
 * Hands its pool of clips to an AudioEmiter, which picks one at random and falls back to its own
 * clip when the pool is empty.
 */
namespace Verdane.Game.Foundation;

/// <summary>Plays one of several takes of a sound.</summary>
public sealed class RandomSoundPlayer : Component
{
    [Wired] internal AudioEmiter audioEmiter;
    internal IReadOnlyList<SoundClip> soundsPool = [];
    internal bool playOnEnable;

    public void PlayRandomSound() => audioEmiter.Play(soundsPool);

    public void PlayRandomSound(float volume) => audioEmiter.Play(soundsPool, volume);

    protected override void OnEnable()
    {
        if (playOnEnable)
            PlayRandomSound();
    }
}
