namespace Verdane.Game.UI;

/// <summary>An input that opens one view of the menu.</summary>
public sealed class MenuViewShortcut(ActionReference action, MenuViewType viewType)
{
    public event Action<MenuViewType>? OnShortcutPerformd;

    public void SubscribeEvents() => action.Action?.Performed += OnPerformed;

    public void UnsubscribeEvents() => action.Action?.Performed -= OnPerformed;

    private void OnPerformed(BoundAction performed) => OnShortcutPerformd?.Invoke(viewType);
}
