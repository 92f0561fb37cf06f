namespace Verdane.Game.Hud;

/// <summary>Queues notifications and shows a few at a time, the newest at its anchor and the older ones pushed away.</summary>
public sealed class VRNotificationDisplayController : PopupWindowBase
{
    [Wired] internal UiRect notificationsTransformContainer;
    [Wired] internal NotificationMediator notificationController;
    internal PopupType popupType;
    internal int maxNotificationsDisplayed = 1;
    internal int maxNotificationPrefabCreated = 2;
    internal RotateToMainCamera? rotateToCameraController;

    /// <summary>1 pushes older notifications up, -1 down.</summary>
    internal int displayDirectionMultiplier = 1;

    private readonly List<VRNotificationData> notificationQueue = [];
    /// <summary>Oldest first.</summary>
    private readonly List<PlayerNotification> currentNotifications = [];

    public override PopupType PopupType => popupType;

    public PlayerNotification? LatestNotification => currentNotifications.LastOrDefault();

    public PlayerNotification? OldestNotification => currentNotifications.FirstOrDefault();

    /// <summary>What is announced at the top matters enough to be shown for its full time.</summary>
    private bool IsTop => popupType == PopupType.TopNotification;

    private Dictionary<VRNotificationType, PoolWrapper> Pools => field ??= notificationController.NotificationDataList.ToDictionary(
        template => template.NotificationType,
        template =>
            new PoolWrapper(template.PredefinedData.view, maxNotificationPrefabCreated, container: notificationsTransformContainer.Object));

    /// <summary>Whether news of this kind is on show, or waits for its turn.</summary>
    public bool Has(VRNotificationType type) => notificationQueue.Exists(queued => queued.NotificationType == type)
        || currentNotifications.Exists(shown => shown.NotificationData.NotificationType == type);

    public override void ShowPopupWindow(PopupWindowData popupData, Action<PopupResult>? callback)
    {
        if (popupData is VRNotificationData data && ShouldEnqueueNotification(data))
        {
            notificationQueue.Add(data);
        }
        else if (IsTop)
        {
            foreach (var shown in currentNotifications.Skip(1))
                shown.RefreshNotificationTimer();
        }
    }

    public override void HidePopupWindow() => Object.SetActive(false);

    protected override void OnFrame()
    {
        notificationQueue.RemoveAll(static queued => queued.IsOutdated);
        foreach (var shown in currentNotifications)
        {
            if (shown.NotificationData.IsOutdated)
                shown.ForceDestroy();
        }

        // News that a window would hide keeps its place in the queue until it can be read.
        if (notificationQueue.Find(static queued => queued.PredefinedData.IsInView) is not { } next)
            return;

        if (HasRoom() || FindStack(next) is not null)
            CreateNextNotification(next);
        else if (!IsTop)
            OldestNotification?.ForceDestroy();
    }

    private static void AddToExistingNotification(PlayerNotification existing, int amountToAdd)
    {
        existing.NotificationData.TotalSameNotificationCount += amountToAdd;
        existing.ShowTitle();
        existing.RefreshNotificationTimer();
    }

    /// <summary>Whether the oldest can be pushed on without covering a fixed part of the screen.</summary>
    private bool HasRoom()
    {
        var shown = currentNotifications.Count;
        if (LatestNotification is not { } latest || HUDManager.Current is not { } hud || shown >= maxNotificationsDisplayed)
            return shown < maxNotificationsDisplayed;

        var place = latest.rectTransform.ScreenArea;
        var way = new Vector2(0, place.Height * shown * displayDirectionMultiplier);
        return !hud.IsCrowded(place.Min + way, place.Max + way);
    }

    private void CreateNextNotification(VRNotificationData next)
    {
        notificationQueue.Remove(next);
        if (FindStack(next) is { } stack)
            AddToExistingNotification(stack, next.TotalSameNotificationCount);
        else
            DisplayNewNotification(next);
    }

    private bool ShouldEnqueueNotification(VRNotificationData data) =>
        !data.PredefinedData.IsRefreshable
        || (LatestNotification?.NotificationData.NotificationType != data.NotificationType
            && !IsFollowed(data.NotificationType)
            && !notificationQueue.Any(queued => queued.NotificationType == data.NotificationType));

    /// <summary>A need on show keeps to its live value, so a second line could only say the same.</summary>
    private bool IsFollowed(VRNotificationType need) => currentNotifications.Exists(
        shown => shown is PlayerNeedNotification { IsLeaving: false } && shown.NotificationData.NotificationType == need);

    private PlayerNotification? FindStack(VRNotificationData data)
    {
        foreach (var shown in currentNotifications)
        {
            var other = shown.NotificationData;
            var isSame = other.NotificationType == data.NotificationType && other.CustomTitle == data.CustomTitle;
            if (isSame && data.PredefinedData.IsStackable && !shown.IsLeaving)
                return shown;
        }

        return null;
    }

    private void DisplayNewNotification(VRNotificationData data)
    {
        var view = Pools[data.NotificationType].GetFromPool().Require<PlayerNotification>();
        view.Init(displayDirectionMultiplier);
        view.SetupNotificationData(data);
        view.OnFadeOutFinished += RemoveNotificationFromList;
        LatestNotification?.NextNotification = view;
        currentNotifications.Add(view);
        rotateToCameraController?.ReorientToCamera();
    }

    private void RemoveNotificationFromList(PlayerNotification view)
    {
        currentNotifications.Remove(view);
        view.OnFadeOutFinished -= RemoveNotificationFromList;

        // One that was kept fresh can outlive a newer one, and must not go on following a view that is back in its pool.
        currentNotifications.Find(older => older.NextNotification == view)?.NextNotification = view.NextNotification;
        view.NextNotification = null;
        Pools[view.NotificationData.NotificationType].ReturnToPool(view.Object);
    }
}
