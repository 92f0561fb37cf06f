/*
 * Draws one listed room and joins it on request. Setup may be called again and again for the same
 * row, and the click acts on the room given last. An open room is joined directly, whereas a
 * private one goes to the password page.
 */
using Verdane.Protocol;

namespace Verdane.Game.Network;

/// <summary>One row of the room list.</summary>
public sealed class RoomListElementView : Component
{
    [Wired] internal Image lockImage;
    [Wired] internal Label nameText;
    [Wired] internal Image gameModeIcon;
    [Wired] internal Label gameModeText;
    [Wired] internal Label playersCountText;
    [Wired] internal Label averagePlayersLevelText;
    [Wired] internal Button joinButton;
    [Wired] internal LobbyRoomPasswordView roomPasswordView;
    [Wired] internal SceneObject roomListViewObject;

    private string sessionName = "";
    private RoomSettings? sessionData;

    public void Setup(RoomListing session)
    {
        sessionName = session.Name;
        sessionData = new RoomSettings(session.Properties);

        var mode = UIPredefinedDataController.Instance.GetGameModeDataByType(sessionData.GameMode)!;
        // Only the displayed text is escaped, so that a name containing tags is shown literally.
        // The name as received is kept for joining.
        nameText.Text = Markup.Escape(sessionName);
        gameModeIcon.Sprite = mode.icon;
        gameModeText.Text = mode.ShortName;
        lockImage.Enabled = sessionData.IsPrivate;
        playersCountText.Text = $"{session.PlayerCount}/{session.MaxPlayers}";
        averagePlayersLevelText.Text = sessionData.IsPvp ? "-" : $"{sessionData.Level}";
        // A full room, such as 4/4, stays listed but cannot be clicked.
        joinButton.Interactable = session.PlayerCount < session.MaxPlayers;
    }

    public void OnJoinButtonClick()
    {
        if (sessionData is null)
            return;

        // Must precede both ways in, since the password page writes the password into the current
        // settings.
        RoomSettingsController.Instance.SetRoomSetings(sessionData);
        if (sessionData.IsPrivate)
        {
            if (!LobbyManager.Instance.IsAdmitted(sessionName))
                return;
            roomListViewObject.SetActive(false);
            roomPasswordView.Show(sessionName, isCreatingRoom: false);
        }
        else
        {
            LobbyManager.Instance.JoinSession(sessionName, joinByMatchmaking: true);
        }
    }
}
