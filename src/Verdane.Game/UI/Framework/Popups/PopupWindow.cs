namespace Verdane.Game.UI;

/// <summary>The usual popup: it takes one kind of request, shows its object, and remembers only the latest caller.</summary>
public abstract class PopupWindow<TData> : PopupWindowBase where TData : PopupWindowData
{
    protected Action<PopupResult>? Callback { get; private set; }

    public sealed override void ShowPopupWindow(PopupWindowData popupData, Action<PopupResult>? callback)
    {
        if (popupData is not TData data)
        {
            Refuse(popupData);
            return;
        }

        Callback = callback;
        Object.SetActive(true);
        Show(data);
    }

    public override void HidePopupWindow() => Object.SetActive(false);

    protected abstract void Show(TData data);

    protected virtual void Refuse(PopupWindowData data) => Log.Error($"Type {data.GetType().Name} is not supported by {GetType().Name}.");

    /// <summary>Hides first, so that the caller may ask for the same popup again.</summary>
    protected void HideAndAnswer(PopupResult result)
    {
        HidePopupWindow();
        Callback?.Invoke(result);
    }

    protected void AnswerAndHide(PopupResult result)
    {
        Callback?.Invoke(result);
        HidePopupWindow();
    }
}
