namespace Verdane.Game.Player;

/// <summary>An interactable that opens a world window, and is in use for as long as that is open.</summary>
public class OpenUIWindowInteractable : DistanceInteractable
{
    [Wired] internal WorldUIWindowDisplayer uiWindowDisplayer;
    internal IInteractableMultiplayerLocker? interactableLocker;
    internal bool convertLocalViewPositionToGlobal;

    /// <summary>The window that was open and the one that is now.</summary>
    public event Action<ComponentLifecycleEvents?, ComponentLifecycleEvents?>? OnActiveWindowChanged;

    public event Action<bool>? OnOpenStatusChanged;

    public bool CanInteractWithLocker => interactableLocker?.CanBeInteracted() ?? true;

    public ComponentLifecycleEvents? WindowLifecycleEvents
    {
        get;
        private set => ActiveWindow.Change(ref field, value, OnWindowClosed, OnActiveWindowChanged);
    }

    public override void OnInteracted()
    {
        if (IsInteracting || !CanInteractWithLocker)
            return;
        IsInteracting = true;
        WindowLifecycleEvents = uiWindowDisplayer.ShowWindow();

        // A listener may have refused the window and closed it again.
        IsInteracting = WindowLifecycleEvents is not null;
        if (IsInteracting)
            OnOpenStatusChanged?.Invoke(true);
    }

    public override void CancelInteract()
    {
        WindowLifecycleEvents.OrNull()?.SetActive(false);
        if (IsInteracting)
            OnCancelInteract();
    }

    public override void ShowInteractionTooltip()
    {
        var position = convertLocalViewPositionToGlobal
            ? Transform.Position + uiWindowDisplayer.ViewTransformLocalPosition
            : uiWindowDisplayer.ViewTransformPosition;
        InteractionsUIController.Current?.ShowInteraction(interactionType, position);
    }

    public override void HideInteractionTooltip() => InteractionsUIController.Current?.HideInteraction();

    private void OnWindowClosed(ComponentLifecycleEvents window) => OnCancelInteract();

    private void OnCancelInteract()
    {
        WindowLifecycleEvents = null;
        IsInteracting = false;
        OnOpenStatusChanged?.Invoke(false);
    }
}
