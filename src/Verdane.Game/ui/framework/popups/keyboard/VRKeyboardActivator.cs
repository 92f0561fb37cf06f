namespace Verdane.Game.UI;

/// <summary>Opens and closes the on-screen keyboard from wired events.</summary>
public sealed class VRKeyboardActivator : Component
{
    /// <summary>The field that receives the text.</summary>
    internal TextField? target;

    public void ShowKeyboard() => PopupWindowsManager.Instance.ShowPopup(new VRKeyboardWindowData(target?.Text) { InputField = target });

    public void HideKeyboard() => PopupWindowsManager.Instance.HidePopup(PopupType.VRKeyboard);
}
