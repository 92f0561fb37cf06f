namespace Verdane.Game.Player;

/// <summary>Hands a storage to the window that opens for it, and keeps it shut while another player has it open.</summary>
public abstract class StorageWindowProxy : Component, IInteractableMultiplayerLocker
{
    [Wired] internal IItemsSetter itemsSetter;

    private bool holdsLock;

    public ILockableStorage? LockableStorage => itemsSetter as ILockableStorage;

    public bool CanBeInteracted()
    {
        if (LockableStorage is not { } storage)
            return true;
        if (storage.IsOpened)
            ReportInUse(storage.StorageType);
        return storage.CanBeOpened;
    }

    protected abstract void ReportInUse(InteractableWindowType storageType);

    protected void AssignItemsSetter(ComponentLifecycleEvents? previous, ComponentLifecycleEvents? window)
    {
        Assign(previous, null);

        // A window that was refused must not release the lock of whoever has the storage open.
        if (holdsLock && LockableStorage is not NetComponent { IsSpawned: false })
            LockableStorage!.OnStorageOpened(false);
        holdsLock = false;

        Assign(window, itemsSetter);
        if (window is null || LockableStorage is not { } storage)
            return;
        if (storage.CanBeOpened)
        {
            holdsLock = true;
            storage.OnStorageOpened(true);
            return;
        }

        window.SetActive(false);
        if (!storage.IsDespawning)
            ReportInUse(storage.StorageType);
    }

    private static void Assign(ComponentLifecycleEvents? window, IItemsSetter? storage) =>
        window.OrNull()?.GetInChildren<StorageItemViewManager>(includeInactive: true)?.AssignStorageItemsSetter(storage);
}
