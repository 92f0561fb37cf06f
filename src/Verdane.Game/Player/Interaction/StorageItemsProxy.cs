/*
 * Passes each change of its interactable's window to AssignItemsSetter, which fills the window and
 * takes or releases the storage's lock, and hides the tooltip before the storage despawns.
 */
namespace Verdane.Game.Player;

/// <summary>Shows a storage in the window that an <see cref="OpenUIWindowInteractable"/> opens.</summary>
public sealed class StorageItemsProxy : StorageWindowProxy
{
    [Wired] internal OpenUIWindowInteractable openUIWindowInteractable;

    protected override void OnCreate()
    {
        openUIWindowInteractable.OnActiveWindowChanged += AssignItemsSetter;
        LockableStorage?.OnBeforeDespawn += openUIWindowInteractable.HideInteractionTooltip;
    }

    protected override void OnDestroy() => LockableStorage?.OnBeforeDespawn -= openUIWindowInteractable.HideInteractionTooltip;
}
