/*
 * Shows a friend's name and status in white or red, and swaps the two join buttons. Every status
 * that the row's FriendPanel is given arrives here through its event, and the room in it is kept
 * for a later press of the join button.
 */
namespace Verdane.Game.Social;

/// <summary>The part of a friend's row that says whether they are online.</summary>
public sealed class FriendJoinToGamePanel : Component
{
    private const string OnlineLocalizationKey = "Online";
    private const string OfflineLocalizationKey = "Offline";

    [Wired] internal Label playerNick;
    [Wired] internal Label playerStatusText;
    [Wired] internal SceneObject onlineJoinButton;
    [Wired] internal SceneObject offlineJoinButton;
    internal Color fontRed = Color.Red;
    internal Color fontWhite = Color.White;

    private string friendRoomName = "";

    public void SetFriendInfo(FriendStatus friendInfo)
    {
        friendRoomName = friendInfo.Room;
        // A new status always brings back the offline button, so whoever offers joining has to
        // call SetCanJoin(true) after it.
        SetCanJoin(false);
        playerStatusText.Text = LocalizationController.Text(friendInfo.IsOnline ? OnlineLocalizationKey : OfflineLocalizationKey);
        playerNick.Color = playerStatusText.Color = friendInfo.IsOnline ? fontWhite : fontRed;
    }

    public void SetCanJoin(bool canJoin)
    {
        onlineJoinButton.SetActive(canJoin);
        offlineJoinButton.SetActive(!canJoin);
    }

    public void OnJoinFriendInRoom()
    {
        // While no room is known, as before the first status, a press does nothing.
        if (friendRoomName.Length > 0)
            AnalyticsController.LaunchGame(AnalyticsController.PlayType.FriendJoin);
    }

    protected override void OnCreate() => Require<FriendPanel>().SetFriendInfoEvent += SetFriendInfo;
}
