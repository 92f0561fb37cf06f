/*
 * Links a storage to the window that shows it. OnActiveWindowChanged drives AssignItemsSetter,
 * which detaches the previous window and gives up the lock before it fills the next window and
 * tries to take the lock. The holdsLock field remembers between those calls whether this component
 * took the lock. A storage that is not an ILockableStorage skips the locking and can be opened at
 * any time.
 */
namespace Verdane.Game.Player;

/// <summary>Hands a storage to the window that opens for it, and keeps it shut while another player has it open.</summary>
public sealed class StorageItemsProxy : Component, IInteractableMultiplayerLocker
{
    [Wired] internal OpenUIWindowInteractable openUIWindowInteractable;
    [Wired] internal IItemsSetter itemsSetter;

    private bool holdsLock;

    public static event Action<InteractableWindowType>? OnCannotBeOpened;

    private ILockableStorage? LockableStorage => itemsSetter as ILockableStorage;

    /// <summary>
    /// Asking has a side effect: each call made while the storage is open raises OnCannotBeOpened.
    /// </summary>
    public bool CanBeInteracted()
    {
        if (LockableStorage is not { } storage)
            return true;
        if (storage.IsOpened)
            OnCannotBeOpened?.Invoke(storage.StorageType);
        return storage.CanBeOpened;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        openUIWindowInteractable.OnActiveWindowChanged += AssignItemsSetter;
        LockableStorage?.OnBeforeDespawn += openUIWindowInteractable.HideInteractionTooltip;
    }

    protected override void OnDestroy()
    {
        openUIWindowInteractable.OnActiveWindowChanged -= AssignItemsSetter;
        LockableStorage?.OnBeforeDespawn -= openUIWindowInteractable.HideInteractionTooltip;
        base.OnDestroy();
    }

    private void AssignItemsSetter(ComponentLifecycleEvents? previous, ComponentLifecycleEvents? window)
    {
        previous?.GetInChildren<StorageItemViewManager>(includeInactive: true)?.AssignStorageItemsSetter(null);

        // A window that was refused must not release the lock of whoever has the storage open.
        if (holdsLock)
            LockableStorage?.OnStorageOpened(false);
        holdsLock = false;
        if (window is null)
            return;

        window.GetInChildren<StorageItemViewManager>(includeInactive: true)?.AssignStorageItemsSetter(itemsSetter);
        if (LockableStorage is not { } storage)
            return;

        // Asked again here, because the storage may have been opened since CanBeInteracted
        // answered.
        holdsLock = storage.CanBeOpened;
        if (holdsLock)
        {
            storage.OnStorageOpened(true);
            return;
        }

        // At this point holdsLock is false, so a window change that follows from hiding the window
        // releases nothing.
        window.SetActive(false);
        if (!storage.IsDespawning)
            OnCannotBeOpened?.Invoke(storage.StorageType);
    }
}
