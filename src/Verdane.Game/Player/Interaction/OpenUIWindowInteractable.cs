/*
 * Opens its window in OnInteracted and comes out of use through OnCancelInteract, whether the
 * window closes by itself or CancelInteract shuts it. Each change of window goes through the
 * WindowLifecycleEvents setter, which passes OnWindowClosed and the OnActiveWindowChanged
 * listeners to ActiveWindow.Change. IsInteracting follows the window, and OnOpenStatusChanged
 * reports the outcome.
 */
namespace Verdane.Game.Player;

/// <summary>An interactable that opens a world window, and is in use for as long as that is open.</summary>
public class OpenUIWindowInteractable : DistanceInteractable, IWindowOpener
{
    [Wired] internal WorldUIWindowDisplayer uiWindowDisplayer;
    internal IInteractableMultiplayerLocker? interactableLocker;
    internal bool convertLocalViewPositionToGlobal;

    public event Action<ComponentLifecycleEvents?, ComponentLifecycleEvents?>? OnActiveWindowChanged;

    public event Action<bool>? OnOpenStatusChanged;

    /// <summary>
    /// No locker means free to use. Reading this can have an effect: a StorageWindowProxy raises
    /// OnCannotBeOpened when its storage is in use and not despawning.
    /// </summary>
    public bool CanInteractWithLocker => interactableLocker?.CanBeInteracted() ?? true;

    public ComponentLifecycleEvents? WindowLifecycleEvents
    {
        get;
        private set => ActiveWindow.Change(ref field, value, OnWindowClosed, OnActiveWindowChanged);
    }

    public override SceneObject Whole => uiWindowDisplayer.Object;

    private IHighlightableObject? Highlighter => uiWindowDisplayer.Get<IHighlightableObject>();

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
        // Closing the window may already have run OnCancelInteract through OnWindowClosed; the
        // check keeps listeners from hearing of the same closing twice.
        if (IsInteracting)
            OnCancelInteract();
    }

    public override void ShowInteractionTooltip()
    {
        // The local position is added as it is, without the rotation or scale of this object.
        var position = convertLocalViewPositionToGlobal
            ? Transform.Position + uiWindowDisplayer.ViewTransformLocalPosition
            : uiWindowDisplayer.ViewTransformPosition;
        InteractionsUIController.Current?.ShowInteraction(interactionType, position);
        Highlighter?.OnHoverEnter(canInteract: true);
    }

    public override void HideInteractionTooltip()
    {
        uiWindowDisplayer.HideInteractionTooltip();
        Highlighter?.OnHoverExit();
    }

    private void OnWindowClosed(ComponentLifecycleEvents window) => OnCancelInteract();

    private void OnCancelInteract()
    {
        // Both are cleared before the event, so its listeners find the interactable free again.
        WindowLifecycleEvents = null;
        IsInteracting = false;
        OnOpenStatusChanged?.Invoke(false);
    }
}
