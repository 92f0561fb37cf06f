namespace Verdane.Game.UI;

/// <summary>A tutorial's message, with at most one button.</summary>
public sealed class MessageWindowTutorialData(string? titleKey, string? messageKey, PopupResult? buttonType = null)
    : PopupWindowData(PopupType.TutorialMessage)
{
    public string? TitleKey => titleKey;

    public string? MessageKey => messageKey;

    public PopupResult? ButtonType => buttonType;
}
