/*
 * Follows the hands of whoever is the local player while enabled, and raises its event when the
 * wanted item is held and the lesson has been initialized. It can raise more than once, as each
 * hand update is checked afresh.
 */
namespace Verdane.Game.Quests;

/// <summary>Tells a lesson that its item has come into the player's hand.</summary>
public sealed class TutorialItemHolderCompleter : Component
{
    public readonly WiredEvent OnTutorialWeaponEquipped = new();

    [Wired] internal Item itemInHandToComplete;
    [Wired] internal TutorialController tutorialController;

    private InventoryController? watchedHands;

    protected override void OnEnable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange += WatchLocalPlayer;
        WatchLocalPlayer();
    }

    protected override void OnDisable()
    {
        PlayerIdentity.OnLocalPlayerInstanceChange -= WatchLocalPlayer;
        watchedHands?.OnHandsUpdated -= TryInvokeEvent;
    }

    private void WatchLocalPlayer()
    {
        // Leaves the previous player's inventory before taking the new one, so one inventory is
        // watched at a time.
        watchedHands?.OnHandsUpdated -= TryInvokeEvent;
        watchedHands = PlayerIdentity.LocalPlayerInstance?.Inventory;
        watchedHands?.OnHandsUpdated += TryInvokeEvent;
        // The item may be in hand already, and then no update would come to report it.
        TryInvokeEvent(watchedHands?.DominantHandItem);
    }

    private void TryInvokeEvent(ItemBehavior? item)
    {
        if (tutorialController.IsInitalized && item?.ItemData.itemId == itemInHandToComplete.itemId)
            OnTutorialWeaponEquipped.Raise();
    }
}
