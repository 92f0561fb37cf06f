/*
 * Keeps unread counts per friend in NotificationManagerScene, where they outlast this component,
 * and mirrors them on the friend panels. An arriving message raises the count and marks the panel;
 * pressing the panel sets the count back to zero. When the panels are first set up, the stored
 * counts are replayed onto them.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges each friend's panel with that friend's unread messages.</summary>
public sealed class NotificationNewMessageController : Component
{
    [Wired] internal FriendsOnlineControllerUI friendsOnlineControllerUI;
    [Wired] internal PrivateMessagesController privateMessagesController;

    public event Action? notificationOnWasMessageRead;

    private static Dictionary<string, int> Unread => NotificationManagerScene.Instance.MessageCountByFriend;

    public void InitNotification()
    {
        // Removing the handlers first keeps a repeated call from subscribing them twice.
        UnsubscribeFromEvents();
        privateMessagesController.OnNewMessageReceivedFromFriend += OnShowNotificationOnUserName;
        friendsOnlineControllerUI.OnFriendPanelPressedEvent += OnWasMessageRead;
    }

    public void UnsubscribeFromEvents()
    {
        privateMessagesController.OnNewMessageReceivedFromFriend -= OnShowNotificationOnUserName;
        friendsOnlineControllerUI.OnFriendPanelPressedEvent -= OnWasMessageRead;
        friendsOnlineControllerUI.OnFriendsPanelSetup -= SetupNotifications;
    }

    public void SetupNotifications()
    {
        // A panel is marked once per unread message, so a count of 3 calls DisplayNotification
        // three times. A friend without a panel is skipped, and the count stays stored.
        foreach (var (friend, count) in Unread)
        {
            for (var i = 0; i < count; i++)
                friendsOnlineControllerUI.GetFriendPanel(friend)?.DisplayNotification();
        }

        // The replay runs for one setup only; a second would add the same messages again.
        friendsOnlineControllerUI.OnFriendsPanelSetup -= SetupNotifications;
    }

    public void OnShowNotificationOnUserName(string friendName)
    {
        Unread[friendName] = Unread.GetValueOrDefault(friendName) + 1;
        friendsOnlineControllerUI.GetFriendPanel(friendName)?.DisplayNotification();
        privateMessagesController.LastReadMessage(friendName);
    }

    public void OnWasMessageRead(string friendName)
    {
        notificationOnWasMessageRead?.Invoke();
        privateMessagesController.LastReadMessage(friendName);
        // NotificationNewMessage compares this with the last message received in game.
        NotificationManagerScene.Instance.LastMessageRecievedInMenu = privateMessagesController.LastMessage;
        Unread[friendName] = 0;
    }

    protected override void OnCreate()
    {
        // InitNotification also removes SetupNotifications, so the subscription below has to come
        // after it.
        InitNotification();
        friendsOnlineControllerUI.OnFriendsPanelSetup += SetupNotifications;
    }

    protected override void OnDestroy() => UnsubscribeFromEvents();
}
