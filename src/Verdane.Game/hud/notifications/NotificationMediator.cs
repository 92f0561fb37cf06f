namespace Verdane.Game.Hud;

/// <summary>Subscribes a scene's notification handler to the events that it should announce.</summary>
public abstract class NotificationMediator : Component
{
    [Wired] internal SoundSource soundSource;
    internal List<VRNotificationData> notificationDataList = [];

    public IReadOnlyList<VRNotificationData> NotificationDataList => notificationDataList;

    public NotificationEventHandler EventHandler => field ??= new NotificationEventHandler(notificationDataList, soundSource);
}
