/*
 * Keeps two faders and a marker for the current one. A switch fades the current track out and the
 * other one in, so the marker has to flip between the two; whoever reads CurrentMusicFader
 * afterwards gets the new song's track.
 */
namespace Verdane.Game.Application;

/// <summary>Cross-fades from one song to the next.</summary>
public sealed class TwoTrackMusicPlayer : Component
{
    [Wired] internal MusicFader track1Fader;
    [Wired] internal MusicFader track2Fader;

    private TrackID currentTrack;

    private enum TrackID
    {
        Track1,
        Track2,
    }

    public MusicFader CurrentMusicFader => currentTrack == TrackID.Track1 ? track1Fader : track2Fader;

    public void SwitchMusic(SoundClip clip, float maxVolumeLevel, float fadeTime)
    {
        SetAllFadingTime(fadeTime);
        CurrentMusicFader.StartFadeOut();
        currentTrack = currentTrack == TrackID.Track1 ? TrackID.Track2 : TrackID.Track1;
        CurrentMusicFader.PlayClip(clip);
        CurrentMusicFader.StartFadeIn(maxVolumeLevel);
    }

    /// <summary>
    /// The other track may still be sounding from a recent switch, so both are faded.
    /// </summary>
    public void StopAllTracks()
    {
        track1Fader.StartFadeOut();
        track2Fader.StartFadeOut();
    }

    public void SetAllFadingTime(float fadeTime) => track1Fader.MusicFadingTime = track2Fader.MusicFadingTime = fadeTime;
}
