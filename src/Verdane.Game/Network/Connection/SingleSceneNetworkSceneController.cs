namespace Verdane.Game.Network;

/// <summary>Loads a room's map as the only scene, and the main menu when the room ends.</summary>
public sealed class SingleSceneNetworkSceneController : Component, INetSceneLoader
{
    [Wired] internal MapList mapsList;

    public IEnumerator<Wait> LoadScene(NetRunner runner, int scene)
    {
        PopupWindowsManager.Current?.ShowPopup(new LoadingWindowData(clearCameraTarget: true), null);
        yield return Wait.Frame;

        if (mapsList.Maps.Find(map => (int)map.SceneName == scene) is not { } found)
        {
            Log.Error($"The room plays in scene {scene}, which is no map of this build.");
            runner.Shutdown();
            yield break;
        }

        yield return Wait.For(SwitchScene(Stage.ActiveScene.Name, found.SceneName));
    }

    public void OnRoomEnded(NetRunner runner) => ReturnToMenu();

    /// <summary>The menu takes its own loading screen down, unless it has a use for it.</summary>
    public void ReturnToMenu() => Stage.Load(SceneNamesConverter.GetSceneName(SceneName.MainMenu));

    private static IEnumerator<Wait> SwitchScene(string prevScene, SceneName newScene)
    {
        Log.Info($"Switching Scene from {prevScene} to {(int)newScene}");
        yield return Stage.Load(SceneNamesConverter.GetSceneName(newScene));
        Log.Info($"Switched Scene from {prevScene} to {(int)newScene}");
    }
}
