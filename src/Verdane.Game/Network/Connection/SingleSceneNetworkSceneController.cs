namespace Verdane.Game.Network;

/// <summary>Loads a room's map as the only scene, and the main menu when the room ends.</summary>
public sealed class SingleSceneNetworkSceneController : Component, INetSceneLoader
{
    [Wired] internal MapList mapsList;

    /// <summary>Whether this game has left the menu for the room.</summary>
    private bool hasMap;

    /// <summary>The game has the map of the room that it has just entered, and is about to load it.</summary>
    public event Action<NetRunner>? MapFound;

    public IEnumerator<Wait> LoadScene(NetRunner runner, int scene)
    {
        // Players choose a room by the map that it names, which also says who may enter.
        var named = new RoomSettings(runner.RoomInfo!.Properties).SceneName;
        var found = mapsList.Maps.Find(map => (int)map.SceneName == scene && map.SceneName == named);
        hasMap = found is not null;
        if (found is null)
        {
            Log.Error($"The room plays in scene {scene}, which is no map of this build.");
            runner.Shutdown();
            yield break;
        }

        MapFound?.Invoke(runner);
        PopupWindowsManager.Current?.ShowPopup(new LoadingWindowData(clearCameraTarget: true), null);
        yield return Wait.Frame;
        yield return Wait.For(SwitchScene(Stage.ActiveScene.Name, found.SceneName));
    }

    public void OnRoomEnded(NetRunner runner)
    {
        if (hasMap)
            ReturnToMenu();
    }

    /// <summary>The menu takes its own loading screen down, unless it has a use for it.</summary>
    public void ReturnToMenu() => Stage.Load(SceneNamesConverter.GetSceneName(SceneName.MainMenu));

    private static IEnumerator<Wait> SwitchScene(string prevScene, SceneName newScene)
    {
        Log.Info($"Switching Scene from {prevScene} to {(int)newScene}");
        yield return Stage.Load(SceneNamesConverter.GetSceneName(newScene));
        Log.Info($"Switched Scene from {prevScene} to {(int)newScene}");
    }
}
