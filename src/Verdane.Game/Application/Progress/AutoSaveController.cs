namespace Verdane.Game.Application;

/// <summary>Saves at intervals during play, between the menu and a map, on pause and on quit.</summary>
public sealed class AutoSaveController : SceneSingleton<AutoSaveController>
{
    /// <summary>Long enough for a run of clicks to share one save.</summary>
    private const float SaveDelay = 0.5f;

    internal int makeSaveTimeInterval = 300;

    private SceneName prevSceneName = SceneName.SplashScreen;
    private bool isSaveDue;
    private bool isLeaving;

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    /// <summary>Does nothing before start-up has loaded a save.</summary>
    public static void SavePlayerProgress()
    {
        if (UserSaveManager.HasUserSave)
            UserSaveManager.Save();
    }

    /// <summary>
    /// Saves in a moment, because items have passed between the backpack and what other players can reach. The room remembers that, so
    /// a crash before the next regular save would double them or lose them.
    /// </summary>
    public static void SaveExchange()
    {
        if (RelayNetworkConnection.Runner is { IsSolo: false })
            SaveSoon();
    }

    /// <summary>Saves in a moment, together with whatever else the moment brings. A game that is quitting has no such moment left.</summary>
    public static void SaveSoon()
    {
        if (App.IsQuitting)
        {
            SavePlayerProgress();
            return;
        }

        if (Current is not { isSaveDue: false } saver)
            return;

        saver.isSaveDue = true;
        saver.StartRoutine(saver.SaveLater());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Stage.Loaded += OnSceneLoaded;
        App.QuitRequested += SaveAndQuit;
    }

    protected override void OnApplicationPaused(bool paused)
    {
        if (paused)
            SaveEverything();
    }

    protected override void OnQuit() => SaveEverything();

    protected override void OnDestroy()
    {
        Stage.Loaded -= OnSceneLoaded;
        App.QuitRequested -= SaveAndQuit;
        base.OnDestroy();
    }

    private static void SaveEverything()
    {
        SavePlayerProgress();
        UserGameSettings.Save();
    }

    private static async Task<bool> AcceptsLoss() =>
        PopupWindowsManager.Current is not { } popups
        || await popups.Ask(new MessageWindowData("Save Error", "Save_QuitQuestion", PopupResult.Accept, PopupResult.Cancel))
            == PopupResult.Accept;

    /// <summary>Quits once the progress is on the disk, or the player does without. Asked a second time, it no longer waits.</summary>
    private async void SaveAndQuit()
    {
        if (!isLeaving)
        {
            isLeaving = true;
            isLeaving = await UserSaveManager.TrySave() || await AcceptsLoss();
        }

        if (isLeaving)
            App.Quit();
    }

    private IEnumerator<Wait> SaveLater()
    {
        yield return Wait.RealSeconds(SaveDelay);
        isSaveDue = false;
        SavePlayerProgress();
    }

    private void OnSceneLoaded(Scene scene, SceneLoadMode mode)
    {
        if (mode != SceneLoadMode.Single)
            return;
        var sceneName = SceneNamesConverter.GetSceneName(scene.Name);
        CancelCalls();
        if (SceneNamesConverter.IsPlayScene(sceneName))
            CallEvery(makeSaveTimeInterval, SavePlayerProgress, makeSaveTimeInterval);
        if (sceneName != SceneName.SplashScreen && prevSceneName != SceneName.SplashScreen)
            SavePlayerProgress();
        prevSceneName = sceneName;
    }
}
