/*
 * Builds the popup with a text field, four rows of character keys and a row of actions. Each key
 * is a button paired with a key component, and a click passes that component to the shared
 * OnScreenKeyboard. Edits in the field go to the window through Changed, while Submitted and the
 * OK button both end in the same Submit.
 */
namespace Verdane.Content.Screens;

/// <summary>The on-screen keyboard.</summary>
internal static class KeyboardPopup
{
    private const float KeySize = 50;

    private static readonly Sprite Space = Icons.Draw(line: "M3 11V15H21V11");

    /// <summary>
    /// Each string is one row and each character one key, so adding a character here is enough to
    /// add its key.
    /// </summary>
    private static readonly string[] Rows = ["1234567890", "qwertyuiop", "asdfghjkl", "zxcvbnm,.?"];

    public static VRKeyboardWindowController Build(SceneObject root)
    {
        var window = new VRKeyboardWindowController
        {
            keyboardController = root.Add(new OnScreenKeyboard()),
            positioner = root.Add(new NullIGUIPositionController()),
            inputField = Ui.TextField().Named("KeyboardText"),
        };
        window.inputField.Changed.Wire(window.OnInputFieldValueChange);
        window.inputField.Submitted.Wire(window.Submit);

        root.Modal(ScreenOrders.Popup, Ui.Panel(
        [
            window.inputField,
            .. Rows.Select(row => Ui.Row([.. row.Select(Letter)]).Gap(6).Along(Align.Center)),
            Ui.Actions(
                Ui.Button("Popup_Cancel").OnEscape().OnClick(window.HidePopupWindow),
                Ui.Button(Ui.Literal("Aa")).OnClick(window.keyboardController.ToggleCase),
                Ui.Button(Ui.Literal("áñ¿")).Named("Accents").OnClick(window.keyboardController.ToggleAccents),
                Key(Ui.Button(Ui.Literal(" "), Space).Named("Space").Part(out Label blank), new TypeButton { label = blank }),
                Backspace(),
                Ui.Primary("Popup_Ok", Icons.Check).OnClick(window.Submit)),
        ]).Pad(Theme.Wide).Gap(6));
        return root.Add(window);

        // The key component gets the button's own label, so caption and key stay tied together.
        Button Letter(char letter) =>
            Key(Ui.Button(Ui.Literal($"{letter}")).Pad(0).MinWidth(KeySize).Sized(KeySize).Part(out Label label),
                new TypeButton { label = label });

        // Clicks go to the repeater and not through Key, and the repeater works on the same
        // BackspaceButton that is attached to the button.
        Button Backspace()
        {
            var repeat = new KeyRepeat { keyboard = window.keyboardController, key = new BackspaceButton() };
            return Ui.IconButton(Icons.ArrowLeft).With(repeat.key).With(repeat).OnClick(repeat.Click);
        }

        // Shared by the letters and the space key; attaches the component before wiring the click
        // that hands it to the keyboard.
        Button Key(Button button, OnScreenKey key) => button.With(key).OnClick(() => window.keyboardController.Press(key));
    }
}
