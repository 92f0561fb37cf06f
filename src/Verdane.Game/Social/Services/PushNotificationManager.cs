namespace Verdane.Game.Social;

/// <summary>Where reminders are scheduled. A desktop has nothing to show them with, so this build lets them go.</summary>
public class PushNotificationManager : SceneSingleton<PushNotificationManager>
{
    protected override bool DontDestroySingletonOnLoad => true;

    public virtual void SendNotification(NotificationType notificationType, TimeSpan delay) { }

    public virtual void CancelNotification(NotificationType notificationType) { }
}
