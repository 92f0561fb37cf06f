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

    /// <summary>Whether there are real keys to type on. A <see cref="FieldKeyboard"/> would draw some over the window.</summary>
    private bool HasKeys => DeviceDetector.CurrentController == ControllerType.Keyboard && inputField.Get<FieldKeyboard>() is null;

    public void SetResponseMessageText(string messageKey) => responseText.Text = LocalizationController.Text(messageKey);

    public void ClearInput() => inputField.Text = "";

    public void OnBackButton() => OnBack?.Invoke();

    public void Confirm() => OnConfirm?.Invoke(inputField.Text);

    protected override void OnCreate() => inputField.EditingEnded.Add(LeaveByEscape);

    protected override void OnEnable()
    {
        foreach (var button in buttons)
            button.OnClick += OnKey;
        ClearInput();
        responseText.Text = "";
        inputField.MaxLength = textLengthLimit;

        if (HasKeys)
            CallAfter(0, inputField.BeginEditing);
    }

    protected override void OnDisable()
    {
        foreach (var button in buttons)
            button.OnClick -= OnKey;
    }

    /// <summary>The field keeps the key to itself, and would want it pressed again for the window.</summary>
    private void LeaveByEscape(string text)
    {
        if (Inputs.Keyboard[Key.Escape].WentDown)
            OnBackButton();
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
            case FunctionalKey.Backspace when text.Length > 0:
                inputField.Text = text[..^1];
                break;
            case FunctionalKey.None when text.Length < textLengthLimit:
                inputField.Text = text + key.Value;
                break;
        }
    }
}
