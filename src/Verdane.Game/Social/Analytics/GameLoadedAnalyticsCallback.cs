namespace Verdane.Game.Social;

/// <summary>Reports a loaded map when content tells it to.</summary>
public sealed class GameLoadedAnalyticsCallback : Component
{
    public void SendGameLoadedAnalytic() => SendGameLoadedAnalytic(RoomSettingsController.Instance.CurrentRoomSettings.SceneName);

    public void SendGameLoadedAnalytic(SceneName sceneName) => AnalyticsController.OnGameLoaded(sceneName);
}
