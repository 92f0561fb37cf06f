namespace Verdane.Game.UI;

/// <summary>The window that answers one kind of popup request.</summary>
public abstract class PopupWindowBase : Component
{
    public abstract PopupType PopupType { get; }

    public abstract void ShowPopupWindow(PopupWindowData popupData, Action<PopupResult>? callback);

    public abstract void HidePopupWindow();

    protected override void OnStart() => (this as IPopupSelfAdd)?.AddPopup();
}
