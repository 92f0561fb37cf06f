/*
 * Converts scenes to load names and back, and sorts them into play and tutorial scenes.
 * CanyonNightmare shares GameCannion's name, so going to a name and back yields GameCannion. An
 * undefined scene or unknown name is logged and gets a fallback.
 */
namespace Verdane.Game.Foundation;

/// <summary>Between <see cref="SceneName"/> and the names that scenes are loaded by.</summary>
public static class SceneNamesConverter
{
    private static readonly SceneName[] NotPlayScene = [SceneName.SplashScreen, SceneName.DevSplashScreen, SceneName.MainMenu];

    /// <summary>
    /// CanyonNightmare is left out because GetSceneName never gives out its own name.
    /// </summary>
    private static readonly Dictionary<string, SceneName> ScenesByName =
        Enum.GetValues<SceneName>().Where(scene => scene != SceneName.CanyonNightmare).ToDictionary(scene => scene.ToString());

    public static string GetSceneName(SceneName sceneName)
    {
        if (Enum.GetName(sceneName == SceneName.CanyonNightmare ? SceneName.GameCannion : sceneName) is { } name)
            return name;
        Log.Error("Scene enum doesnt have a string");
        return "";
    }

    public static SceneName GetSceneName(string name)
    {
        if (ScenesByName.TryGetValue(name, out var scene))
            return scene;
        Log.Error("Scene name doesn't match any scene in controller.");
        return SceneName.SplashScreen;
    }

    /// <summary>
    /// Works by exclusion, so a newly added scene counts as a play scene unless it is listed.
    /// </summary>
    public static bool IsPlayScene(SceneName sceneName) => !NotPlayScene.Contains(sceneName);

    /// <summary>
    /// An unknown name becomes SplashScreen and therefore gives false.
    /// </summary>
    public static bool IsPlayScene(string name) => IsPlayScene(GetSceneName(name));

    public static bool IsTutorialScene(SceneName sceneName) => sceneName is SceneName.Tutorial or SceneName.Tutorial_GS;
}
