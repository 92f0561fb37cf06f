namespace Verdane.Game.UI;

/// <summary>A hint of the tutorial, which stays until it is hidden.</summary>
public sealed class TutorialMobileNotificationData(string messageKey) : PopupWindowData(PopupType.MobileTutorial)
{
    public string Message { get; } = LocalizationController.Text(messageKey);
}
