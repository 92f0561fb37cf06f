/*
 * Builds the keypad window for a lock's code and hands its keys to a TopDownKeyboardController.
 * The local functions Digit and Key create the buttons and register each in keyboard.buttons as
 * the layout is evaluated, so the order of the layout is the order of that list. The window starts
 * inactive.
 */
namespace Verdane.Content.Screens;

/// <summary>The on-screen keyboard on which a lock's code is typed.</summary>
internal static class KeyPadWindow
{
    private const int CodeLength = 4;
    private const float KeyHeight = 56;

    public static void Add(SceneDraft scene)
    {
        var keyboard = new TopDownKeyboardController { textLengthLimit = CodeLength };
        var root = scene.Child("KeyPadWindow").Inactive();
        root.Screen(ScreenOrders.WorldWindow, Ui.Modal(Ui.Panel(
            Ui.Header("TopDown_EnterCode", Key(Ui.CloseButton(), FunctionalKey.Back)),
            Ui.TextField(icon: Icons.Lock).As(out keyboard.inputField),
            Ui.Small().Centered().MinHeight(18).As(out keyboard.responseText),
            Ui.Grid(
                3,
                [
                    .. "123456789".Select(Digit),
                    Key(Ui.IconButton(Icons.ArrowLeft, size: KeyHeight), FunctionalKey.Backspace),
                    Digit('0'),
                    Key(Ui.IconButton(Icons.Check, ButtonStyle.Primary, KeyHeight), FunctionalKey.Confirm),
                ])).Width(320).Centered()));
        keyboard.inputField.Submitted.Wire(keyboard.Confirm);
        root.Add(new TopDownKeyboardUIWindow { keyboard = root.Add(keyboard) });
        // Index 0 is the close button, as the header is evaluated first. The digits 1 to 9 follow
        // at the indices 1 to 9, then backspace, 0 and confirm at 10 to 12. A key put in front of
        // these would shift the back trigger and the first focus to wrong buttons.
        keyboard.buttons[0].Object.Add(new BackButtonClickTrigger());
        keyboard.buttons[1].button.StartsFocus = true;
        keyboard.inputField.With(new TypingAtOnce { back = keyboard.buttons[0].button });

        // Digits carry no function and pass their label along instead.
        Button Digit(char digit)
        {
            var button = Ui.Button(Ui.Literal($"{digit}")).Named($"Key{digit}").MinWidth(0).Height(KeyHeight).Part(out Label label);
            return Key(button, FunctionalKey.None, label);
        }

        Button Key(Button button, FunctionalKey function, Label? label = null)
        {
            keyboard.buttons.Add(button.Object.Add(new KeyboardButton { button = button, function = function, label = label }));
            return button;
        }
    }
}
