/*
 * Leads from the first page to solo play, the save slots and the settings. Both sub-views are set
 * up once on creation, and opening one hides this page before the view is shown. Starting solo
 * play locks the buttons for as long as the lobby is connecting.
 */
namespace Verdane.Game.Network;

/// <summary>The menu's first page: solo play, multiplayer, save slots and settings.</summary>
public sealed class LobbyMainView : Component
{
    [Wired] internal MenuViewBase settingsView;
    [Wired] internal MenuViewBase saveSlotsView;
    [Wired] internal SceneObject lockButtonsOverlay;

    public void OnSoloClick()
    {
        RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, isPvp: false, isSinglePlayer: true);
        LobbyManager.Instance.JoinSinglePlayer();
        UpdateLockOverlay();
    }

    public void OnSaveSlotsClick() => Open(saveSlotsView);

    public void OnSaveSlotsClose() => saveSlotsView.Object.SwitchTo(Object);

    public void OnSettingsClick() => Open(settingsView);

    public void OnSettingsClose() => settingsView.Object.SwitchTo(Object);

    protected override void OnCreate()
    {
        settingsView.Setup();
        saveSlotsView.Setup();
    }

    protected override void OnDestroy() => LobbyManager.Current?.SessionStateChanged -= UpdateLockOverlay;

    private void Open(MenuViewBase view)
    {
        Object.SwitchTo(view.Object);
        view.ShowView(null);
    }

    private void UpdateLockOverlay()
    {
        var lobby = LobbyManager.Instance;
        // Removing the handler first keeps it from being added twice. It is added again only while
        // the connection is pending, so the last call, which lifts the lock, also ends the
        // subscription.
        lobby.SessionStateChanged -= UpdateLockOverlay;
        lockButtonsOverlay.SetActive(lobby.IsConnectingToRelay);
        if (lobby.IsConnectingToRelay)
            lobby.SessionStateChanged += UpdateLockOverlay;
    }
}
