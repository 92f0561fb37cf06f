namespace Verdane.Game.Foundation;

/// <summary>Plays the clip that an animation event carries, cutting the previous one short.</summary>
public sealed class AnimationEventSound : Component, IClipEventListener
{
    [Wired] internal SoundSource audioSource;

    /// <summary>The event's argument is an index into these.</summary>
    internal IReadOnlyList<SoundClip> clips = [];

    public void ListenTo(ClipEventTable events) => events.On(nameof(PlaySound), raised => PlaySound(clips[raised.Argument]));

    public void PlaySound(SoundClip? clip)
    {
        audioSource.Stop();
        audioSource.Clip = clip;
        audioSource.Play();
    }
}
