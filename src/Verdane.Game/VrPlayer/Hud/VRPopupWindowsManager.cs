namespace Verdane.Game.VrPlayer;

/// <summary>In a headset a question can come up behind whoever is to answer it, so it is announced to the board that shows it.</summary>
public sealed class VRPopupWindowsManager : PopupWindowsManager
{
    public static event Action? OnQuestionAsked;

    public override void ShowPopup(PopupWindowData popupWindow, Action<PopupResult>? callback = null)
    {
        base.ShowPopup(popupWindow, callback);
        if (callback is not null)
            OnQuestionAsked?.Invoke();
    }
}
