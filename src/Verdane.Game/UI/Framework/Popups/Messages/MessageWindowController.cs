/*
 * Showing a request fills in the texts and gives each of its answers a button, in order. A click
 * on a slot is turned back into the answer at that index, which hides the box and goes to whoever
 * asked.
 */
namespace Verdane.Game.UI;

/// <summary>The message box.</summary>
public sealed class MessageWindowController : PopupWindow<MessageWindowData>
{
    internal List<ButtonsToLocalizationKey> buttonsToLocalizationKey = [];
    [Wired] internal SceneObject header;
    [Wired] internal Label titleText;
    [Wired] internal Label messageText;
    internal List<ButtonsReference> buttons = [];

    /// <summary>
    /// Shared by Show, the slot clicks and Dismiss; its order is that of the buttons.
    /// </summary>
    private IReadOnlyList<PopupResult> answers = [];

    public override PopupType PopupType => PopupType.Message;

    public void OnButtonClick(PopupResult result) => HideAndAnswer(result);

    public void OnSlotClick(int slot) => OnButtonClick(answers[slot]);

    /// <summary>Gives the answer that commits to nothing, if the box offers one.</summary>
    public void Dismiss()
    {
        // Cancel is preferred, and a lone answer will do. With several answers and no Cancel
        // nothing happens, so the player has to choose.
        if (answers.Contains(PopupResult.Cancel))
            OnButtonClick(PopupResult.Cancel);
        else if (answers.Count == 1)
            OnButtonClick(answers[0]);
    }

    protected override void Show(MessageWindowData data)
    {
        header.SetActive(!string.IsNullOrEmpty(data.TitleKey));
        // Localized here means that the request holds finished texts, which are shown as they are;
        // otherwise they are keys to look up.
        if (data.IsLocalized)
        {
            (titleText.Text, messageText.Text) = (data.TitleKey, data.MessageKey);
        }
        else
        {
            titleText.ShowKey(data.TitleKey);
            messageText.ShowKey(data.MessageKey, data.MessageValues);
        }

        answers = data.ButtonType;
        // Enter is accepted only where a single answer leaves no doubt about what it means.
        Get<BackButtonClickTrigger>()?.takesEnter = answers.Count == 1;
        foreach (var (index, slot) in buttons.Index())
        {
            // Buttons without an answer are hidden, also those left over from an earlier message:
            // two answers on three buttons hide the third.
            slot.Button.Object.SetActive(index < answers.Count);
            if (index < answers.Count)
                slot.Text.ShowKey(buttonsToLocalizationKey.Find(caption => caption.Type == answers[index])?.Key);
        }
    }

    protected override void Refuse(PopupWindowData data) => Log.Error($"Type {data.GetType().Name} is not supported by MessageWindowData.");

    public sealed record ButtonsReference(Button Button, Label Text);
}
