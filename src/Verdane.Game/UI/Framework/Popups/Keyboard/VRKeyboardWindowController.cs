/*
 * Keys reach HandleClick through the keyboard's event and become keystrokes on the current field,
 * whose text is copied back into the request. Whoever made the request therefore reads the result
 * from it after Submit answers with Accept. The request may name its own field to type into, which
 * then replaces the built-in one.
 */
namespace Verdane.Game.UI;

/// <summary>A keyboard for players who have only a pointer or a gamepad.</summary>
public sealed class VRKeyboardWindowController : PopupWindow<VRKeyboardWindowData>
{
    public const string BackKey = "BACK";
    public const string EnterKey = "ENTER";

    [Wired] internal TextField inputField;
    [Wired] internal OnScreenKeyboard keyboardController;
    [Wired] internal IGUIPositionController positioner;

    private VRKeyboardWindowData data = new();

    public override PopupType PopupType => PopupType.VRKeyboard;

    private TextField CurrentInputField => data.InputField ?? inputField;

    public void HandleClick(string value)
    {
        // Two key values are commands; any other is typed as it stands.
        if (value == BackKey)
            BackspaceKey();
        else if (value == EnterKey)
            Submit();
        else
            TypeKeys(value);
    }

    public void TypeKeys(string value) => Type(new Keystroke(Key.None, default, value));

    public void BackspaceKey() => Type(new Keystroke(Key.Backspace, default));

    public void Submit() => AnswerAndHide(PopupResult.Accept);

    public void OnInputFieldValueChange(string value) => data.Text = value;

    protected override void Show(VRKeyboardWindowData request)
    {
        positioner.Place(null);
        // Must come before SetText, which picks its field and stores its text through data.
        data = request;
        inputField.Object.SetActive(request.InputField is null);
        inputField.MaxLength = request.CharacterLimit;
        SetText(request.Text);
    }

    protected override void OnCreate() => keyboardController.KeyClicked += HandleClick;

    private void SetText(string text) => CurrentInputField.Text = data.Text = text;

    private void Type(Keystroke stroke)
    {
        // The field applies the keystroke by its own rules, so the text is read back rather than
        // worked out here.
        CurrentInputField.Type(stroke);
        data.Text = CurrentInputField.Text;
    }
}
