/*
 * Adds one to its badge node for each friend request that the monitor reports, and claims one for
 * each press of the request button. Both go through OnActiveNotification. Creation connects the
 * two sources, and destruction disconnects the monitor.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges pending friend requests.</summary>
public sealed class NotificationNewFriends : Component
{
    [Wired] internal NotificationNode notificationTarget;
    [Wired] internal Button requestButton;
    internal FriendsDatabaseMonitor? friendsDatabaseMonitor;

    public event Action? notificationIngame;

    public void OnShowNotification(string friendAdded) => OnActiveNotification(true);

    public void OnActiveNotification(bool active)
    {
        if (active)
            notificationTarget.SetNotification(1);
        else
            notificationTarget.ClaimNotification(1);
    }

    public void OnWasAddRequestRead()
    {
        OnActiveNotification(false);
        // Raised after the claim, so listeners see the node's count already lowered.
        notificationIngame?.Invoke();
    }

    protected override void OnCreate() => InitNotification();

    protected override void OnDestroy() => friendsDatabaseMonitor?.friendRequestAdded -= OnShowNotification;

    private void InitNotification()
    {
        // Without a monitor no request can raise the badge, but the button is still connected
        // below.
        if (friendsDatabaseMonitor is null)
            Log.Error("FriendsDataBaseMonitor is null", this);
        else
            friendsDatabaseMonitor.friendRequestAdded += OnShowNotification;
        requestButton.Clicked.Add(OnWasAddRequestRead);
    }
}
