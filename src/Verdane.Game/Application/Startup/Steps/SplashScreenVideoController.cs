/*
 * Plays the films one after another in a routine begun in OnStart, independently of the
 * controller, which only waits for the state to become Successful. With SkipSplashScreenVideos or
 * an empty list there is nothing to wait for.
 */
namespace Verdane.Game.Application;

/// <summary>Plays the splash sequences from the moment the scene starts, and succeeds after the last.</summary>
public sealed class SplashScreenVideoController : InitSequenceStep
{
    [Wired] internal FilmPlayer videoPlayer;
    [Wired] internal SceneObject backgroundEffects;
    internal List<Film> videosOnSplashScreen = [];

    public override ErrorType ErrorType => ErrorType.InitSplashScreen;

    /// <summary>
    /// Leaves the state alone: the inherited RunStep would report success at once, before the films
    /// had ended.
    /// </summary>
    public override Task RunStep() => Task.CompletedTask;

    protected override void OnStart() => StartRoutine(PlayVideos());

    private IEnumerator<Wait> PlayVideos()
    {
        backgroundEffects.SetActive(false);
        foreach (var film in GlobalSettings.applicationSettings.SkipSplashScreenVideos ? [] : videosOnSplashScreen)
        {
            videoPlayer.Film = film;
            videoPlayer.Prepare();
            videoPlayer.Play();
            yield return Wait.While(() => videoPlayer.IsPlaying);
        }

        StepState = InitSequenceStepState.Successful;
        backgroundEffects.SetActive(true);
    }
}
