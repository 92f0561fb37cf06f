/*
 * Shows a ready-made message's caption in the current language and, when pressed, raises an event
 * with the key of its text. PredefinedChatController listens to that event and does the sending.
 */
namespace Verdane.Game.Social;

/// <summary>The button of one ready-made message.</summary>
public sealed class PredefinedChatButton : Component
{
    [Wired] internal Label buttonText;

    public delegate void SendPredefinedMessage(string messageLocalizationKey);

    public event SendPredefinedMessage? sendMessage;

    public required PredefinedChatText ChatText { get; init; }

    /// <summary>
    /// Hands over the key and not the caption, since each receiver looks the text up in their own
    /// language.
    /// </summary>
    public void OnSendMessageButton() => sendMessage?.Invoke(ChatText.MessageLocalizationKey);

    protected override void OnCreate() => LocalizationController.Instance.onLanguageChange += SetLocalizedChatButton;

    /// <summary>
    /// The language event reports only changes, so the first caption has to be set here.
    /// </summary>
    protected override void OnStart() => SetLocalizedChatButton();

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= SetLocalizedChatButton;

    private void SetLocalizedChatButton() => buttonText.Text = LocalizationController.Text(ChatText.ButtonTextLocalizationKey);
}
