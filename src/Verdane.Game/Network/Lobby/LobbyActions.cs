using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>What several of the lobby's pages do alike.</summary>
internal static class LobbyActions
{
    private const string InternetUnreachableTitle = "SplashScreen_NoInternetConnection";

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

    /// <summary>Says whether the server is silent or full, or which of the two needs an update.</summary>
    public static void ShowNoInternetMessage()
    {
        var message = InternetConnectionStatus.Refusal switch
        {
            CloseReason.WrongVersion when InternetConnectionStatus.IsRelayOlder => "Network_OlderServer",
            CloseReason.WrongVersion => "Network_NewerServer",
            CloseReason.RelayFull => "Network_ServerFull",
            _ => "Network_NoAnswer",
        };
        PopupWindowsManager.Instance.ShowPopup(
            new MessageWindowData(InternetUnreachableTitle, message, PopupResult.Ok) { MessageValues = [NetSettings.Relay, App.Version] });
    }
}
