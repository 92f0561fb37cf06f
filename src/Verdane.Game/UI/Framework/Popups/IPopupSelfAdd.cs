namespace Verdane.Game.UI;

/// <summary>A popup window that registers itself before its first frame.</summary>
public interface IPopupSelfAdd
{
    void AddPopup()
    {
        if (this is PopupWindowBase window)
            PopupWindowsManager.Instance.AddPopupWindow(window);
    }
}
