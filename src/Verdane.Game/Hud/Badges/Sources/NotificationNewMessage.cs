/*
 * Handles each message from a friend by storing the controller's last message as the one seen in
 * game, then comparing it with the one stored from the menu. If they are equal, one is claimed
 * from the badge; otherwise one is added.
 */
namespace Verdane.Game.Hud;

/// <summary>Badges private messages that arrive during play.</summary>
public sealed class NotificationNewMessage : Component
{
    [Wired] internal NotificationNode newMessageNotificationTarget;
    [Wired] internal PrivateMessagesController privateMessagesController;

    public void OnShowNotificationNewmessage(string friendName)
    {
        privateMessagesController.LastReadMessage(friendName);
        NotificationManagerScene.Instance.LastMessageRecievedInGame = privateMessagesController.LastMessage;
        if (NotificationManagerScene.Instance.CompareLastMessage())
            newMessageNotificationTarget.ClaimNotification(1);
        else
            newMessageNotificationTarget.SetNotification(1);
    }

    protected override void OnCreate() => privateMessagesController.OnNewMessageReceivedFromFriend += OnShowNotificationNewmessage;
}
