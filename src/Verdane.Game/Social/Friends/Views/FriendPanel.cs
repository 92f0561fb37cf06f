/*
 * Holds the id and name of one row, and passes statuses, names and presses on as events, so that
 * the row's parts and the list around it need not know each other. SetFriendInfo ends in SetUser,
 * so a status raises the name event as well.
 */
namespace Verdane.Game.Social;

/// <summary>The row of one friend or request.</summary>
public sealed class FriendPanel : Component
{
    [Wired] internal Label usernameTextHolder;
    internal NotificationNode? notificationNode;
    internal SceneObject? glow;

    public event Action<FriendStatus>? SetFriendInfoEvent;

    public event Action<string>? SetFriendUserNameEvent;

    public event Action<string>? OnButtonPressedEvent;

    public string UserId { get; private set; } = "";

    public string Username { get; private set; } = "";

    public void SetUser(string userId, string usernameToSet)
    {
        (UserId, Username) = (userId, usernameToSet);
        usernameTextHolder.Text = Markup.Escape(usernameToSet);
        SetFriendUserNameEvent?.Invoke(usernameToSet);
    }

    public void SetFriendInfo(string userId, FriendStatus friendInfo)
    {
        // Listeners run before SetUser, so UserId and Username still hold the row's former values
        // during this event.
        SetFriendInfoEvent?.Invoke(friendInfo);
        SetUser(userId, friendInfo.UserId);
    }

    public void OnButtonPressed()
    {
        ClaimAllNotifications();
        OnButtonPressedEvent?.Invoke(UserId);
        // The glow comes last because a listener may switch off the glow of all rows, as
        // FriendsOnlineControllerUI does.
        ShowButtonGlow(true);
    }

    public void ShowButtonGlow(bool active) => glow?.SetActive(active);

    public void ClaimAllNotifications() => notificationNode?.ClaimAll();

    public void DisplayNotification() => notificationNode?.SetNotification(1);
}
