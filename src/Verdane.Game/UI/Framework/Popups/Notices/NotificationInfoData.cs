namespace Verdane.Game.UI;

/// <summary>A notice that replaces the one before it.</summary>
public sealed class NotificationInfoData(string? messageKey, NotificationPopupType popupType, float removeAfter)
    : PopupWindowData(UI.PopupType.Notification)
{
    public string? MessageKey => messageKey;

    public NotificationPopupType PopupType => popupType;

    public float RemoveAfter => removeAfter;
}
