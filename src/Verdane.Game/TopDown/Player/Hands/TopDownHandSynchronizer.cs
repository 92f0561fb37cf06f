/*
 * The owner writes the id of the held item into one synced property, and its change handler makes
 * each proxy swap its own copy. Unequipping or choosing empty hands writes -1. Proxies create an
 * item instance only when their inventory lacks that id.
 */
namespace Verdane.Game.TopDown;

/// <summary>Tells the other peers which item is in the hand, so that they show one of their own.</summary>
public sealed partial class TopDownHandSynchronizer : NetComponent
{
    private const int Nothing = -1;

    [Wired] internal InventoryController inventoryController;

    [Synced(OnChange = nameof(OnItemIdChanged), ProxiesOnly = true)]
    public partial int ItemIdInHand { get; set; } = Nothing;

    /// <summary>
    /// A missing item or prefab compares as not true, so it counts as the dominant hand.
    /// </summary>
    internal static bool GoesInDominantHand(Item? item) => item?.Prefab?.Get<ItemBehavior>().shouldEquipToOtherHand != true;

    protected override void OnSpawned()
    {
        if (!HasAuthority)
            return;
        inventoryController.OnUnequip += RemoveItemFromHand;
        inventoryController.OnHandsUpdated += OnHandsUpdated;
        HUDManager.Current?.OnWheelEmptyHandsSelected += RemoveItemFromHand;
    }

    protected override void OnDespawned()
    {
        inventoryController.OnUnequip -= RemoveItemFromHand;
        inventoryController.OnHandsUpdated -= OnHandsUpdated;
        HUDManager.Current?.OnWheelEmptyHandsSelected -= RemoveItemFromHand;
    }

    private static Item? Find(int itemId) => itemId >= 0 ? ItemPrefabsCollection.Instance.GetItemData(itemId) : null;

    private void OnHandsUpdated(ItemBehavior? item) => ItemIdInHand = item?.ItemId ?? Nothing;

    private void RemoveItemFromHand() => ItemIdInHand = Nothing;

    private void OnItemIdChanged(int previousId)
    {
        // Going from 4 to 7 puts away 4 and then equips 7. Going from 4 to -1 only puts away 4, as
        // Find returns null for negative ids.
        if (Find(previousId) is { } previous)
            inventoryController.UnequipItem(GoesInDominantHand(previous), false);
        if (Find(ItemIdInHand) is not { } current)
            return;

        if (!inventoryController.HasItemId(ItemIdInHand))
        {
            inventoryController.AddItem(
                ItemPrefabsCollection.Instance.GetItemInstance(ItemIdInHand, inventoryController.ItemParentTransform));
        }

        inventoryController.EquipNonLocalPlayerItem(ItemIdInHand, GoesInDominantHand(current), false);
    }
}
