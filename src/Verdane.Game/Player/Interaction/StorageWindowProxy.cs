namespace Verdane.Game.Player;

/// <summary>Hands a storage to the window that opens for it, and keeps it shut while another player has it open.</summary>
public abstract class StorageWindowProxy : Component, IInteractableMultiplayerLocker
{
    [Wired] internal IItemsSetter itemsSetter;

    /// <summary>The window for which this peer has asked to open the storage.</summary>
    private ComponentLifecycleEvents? lockHolder;

    public static event Action<InteractableWindowType>? OnCannotBeOpened;

    public ILockableStorage? LockableStorage => itemsSetter as ILockableStorage;

    public bool CanBeInteracted()
    {
        if (LockableStorage is not { } storage)
            return true;
        if (storage is { CanBeOpened: false, IsDespawning: false })
            OnCannotBeOpened?.Invoke(storage.StorageType);
        return storage.CanBeOpened;
    }

    protected void AssignItemsSetter(ComponentLifecycleEvents? previous, ComponentLifecycleEvents? window)
    {
        Assign(previous, null);

        // A window that was refused must not release the lock of whoever has the storage open.
        LockableStorage?.OpeningRefused -= OnRefused;
        LockableStorage?.OnBeforeDespawn -= OnRefused;
        if (lockHolder is not null && LockableStorage is not NetComponent { IsSpawned: false })
            LockableStorage!.OnStorageOpened(false);
        lockHolder = null;

        Assign(window, itemsSetter);
        if (window is null || LockableStorage is not { } storage)
            return;
        if (!storage.CanBeOpened)
        {
            TurnAway(window, storage);
            return;
        }

        lockHolder = window;
        storage.OpeningRefused += OnRefused;

        // On a slow line it may have begun to sink before it was opened here.
        storage.OnBeforeDespawn += OnRefused;
        storage.OnStorageOpened(true);
    }

    private void OnRefused() => TurnAway(lockHolder!, LockableStorage!);

    private void TurnAway(ComponentLifecycleEvents window, ILockableStorage storage)
    {
        window.SetActive(false);
        if (!storage.IsDespawning)
            OnCannotBeOpened?.Invoke(storage.StorageType);
    }

    private static void Assign(ComponentLifecycleEvents? window, IItemsSetter? storage) =>
        window.OrNull()?.GetInChildren<StorageItemViewManager>(includeInactive: true)?.AssignStorageItemsSetter(storage);
}
