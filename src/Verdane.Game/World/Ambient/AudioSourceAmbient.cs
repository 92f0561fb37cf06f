/*
 * Moves its one source to the chosen place, and brings it in and out through the fader.
 */
namespace Verdane.Game.World;

/// <summary>A layer with a source of its own, which fades in and out.</summary>
public sealed class AudioSourceAmbient : Ambient
{
    [Wired] internal SoundSource audioSource;
    [Wired] internal MusicFader audioFader;

    public override void Setup(List<Transform>? spatialLocations = null)
    {
        base.Setup(spatialLocations);
        // A source still sounding, as it may during a fade-out, is brought back here, since PlayAt
        // starts no fade for one that plays.
        if (audioSource.IsPlaying)
            audioFader.StartFadeIn();
        PrepareReset(audioSource.Loop);
    }

    public override void Desetup()
    {
        base.Desetup();
        audioFader.StartFadeOut();
    }

    protected override void PlayAt(Transform location)
    {
        audioSource.Transform.Position = location.Position;
        if (!audioSource.IsPlaying)
            audioFader.StartFadeIn();
    }
}
