/*
 * Joins two item lists so that each can send records to the other. A move button on one side
 * raises an event, which picks the records, runs a StorageTransfer between the two bound
 * containers and redraws both lists.
 */
namespace Verdane.Game.Items;

/// <summary>The storage window: a container's list beside the backpack's, and the moves between them.</summary>
public sealed class StorageItemViewManager : Component
{
    [Wired] internal StorageItemsView storageItemsView;
    [Wired] internal StorageItemsView inventoryItemsView;
    [Wired] internal InventoryStorageItemsController inventoryItemsSetter;

    /// <summary>Null when the window closes.</summary>
    public void AssignStorageItemsSetter(IItemsSetter? itemsSetter) => storageItemsView.AssignStorageItemsSetter(itemsSetter);

    protected override void OnCreate()
    {
        Connect(storageItemsView, inventoryItemsView);
        Connect(inventoryItemsView, storageItemsView);
    }

    /// <summary>
    /// The backpack is bound only while the window is enabled, so its changes do not redraw a
    /// closed window.
    /// </summary>
    protected override void OnEnable() => inventoryItemsView.AssignStorageItemsSetter(inventoryItemsSetter);

    protected override void OnDisable() => inventoryItemsView.AssignStorageItemsSetter(null);

    private static void Connect(StorageItemsView from, StorageItemsView to)
    {
        from.itemDescription.OnMoveItems += amount => MoveItems(from, to, from.GetItemsToRemoveInSelectedItem(), amount);
        // Unlimited lifts the cap per record, leaving the amounts held and the target's room as
        // limits.
        from.itemDescription.OnMoveAllItems +=
            () => MoveItems(from, to, from.GetItemsToRemoveInSelectedCategory(), StorageCapacity.Unlimited);
    }

    private static void MoveItems(StorageItemsView from, StorageItemsView to, IEnumerable<ItemSaveData> records, int maxAmount)
    {
        // Either side may be unbound, as the storage side is once the window closes.
        if (from.ItemsSetter is null || to.ItemsSetter is null)
            return;
        new StorageTransfer(from.listOfItems, from.ItemsSetter, to.ItemsSetter).MoveItems(records, maxAmount);
        from.RefreshView();
        to.RefreshView();
    }
}
