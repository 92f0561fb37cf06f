namespace Verdane.Game.Network;

/// <summary>What several of the lobby's pages do alike.</summary>
internal static class LobbyActions
{
    private const string InternetUnreachableTitle = "SplashScreen_NoInternetConnection";
    private const string SilentServerMessage = "Network_NoAnswer";

    public static void SwitchTo(this SceneObject page, SceneObject next)
    {
        page.SetActive(false);
        next.SetActive(true);
    }

    /// <summary>Joins a fitting room or makes one. False if the player may not.</summary>
    public static bool QuickJoin()
    {
        RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, GamePrefs.ShowPvpServers, isSinglePlayer: false);
        return LobbyManager.Instance.JoinSession(null, joinByMatchmaking: true);
    }

    public static void ShowNoInternetMessage() =>
        PopupWindowsManager.Instance.ShowPopup(
            new MessageWindowData(InternetUnreachableTitle, SilentServerMessage, PopupResult.Ok) { MessageValues = [NetSettings.Relay] });
}
