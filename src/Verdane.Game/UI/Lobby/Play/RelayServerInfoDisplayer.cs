/*
 * Writes the current room's region, name, player count and password line into labels. While
 * enabled it listens to the lobby's session and player events and to language changes, and each of
 * them leads to NetworkStateChange, which rewrites all four texts. What it shows comes from two
 * sources: the local room settings, which exist without a connection, and the running session,
 * which may be missing.
 */
namespace Verdane.Game.UI;

/// <summary>Tells which room the player is in, how full it is, and its password.</summary>
public sealed class RelayServerInfoDisplayer : Component
{
    private const string SoloPlayerCountLocKey = "solo";
    private const string ShowPasswordLocKey = "MainMenu_ShowPasswordToggle";
    private const string HiddenPassword = "*****";

    [Wired] internal Label region;
    [Wired] internal Label roomName;
    [Wired] internal Label playerCount;
    [Wired] internal Label showPasswordLabel;
    [Wired] internal Toggle showPasswordToggle;
    [Wired] internal SceneObject publicServerLabelObject;
    [Wired] internal RegionsList networkRegions;

    /// <summary>The room lists only that it has a password. The password itself is the one this player set or typed.</summary>
    private static RoomSettings Room => RoomSettingsController.Instance.CurrentRoomSettings;

    /// <summary>
    /// Null when there is no lobby manager or it is not connected to a game, so the texts below
    /// need only one check for both cases.
    /// </summary>
    private static NetRunner? Session => LobbyManager.Current is { IsConnectedToGame: true } lobby ? lobby.Runner : null;

    public void NetworkStateChange()
    {
        UpdateRegionText();
        UpdatePlayerCount();
        UpdateRoomName();
        OnShowPasswordToggleChanged(showPasswordToggle.IsOn);
    }

    /// <summary>
    /// Also called directly by NetworkStateChange, since the caption is localized and the password
    /// may have changed. The mask has the same length whatever the password is.
    /// </summary>
    public void OnShowPasswordToggleChanged(bool isShowingPassword) => showPasswordLabel.Text =
        $"{LocalizationController.Text(ShowPasswordLocKey)}: {(isShowingPassword ? Room.Password : HiddenPassword)}";

    public void UpdateRegionText()
    {
        if (Session is null)
            region.Text = "---";
        else
            region.ShowKey(Room.IsSinglePlayer ? null : networkRegions.regions.Find(entry => entry.Region == Session.RoomInfo?.Region)?.Name);
    }

    /// <summary>
    /// Single player is tested first, so a solo room shows the localized word even while a session
    /// runs. Otherwise three players in a room for eight give "3/8", and without a session the text
    /// is "-/-".
    /// </summary>
    public void UpdatePlayerCount() => playerCount.Text =
        Room.IsSinglePlayer ? LocalizationController.Text(SoloPlayerCountLocKey)
        : Session is { } session ? $"{session.Players.Count}/{RoomSettingsController.Instance.MaxPlayerInSesssion}"
        : "-/-";

    public void UpdateRoomName() => roomName.Text = Session?.RoomInfo?.Name ?? "";

    protected override void OnEnable()
    {
        LobbyManager.Instance.SessionStateChanged += NetworkStateChange;
        LobbyManager.Instance.OtherPlayerChange += NetworkStateChange;
        LocalizationController.Instance.onLanguageChange += NetworkStateChange;
        showPasswordToggle.Changed.Add(OnShowPasswordToggleChanged);

        // A single-player room fails both patterns, so neither the password toggle nor the public
        // label appears; for a shared room exactly one does.
        showPasswordToggle.Object.SetActive(Room is { IsSinglePlayer: false, IsPrivate: true });
        publicServerLabelObject.SetActive(Room is { IsSinglePlayer: false, IsPrivate: false });
        // Each time the panel opens the password is masked again. This precedes
        // NetworkStateChange, which reads the toggle.
        showPasswordToggle.IsOn = false;
        NetworkStateChange();
    }

    protected override void OnDisable()
    {
        // Current with a null check, not Instance as in OnEnable, because the lobby manager may
        // already be gone when this is disabled.
        LobbyManager.Current?.SessionStateChanged -= NetworkStateChange;
        LobbyManager.Current?.OtherPlayerChange -= NetworkStateChange;
        LocalizationController.Instance.onLanguageChange -= NetworkStateChange;
        showPasswordToggle.Changed.Remove(OnShowPasswordToggleChanged);
    }
}
