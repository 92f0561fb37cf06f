/*
 * Gives the storage to the window that the interactable opens, and keeps a lockable storage marked
 * as opened while that window is the active one. OnWindowChanged first clears the previous window
 * and frees its lock, then fills and locks for the new one. CanBeInteracted is the check made
 * beforehand.
 */
namespace Verdane.Game.TopDown;

/// <summary>Shows a storage in the window that its target opens, and keeps other players out of it meanwhile.</summary>
public sealed class TopDownStorageItemsProxy : Component, IInteractableMultiplayerLocker
{
    [Wired] internal TopDownOpenUIWindowInteractable openUIWindowInteractable;
    [Wired] internal IItemsSetter itemsSetter;

    /// <summary>
    /// Remembers that this proxy took the lock, so that closing a refused window does not free a
    /// lock taken elsewhere.
    /// </summary>
    private bool holdsLock;

    public static event Action<InteractableWindowType>? OnCannotBeOpened;

    /// <summary>
    /// Null if the setter is not lockable, in which case the storage is shown without any lock.
    /// </summary>
    public ILockableStorage? LockableStorage => itemsSetter as ILockableStorage;

    public bool CanBeInteracted()
    {
        if (LockableStorage is not { } storage)
            return true;
        // Only a storage that is already open is announced; one refused for another reason gives
        // false without an event.
        if (storage.IsOpened)
            OnCannotBeOpened?.Invoke(storage.StorageType);
        return storage.CanBeOpened;
    }

    protected override void OnCreate() => openUIWindowInteractable.OnActiveWindowChanged += OnWindowChanged;

    protected override void OnDestroy() => openUIWindowInteractable.OnActiveWindowChanged -= OnWindowChanged;

    private static void Assign(ComponentLifecycleEvents? window, IItemsSetter? storage) =>
        window.OrNull()?.GetInChildren<StorageItemViewManager>(includeInactive: true)?.AssignStorageItemsSetter(storage);

    private void OnWindowChanged(ComponentLifecycleEvents? previous, ComponentLifecycleEvents? window)
    {
        Assign(previous, null);
        // A network storage that is no longer spawned is not told of the release.
        if (holdsLock && LockableStorage is not NetComponent { IsSpawned: false })
            LockableStorage!.OnStorageOpened(false);
        holdsLock = false;

        Assign(window, itemsSetter);
        if (window is null || LockableStorage is not { } storage)
            return;
        // Checked again here, since the storage may have been opened elsewhere after
        // CanBeInteracted allowed it.
        if (storage.CanBeOpened)
        {
            holdsLock = true;
            storage.OnStorageOpened(true);
            return;
        }

        window.SetActive(false);
        if (!storage.IsDespawning)
            OnCannotBeOpened?.Invoke(storage.StorageType);
    }
}
