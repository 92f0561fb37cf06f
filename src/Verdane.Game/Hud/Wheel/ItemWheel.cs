namespace Verdane.Game.Hud;

/// <summary>One of the selector's wheels, with the shortcut that toggles it.</summary>
public sealed class ItemWheel
{
    [Wired] internal ItemWheelViewController itemWheelViewController;

    /// <summary>What chooses when the selector closes the wheel. One that is pointed at by hand sees to that itself.</summary>
    internal MobileDirectionalItemWheelInput? itemWheelInput;
    internal IGUIPositionController? guiPositionController;
    internal ActionReference? openAction;

    private Action<int, bool>? onOpenInputChanged;
    private int id;
    private bool isOpened;

    public ItemWheelType ItemWheelType => itemWheelViewController.ItemWheelType;
    public IGUIPositionController? GUIPositionController => guiPositionController;

    public void SubscribeEvents(int id, Action<int, bool> onChanged)
    {
        this.id = id;
        onOpenInputChanged = onChanged;
        openAction?.Action?.Performed += OnShortcut;
    }

    public void UnsubscribeEvents() => openAction?.Action?.Performed -= OnShortcut;

    /// <summary>After the wheel was closed in another way, the next press of the shortcut must open it.</summary>
    public void ResetToggle() => isOpened = false;

    public void HideWheel()
    {
        SetActive(false);
        ResetToggle();
    }

    public void SetActive(bool isActive) => itemWheelViewController.Object.SetActive(isActive);

    public void SelectItem() => itemWheelInput?.TriggerSelectItemEvents();

    private void OnShortcut(BoundAction action)
    {
        isOpened = !isOpened;
        onOpenInputChanged?.Invoke(id, isOpened);
    }
}
