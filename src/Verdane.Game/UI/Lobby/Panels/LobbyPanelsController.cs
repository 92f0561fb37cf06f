/*
 * Listens to the lobby manager and turns its events into panels being switched on and off. The
 * start panel gives way to the quick-join or the room-creation panel when a session starts, and
 * comes back when the join fails. The connecting panel follows the session state on its own. The
 * handlers are attached in OnStart and taken off in OnDestroy.
 */
using Verdane.Protocol;

namespace Verdane.Game.UI;

/// <summary>Switches the lobby's small status panels.</summary>
public sealed class LobbyPanelsController : Component
{
    internal LoadingSceneStuckChecker? loadingSceneChack;
    [Wired] internal SceneObject connectingPanel;
    [Wired] internal SceneObject startPanel;
    [Wired] internal SceneObject quickJoinPanel;
    [Wired] internal SceneObject creatingRoomProcessingPanel;

    public void EnableStartPanel(bool toEnable) => startPanel.SetActive(toEnable);

    public void EnablePanelsDependOnNetworkConnected(bool connected) => connectingPanel.SetActive(!connected);

    public void ConnectingToRoom(bool connecting)
    {
        quickJoinPanel.SetActive(connecting);
        EnableStartPanel(!connecting);
    }

    public void CreatingRoom(bool creating)
    {
        creatingRoomProcessingPanel.SetActive(creating);
        EnableStartPanel(!creating);
    }

    public void AfterStartLoadingGame() => loadingSceneChack?.StartCheck();

    protected override void OnStart()
    {
        quickJoinPanel.SetActive(false);
        creatingRoomProcessingPanel.SetActive(false);

        var lobby = LobbyManager.Instance;
        lobby.SessionStateChanged += ShowConnection;
        lobby.OnStartSession += ShowJoining;
        lobby.OnJoinFailed += EndJoining;
        // The state may have changed before the handler was attached, so it is read once by hand.
        ShowConnection();
    }

    protected override void OnDestroy()
    {
        // The lobby manager may be gone first, and then there is nothing left to detach from.
        if (LobbyManager.Current is not { } lobby)
            return;

        lobby.SessionStateChanged -= ShowConnection;
        lobby.OnStartSession -= ShowJoining;
        lobby.OnJoinFailed -= EndJoining;
    }

    /// <summary>
    /// The two negations cancel out: the connecting panel is on exactly while IsConnectingToRelay
    /// is true.
    /// </summary>
    private void ShowConnection() => EnablePanelsDependOnNetworkConnected(!LobbyManager.Instance.IsConnectingToRelay);

    private void ShowJoining()
    {
        if (RoomSettingsController.Instance.IsSinglePlayer)
            CreatingRoom(true);
        else
            ConnectingToRoom(true);
        AfterStartLoadingGame();
    }

    private void EndJoining(CloseReason? reason)
    {
        // Which panel ShowJoining opened isn't recorded, so both are closed. Either call also
        // brings the start panel back.
        CreatingRoom(false);
        ConnectingToRoom(false);
    }
}
