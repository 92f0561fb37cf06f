namespace Verdane.Game.UI;

/// <summary>Opens and closes the on-screen keyboard from wired events.</summary>
public sealed class VRKeyboardActivator : Component
{
    /// <summary>The field that receives the text.</summary>
    internal TextField? target;

    /// <summary>The keyboard's own field shows what is typed, since the other may be covered.</summary>
    public void ShowKeyboard()
    {
        var request = new VRKeyboardWindowData(target?.Text, target?.MaxLength ?? 0);
        PopupWindowsManager.Instance.ShowPopup(request, result =>
        {
            if (result == PopupResult.Accept && target.Exists())
                target.Text = request.Text;
        });
    }

    public void HideKeyboard() => PopupWindowsManager.Instance.HidePopup(PopupType.VRKeyboard);
}
