namespace Verdane.Game.Foundation;

/// <summary>Step sounds on a source for each side. A step never cuts the previous one of its side short.</summary>
public class BaseFootstepController : Component
{
    [Wired] internal SoundSource footstepRight;
    [Wired] internal SoundSource footstepLeft;
    internal IReadOnlyList<SoundClip> footstepsSounds = [];
    internal MinMax<float> footstepVolumeRange = (0.4f, 0.5f);
    internal MinMax<float> audioStepPitchRange = (0.8f, 1);

    public virtual void PlayStepSound(SoundSource footstep) => Play(footstep, footstepsSounds, footstepVolumeRange);

    protected void Play(SoundSource source, IReadOnlyList<SoundClip> clips, MinMax<float> volume, MinMax<float>? pitch = null)
    {
        if (source.IsPlaying || clips.Count == 0)
            return;
        source.Volume = Rng.Range(volume.Min, volume.Max);
        var (lowest, highest) = pitch ?? audioStepPitchRange;
        source.Pitch = Rng.Range(lowest, highest);
        source.Clip = Rng.Pick(clips);
        source.Play();
    }
}
