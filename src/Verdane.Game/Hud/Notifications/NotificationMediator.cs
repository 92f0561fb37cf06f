namespace Verdane.Game.Hud;

/// <summary>Subscribes a scene's notification handler to the events that it should announce.</summary>
public abstract class NotificationMediator : Component
{
    [Wired] internal SoundSource soundSource;
    internal List<VRNotificationData> notificationDataList = [];

    public IReadOnlyList<VRNotificationData> NotificationDataList => notificationDataList;

    public NotificationEventHandler EventHandler => field ??= new NotificationEventHandler(notificationDataList, soundSource);

    protected sealed override void OnCreate() => AwakeSubscribe();

    protected sealed override void OnStart() => StartSubscribe();

    protected sealed override void OnDestroy() => OnDestroyUnsubscribe();

    protected abstract void AwakeSubscribe();

    /// <summary>For sources that may not exist yet when the mediator is created.</summary>
    protected virtual void StartSubscribe()
    {
    }

    protected abstract void OnDestroyUnsubscribe();
}
