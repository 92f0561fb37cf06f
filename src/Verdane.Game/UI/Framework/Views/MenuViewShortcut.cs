namespace Verdane.Game.UI;

/// <summary>An input that opens one view of the menu.</summary>
public sealed class MenuViewShortcut(ActionReference action, MenuViewType viewType)
{
    public event Action<MenuViewType>? OnShortcutPerformd;

    public void SubscribeEvents() => action.Action?.Performed += OnPerformed;

    public void UnsubscribeEvents() => action.Action?.Performed -= OnPerformed;

    private void OnPerformed(BoundAction performed)
    {
        // While a window or a row of choices is open, a gamepad's cross moves the focus in it.
        if (performed.ActiveControl?.Device is not GamepadDevice || (UiWindow.IsUIClosed() && !Focus.TakesKeys))
            OnShortcutPerformd?.Invoke(viewType);
    }
}
