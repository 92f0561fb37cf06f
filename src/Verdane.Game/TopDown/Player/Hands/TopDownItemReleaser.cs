namespace Verdane.Game.TopDown;

/// <summary>Takes an item out of a hand of the character model.</summary>
public sealed class TopDownItemReleaser : Component, IItemReleaser
{
    [Wired] internal InventoryController inventoryController;

    public ItemBehavior? GetItemInHand(bool isDominantHand) =>
        isDominantHand ? inventoryController.DominantHandItem : inventoryController.OffHandItem;

    public void ReleaseItem(bool isDominantHand) =>
        GetItemInHand(isDominantHand)?.Object.SetParent(inventoryController.ItemParentTransform.Object);
}
