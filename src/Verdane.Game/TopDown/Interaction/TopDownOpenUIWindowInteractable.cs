/*
 * Locks itself while its window is open: OnInteract clears IsInteractable and keeps the window's
 * lifecycle events, and OnWindowClosed undoes both. The interact key and leaving the area merely
 * ask the displayer to hide the window; the lock is released when the closing is reported.
 * Disabling lets go of the window and, through the property's setter, of the key handler.
 */
namespace Verdane.Game.TopDown;

/// <summary>A thing that opens a window when used, and cannot be used again until that has closed.</summary>
public sealed class TopDownOpenUIWindowInteractable : PointerTarget, IWindowOpener
{
    [Wired] internal WorldUIWindowDisplayer uiWindowDisplayer;
    internal IInteractableMultiplayerLocker? interactableLocker;

    /// <summary>Leaving this area closes the window.</summary>
    internal TriggerEvents? localPlayerTriggerEvents;

    public event Action<ComponentLifecycleEvents?, ComponentLifecycleEvents?>? OnActiveWindowChanged;

    public bool CanInteractWithLocker => interactableLocker?.CanBeInteracted() ?? true;

    public ComponentLifecycleEvents? WindowLifecycleEvents
    {
        get;
        private set
        {
            // Taken off before it is put on, so that replacing one window by another leaves a
            // single subscription and null leaves none.
            InputController.Current?.onInteractInputChanged -= CloseByKey;
            if (value is not null)
                InputController.Instance.onInteractInputChanged += CloseByKey;
            ActiveWindow.Change(ref field, value, OnWindowClosed, OnActiveWindowChanged);
        }
    }

    public override void OnInteract(bool isInteracting)
    {
        // The release of the input ends here too, as does a use while the window is open or the
        // locker refuses.
        if (!isInteracting || !IsInteractable || !CanInteractWithLocker)
            return;
        OnPointerExit(null);
        IsInteractable = false;
        // The setter subscribes to the key only now, with the window already shown.
        WindowLifecycleEvents = uiWindowDisplayer.ShowWindow();
        base.OnInteract(isInteracting);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        localPlayerTriggerEvents?.onTriggerExit += Close;
    }

    protected override void OnDisable()
    {
        localPlayerTriggerEvents?.onTriggerExit -= Close;
        WindowLifecycleEvents = null;
        base.OnDisable();
    }

    private void OnWindowClosed(ComponentLifecycleEvents window)
    {
        OnPointerExit(null);
        IsInteractable = true;
        WindowLifecycleEvents = null;
    }

    /// <summary>The key that opened the window closes it. A gamepad's button presses what is marked in there.</summary>
    private void CloseByKey(bool isPressed)
    {
        if (isPressed && InputController.Instance.ControllsActions.Player.Interact.ActiveControl?.Device is KeyboardDevice)
            uiWindowDisplayer.HideWindow();
    }

    private void Close(Collider player)
    {
        // The area also reports exits while no window is open.
        if (WindowLifecycleEvents is not null)
            uiWindowDisplayer.HideWindow();
    }
}
