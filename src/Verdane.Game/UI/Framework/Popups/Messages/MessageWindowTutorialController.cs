/*
 * Fills a tutorial's message box from its data and closes it on a press of the button without
 * invoking the caller's callback, so code that waits for a result gets none.
 */
namespace Verdane.Game.UI;

/// <summary>A tutorial's message box. It gives no answer.</summary>
public sealed class MessageWindowTutorialController : PopupWindow<MessageWindowTutorialData>
{
    internal List<ButtonsToLocalizationKey> buttonsToLocalizationKey = [];
    [Wired] internal Label titleText;
    [Wired] internal Label messageText;
    [Wired] internal Button button;
    [Wired] internal Label buttonText;

    public override PopupType PopupType => PopupType.TutorialMessage;

    public void OnButton() => HidePopupWindow();

    protected override void Show(MessageWindowTutorialData data)
    {
        titleText.ShowKey(data.TitleKey);
        messageText.ShowKey(data.MessageKey);
        button.Object.SetActive(data.ButtonType.HasValue);
        // Without an answer the hidden button keeps its old caption; an answer that the list lacks
        // passes a null key.
        if (data.ButtonType is { } answer)
            buttonText.ShowKey(buttonsToLocalizationKey.Find(caption => caption.Type == answer)?.Key);
    }
}
