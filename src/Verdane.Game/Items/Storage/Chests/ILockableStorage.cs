namespace Verdane.Game.Items;

/// <summary>A container that only one player at a time can have open.</summary>
public interface ILockableStorage
{
    event Action? OnBeforeDespawn;

    /// <summary>Raised when another player opened it at the same moment, and was first.</summary>
    event Action? OpeningRefused;

    InteractableWindowType StorageType { get; }

    bool IsOpened { get; }

    bool CanBeOpened { get; }

    bool IsDespawning { get; }

    void OnStorageOpened(bool isOpened);
}
