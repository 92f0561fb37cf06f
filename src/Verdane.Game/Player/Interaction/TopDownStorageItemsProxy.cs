namespace Verdane.Game.Player;

/// <summary>Shows a storage in the window that its pointer target opens.</summary>
public sealed class TopDownStorageItemsProxy : StorageWindowProxy
{
    [Wired] internal TopDownOpenUIWindowInteractable openUIWindowInteractable;

    public static event Action<InteractableWindowType>? OnCannotBeOpened;

    protected override void OnCreate() => openUIWindowInteractable.OnActiveWindowChanged += AssignItemsSetter;

    protected override void ReportInUse(InteractableWindowType storageType) => OnCannotBeOpened?.Invoke(storageType);
}
