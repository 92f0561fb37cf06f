/*
 * Survives scene loads and saves progress on a repeating timer in play scenes, on a change of
 * scene, and on pause or quit, which save the game settings too. Each single-mode load replaces
 * the timer and remembers its scene for the check at the next load.
 */
namespace Verdane.Game.Foundation;

/// <summary>Saves at intervals during play, between the menu and a map, on pause and on quit.</summary>
public sealed class AutoSaveController : SceneSingleton<AutoSaveController>
{
    internal int makeSaveTimeInterval = 300;

    private SceneName prevSceneName = SceneName.SplashScreen;

    protected override bool DontDestroySingletonOnLoad => true;

    protected override bool DestroyGameobjectDuplicate => true;

    /// <summary>Does nothing before start-up has loaded a save.</summary>
    public static void SavePlayerProgress()
    {
        if (UserSaveManager.HasUserSave)
            UserSaveManager.Save();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Stage.Loaded += OnSceneLoaded;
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
        base.OnDestroy();
    }

    private static void SaveEverything()
    {
        SavePlayerProgress();
        UserGameSettings.Save();
    }

    private void OnSceneLoaded(Scene scene, SceneLoadMode mode)
    {
        // An additive load leaves the timer and the remembered scene alone.
        if (mode != SceneLoadMode.Single)
            return;
        var sceneName = SceneNamesConverter.GetSceneName(scene.Name);
        // Without this, timers would pile up from one play scene to the next.
        CancelCalls();
        if (SceneNamesConverter.IsPlayScene(sceneName))
            CallEvery(makeSaveTimeInterval, SavePlayerProgress, makeSaveTimeInterval);
        // The first load never saves here, because prevSceneName starts as SplashScreen; a later
        // move from menu to map does.
        if (sceneName != SceneName.SplashScreen && prevSceneName != SceneName.SplashScreen)
            SavePlayerProgress();
        prevSceneName = sceneName;
    }
}
