namespace Verdane.Game.UI;

/// <summary>The window of the on-screen keyboard. Its back key closes it.</summary>
public sealed class TopDownKeyboardUIWindow : UiWindow
{
    [Wired] internal TopDownKeyboardController keyboard;

    public TopDownKeyboardController Keyboard => keyboard;

    protected override void OnCreate() => keyboard.OnBack += CloseWindow;
}
