namespace Verdane.Game.TopDown;

/// <summary>Shows a storage in the window that its pointer target opens.</summary>
public sealed class TopDownStorageItemsProxy : StorageWindowProxy
{
    [Wired] internal TopDownOpenUIWindowInteractable openUIWindowInteractable;

    protected override void OnCreate() => openUIWindowInteractable.OnActiveWindowChanged += AssignItemsSetter;
}
