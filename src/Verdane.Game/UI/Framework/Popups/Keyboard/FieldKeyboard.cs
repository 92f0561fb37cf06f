namespace Verdane.Game.UI;

/// <summary>Brings up the keyboard for a text field that is pointed at, for players who have no keys.</summary>
public sealed class FieldKeyboard : Component
{
    [Wired] internal TextField textField;

    private VRKeyboardWindowData request = new();

    /// <summary>The keyboard's own field also takes the keys of whoever has some.</summary>
    private bool IsOnKeyboard => textField.Object.GetInParents<VRKeyboardWindowController>() is not null;

    protected override void OnCreate() => textField.EditingBegan.Add(Ask);

    protected override void OnEnable()
    {
        if (IsOnKeyboard)
            StartRoutine(TakeKeys());
    }

    private IEnumerator<Wait> TakeKeys()
    {
        yield return Wait.Frame;
        textField.BeginEditing();
        textField.SelectAll();
    }

    private void Ask()
    {
        if (IsOnKeyboard)
            return;
        textField.EndEditing();
        request = new VRKeyboardWindowData(textField.Text, textField.MaxLength);
        PopupWindowsManager.Instance.ShowPopup(request, Take);
    }

    private void Take(PopupResult result)
    {
        if (result != PopupResult.Accept || !textField.Exists())
            return;
        textField.Text = request.Text;
        textField.Submitted.Raise(textField.Text);
    }
}
