/*
 * Moves the volume of one source from a start to a goal over a number of seconds. StartFadeIn and
 * StartFadeOut record the fade through Begin, and OnFrame carries it out until the time is used
 * up. There is a single set of fade fields, so a new fade replaces the running one and goes on
 * from the volume reached so far.
 */
namespace Verdane.Game.Foundation;

/// <summary>Fades one source in or out. A fade to silence ends by pausing it.</summary>
public sealed class MusicFader : Component
{
    [Wired] internal SoundSource musicToFade;
    internal float musicFadingTime = 1.25f;

    private FadeState clipState;
    private float cachedVolume;
    private float startVolume;
    private float goalVolume;
    private float elapsedTime;
    private float finalFadingTime;

    private enum FadeState
    {
        None,
        FadeIn,
        FadeOut,
    }

    public SoundSource MusicToFade => musicToFade;

    public SoundClip? AudioClip
    {
        get => musicToFade.Clip;
        set => musicToFade.Clip = value;
    }

    public float MusicFadingTime
    {
        get => musicFadingTime;
        set => musicFadingTime = value;
    }

    public void PlayClip(SoundClip clip)
    {
        AudioClip = clip;
        clipState = FadeState.FadeIn;
    }

    /// <summary>What rests starts from silence, and what is playing swells from where it is.</summary>
    public void StartFadeIn(float? targetVolumeLevel = null, float? customFadingTime = null, bool resetAudioIfNotPlaying = true)
    {
        // Without a target the goal is cachedVolume, the volume the source had in OnCreate, so
        // that a source faded to silence finds its way back.
        Begin(FadeState.FadeIn, musicToFade.IsPlaying ? musicToFade.Volume : 0, targetVolumeLevel ?? cachedVolume, customFadingTime);
        // With resetAudioIfNotPlaying off, a resting source is not started here, and the caller
        // has to play it.
        if (musicToFade.IsPlaying || !resetAudioIfNotPlaying)
            return;
        musicToFade.Stop();
        musicToFade.Play();
    }

    public void StartFadeOut(float? targetVolumeLevel = null, float? customFadingTime = null) =>
        Begin(FadeState.FadeOut, musicToFade.Volume, targetVolumeLevel ?? 0, customFadingTime);

    protected override void OnCreate() => cachedVolume = musicToFade.Volume;

    protected override void OnFrame()
    {
        if (clipState == FadeState.None)
            return;
        if (elapsedTime < finalFadingTime)
        {
            elapsedTime += Time.Delta;
            // A fade from 0.8 to 0 over 2 seconds stands at 0.6 after half a second.
            musicToFade.Volume = Scalar.Mix(startVolume, goalVolume, elapsedTime / finalFadingTime);
            return;
        }

        // Reached one frame after the last volume step. Only a goal of exactly 0 pauses the
        // source; a fade-out to 0.2 leaves it playing quietly.
        if (clipState == FadeState.FadeOut && goalVolume == 0)
            musicToFade.Pause();
        clipState = FadeState.None;
    }

    private void Begin(FadeState state, float from, float to, float? seconds)
    {
        (clipState, startVolume, goalVolume, elapsedTime, finalFadingTime) = (state, from, to, 0, seconds ?? musicFadingTime);

        // At once: what starts to play in this frame would else be heard at its old volume first.
        if (finalFadingTime > 0)
            musicToFade.Volume = from;
    }
}
