/*
 * Keeps a time stamp for the application and one for play, and adds what has passed since each to
 * the save. SaveTime does so every 60 seconds, on pausing and on quitting, and moves the stamps
 * forward so that no stretch is counted twice. A scene change or a resume sets the play stamp
 * afresh.
 */
namespace Verdane.Game.Application;

/// <summary>Adds up the time spent in the application, and the time that the current character has played.</summary>
public sealed class GameTimeController : SceneSingleton<GameTimeController>, IAutoFindSingleton, IAutoCreateSingleton
{
    private const float UpdateTimeInterval = 60;

    /// <summary>When each was last added to its total; 0 while it is not being counted.</summary>
    private static float gameTimeLastCountTime;
    private static float appTimeLastCountTime;

    protected override bool DontDestroySingletonOnLoad => true;

    /// <summary>
    /// Adds the seconds not yet saved to the saved ones: 540 saved and 60 since the stamp give 10
    /// minutes.
    /// </summary>
    public static float GetTotalGameTimeMinutes() =>
        ((PlayerSaveController.HasPlayerCharacterLoaded ? PlayerSaveController.CurrentPlayerSave.Stats.GameTime : 0)
            + Since(gameTimeLastCountTime)) / 60;

    public static float GetTotalAppTimeMinutes() =>
        ((UserSaveManager.HasUserSave ? UserSaveManager.CurrentUserSave.AppTime : 0) + Since(appTimeLastCountTime)) / 60;

    public static void SaveTime()
    {
        // Leaves the stamp alone, so the time waits for a later call.
        if (!UserSaveManager.HasUserSave)
            return;
        // Must come before the stamp moves, or Since would give 0.
        GamePrefs.TotalTimeInApp = UserSaveManager.CurrentUserSave.AppTime += Since(appTimeLastCountTime);
        appTimeLastCountTime = Time.UnscaledNow;
        SaveInGameTime();
    }

    public static void SaveInGameTime()
    {
        // A stamp of 0 means no play scene; going on would set it to now and start counting there.
        if (gameTimeLastCountTime <= 0 || !PlayerSaveController.HasPlayerCharacterLoaded)
            return;
        PlayerSaveController.CurrentPlayerSave.Stats.GameTime += Since(gameTimeLastCountTime);
        gameTimeLastCountTime = Time.UnscaledNow;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Stage.ActiveSceneChanged += OnActiveSceneChanged;
    }

    protected override void OnStart()
    {
        appTimeLastCountTime = Time.UnscaledNow;
        CallEvery(UpdateTimeInterval, SaveTime, UpdateTimeInterval);
    }

    protected override void OnApplicationPaused(bool paused)
    {
        if (paused)
            SaveTime();
        else
            RestartPlayTime(Stage.ActiveScene);
    }

    protected override void OnQuit() => SaveTime();

    protected override void OnDestroy()
    {
        Stage.ActiveSceneChanged -= OnActiveSceneChanged;
        base.OnDestroy();
    }

    /// <summary>
    /// Without the check, a stamp of 0 would yield the whole clock reading.
    /// </summary>
    private static float Since(float lastCountTime) => lastCountTime > 0 ? Time.UnscaledNow - lastCountTime : 0;

    private static void RestartPlayTime(Scene scene) =>
        gameTimeLastCountTime = SceneNamesConverter.IsPlayScene(scene.Name) ? Time.UnscaledNow : 0;

    private void OnActiveSceneChanged(Scene previous, Scene next) => RestartPlayTime(next);
}
