namespace Verdane.Game.Application;

/// <summary>Loads the map's level, or the tutorial level for someone who has yet to play it, behind a progress popup.</summary>
public sealed class DefaultGameSceneLoader : GameSceneLoader
{
    internal SceneName defaultScene;
    internal SceneName TutorialScene;

    private readonly LoadingWindowData loadingWindow = new("", true, true, false);

    protected override SceneName SceneToLoad =>
        TutorialCompletionController.Instance.IsTutorialCompleted || GlobalSettings.applicationSettings.SkipVRTutorialWindows
            ? defaultScene
            : TutorialScene;

    protected override void OnStart()
    {
        base.OnStart();
        PopupWindowsManager.Instance.ShowPopup(loadingWindow, null);
        loadingWindow.UpdateProgress(0.5f, false);
    }

    protected override void OnLoadedFinish()
    {
        loadingWindow.UpdateProgress(1, true);
        ScreenEffectsController.Instance.fadeEffect.FadeIn(0);
    }
}
