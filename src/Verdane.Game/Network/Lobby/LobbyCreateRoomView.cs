/*
 * Sets up a new room: its mode, its privacy and a name taken from the session list. Enabling the
 * page hides the overlay, applies the mode chosen last and fetches a name, which is fetched again
 * whenever the list changes. The create button writes the room settings first, then either joins
 * at once or hands the name to the password page, which does the joining itself.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>The page on which a new room gets its game mode and its privacy.</summary>
public sealed class LobbyCreateRoomView : Component
{
    private const string RoomNameHeaderLocKey = "CreateRoomView_RoomNameHeader";

    [Wired] internal SceneObject roomListView;
    [Wired] internal LobbyRoomPasswordView roomPasswordView;
    [Wired] internal SceneObject loadingOverlay;
    [Wired] internal Label gameModeTitle;
    [Wired] internal Label gameModeDescription;
    [Wired] internal Image gameModeIcon;
    [Wired] internal Label roomNameText;
    [Wired] internal Toggle isPrivateToggle;
    internal Color roomNameColor;

    private GameModeType selectedGameMode = GameModeType.Story;
    private string cachedRoomName = "";

    public event Action<GameModeType>? OnGameModeChanged;

    public string RoomName => cachedRoomName;

    public void ToggleSelectedGameMode(GameModeType mode)
    {
        // The mode must have an entry in the predefined data, as the result is used without a null
        // check.
        var data = UIPredefinedDataController.Instance.GetGameModeDataByType(mode)!;
        gameModeTitle.Text = data.LongName;
        gameModeIcon.Sprite = data.icon;
        gameModeDescription.Text = data.Description;
        OnGameModeChanged?.Invoke(mode);
        selectedGameMode = mode;
    }

    public void OnCreateButtonClicked()
    {
        // Written before the branch because both ways build on it: the password page only adds a
        // password to the current settings.
        RoomSettingsController.Instance.SetRoomProperties(SceneName.Verdane, selectedGameMode == GameModeType.PVP, isSinglePlayer: false);
        if (isPrivateToggle.IsOn)
        {
            if (!LobbyManager.Instance.IsAdmitted(cachedRoomName))
                return;
            Object.SetActive(false);
            roomPasswordView.Show(cachedRoomName, isCreatingRoom: true);
        }
        else
        {
            // The overlay stays up only if the join has started. A later failure arrives through
            // OnJoinFailed, which takes it down.
            loadingOverlay.SetActive(LobbyManager.Instance.JoinSession(cachedRoomName));
        }
    }

    public void OnBackButtonClick() => Object.SwitchTo(roomListView);

    protected override void OnEnable()
    {
        loadingOverlay.SetActive(false);
        ToggleSelectedGameMode(selectedGameMode);
        RefreshRoomName();
        LobbyManager.Instance.SessionsList.SessionListUpdated += RefreshRoomName;
        LobbyManager.Instance.OnJoinFailed += OnJoinFailed;
    }

    protected override void OnDisable()
    {
        // The manager may already be gone when the page is disabled, and then there is nothing to
        // unsubscribe from.
        LobbyManager.Current?.SessionsList.SessionListUpdated -= RefreshRoomName;
        LobbyManager.Current?.OnJoinFailed -= OnJoinFailed;
    }

    private void OnJoinFailed(CloseReason? reason) => loadingOverlay.SetActive(false);

    private void RefreshRoomName()
    {
        // The name is stored as well as shown, so the room is created under the one the player
        // saw.
        cachedRoomName = LobbyManager.Instance.SessionsList.GetUniqueRoomName(cachedRoomName);
        roomNameText.Text = $"{LocalizationController.Text(RoomNameHeaderLocKey)} <color=#{roomNameColor.HexRgb}>{cachedRoomName}</color>";
    }
}
