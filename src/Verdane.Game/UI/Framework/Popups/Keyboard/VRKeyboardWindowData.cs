namespace Verdane.Game.UI;

/// <summary>A text to be typed on the on-screen keyboard. It holds the result once the popup is accepted.</summary>
public sealed class VRKeyboardWindowData(string? defaultText = null, int characterLimit = 0) : PopupWindowData(PopupType.VRKeyboard)
{
    public string Text { get; set; } = defaultText ?? "";

    /// <summary>0 for no limit.</summary>
    public int CharacterLimit => characterLimit;

    /// <summary>A field to type into in place of the keyboard's own.</summary>
    public TextField? InputField { get; init; }
}
