/*
 * Starts a routine when InitSequenceController raises OnFinishInitSequence: it shows the loading
 * screen, waits for ScreenFadeDelay and then loads NextSceneToLoad, with the loading bar following
 * the load.
 */
namespace Verdane.Game.Application;

/// <summary>Takes the game from the end of start-up to its next scene, behind the loading screen.</summary>
public sealed class CompletedInitSequenceEvent : Component
{
    internal const float ScreenFadeDelay = 1;

    [Wired] internal LoadingScreenController loadingScreen;

    public SceneName NextSceneToLoad { get; init; } = SceneName.MainMenu;

    public void OnAllInitEnded()
    {
        StartRoutine(LoadNextScene());
        FrameRateLimiter.SetFrameRateFromSettings();
    }

    /// <summary>
    /// Subscribes in OnCreate because the controller starts its sequence in OnStart, and the event
    /// is raised once per sequence.
    /// </summary>
    protected override void OnCreate() => InitSequenceController.Instance.OnFinishInitSequence += OnAllInitEnded;

    private IEnumerator<Wait> LoadNextScene()
    {
        loadingScreen.ShowLoadingScreen();
        yield return Wait.Seconds(ScreenFadeDelay);
        loadingScreen.UpdateLoadingBar(
            Stage.Load(SceneNamesConverter.GetSceneName(NextSceneToLoad)), isFirstHalf: AdaptivePerformanceHandler.IsTestDue);
    }
}
