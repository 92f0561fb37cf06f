namespace Verdane.Game.UI;

/// <summary>Shows one notice at a time.</summary>
public sealed class PopupNotificationController : PopupWindow<NotificationInfoData>
{
    [Wired] internal Label text;

    public override PopupType PopupType => PopupType.Notification;

    protected override void Show(NotificationInfoData data)
    {
        CancelCalls();
        text.ShowKey(data.MessageKey);
        if (data.PopupType == NotificationPopupType.Infinit)
            return;

        if (data.RemoveAfter > 0)
            CallAfter(data.RemoveAfter, HidePopupWindow);
        else
            HidePopupWindow();
    }

    /// <summary>Gameplay notifications share this kind of popup, and are dropped where there is no display for them.</summary>
    protected override void Refuse(PopupWindowData data)
    {
    }
}
