/*
 * Holds the typed code in inputField and changes it as keys report clicks. Typing and backspace
 * edit the text here, while confirm and back only raise events for the owner to act on.
 */
namespace Verdane.Game.UI;

/// <summary>Edits a short code with on-screen keys.</summary>
public sealed class TopDownKeyboardController : Component
{
    [Wired] internal TextField inputField;
    [Wired] internal Label responseText;
    internal List<KeyboardButton> buttons = [];
    internal int textLengthLimit;

    public event Action<string>? OnConfirm;
    public event Action? OnBack;

    public void SetResponseMessageText(string messageKey) => responseText.Text = LocalizationController.Text(messageKey);

    public void ClearInput() => inputField.Text = "";

    public void OnBackButton() => OnBack?.Invoke();

    public void Confirm() => OnConfirm?.Invoke(inputField.Text);

    protected override void OnEnable()
    {
        foreach (var button in buttons)
            button.OnClick += OnKey;
        ClearInput();
        responseText.Text = "";
        inputField.MaxLength = textLengthLimit;
    }

    protected override void OnDisable()
    {
        // Undoes OnEnable: a handler left on would make a key act twice after the next opening.
        foreach (var button in buttons)
            button.OnClick -= OnKey;
    }

    private void OnKey(KeyboardButton key)
    {
        var text = inputField.Text;
        switch (key.Key)
        {
            case FunctionalKey.Back:
                OnBackButton();
                break;
            case FunctionalKey.Confirm:
                Confirm();
                break;
            // On an empty text no case matches and the key does nothing; the slice would throw
            // there.
            case FunctionalKey.Backspace when text.Length > 0:
                inputField.Text = text[..^1];
                break;
            // With a limit of 4, a key is added at length 3 and ignored at length 4.
            case FunctionalKey.None when text.Length < textLengthLimit:
                inputField.Text = text + key.Value;
                break;
        }
    }
}
