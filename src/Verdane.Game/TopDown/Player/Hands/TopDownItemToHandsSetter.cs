/*
 * Turns off the item's gravity, poses the body for it, parents it to the hand and lets the aligner
 * place it.
 */
namespace Verdane.Game.TopDown;

/// <summary>Puts an item into a hand of the character model.</summary>
public sealed class TopDownItemToHandsSetter : Component, IItemToHandsSetter
{
    [Wired] internal InventoryController inventoryController;
    [Wired] internal TopDownPlayerAnimatorController animatorController;
    [Wired] internal TopDownItemInHandAligner itemPositionAdjuster;

    public ItemBehavior? GetItemInHand(bool isDominantHand) =>
        isDominantHand ? inventoryController.DominantHandItem : inventoryController.OffHandItem;

    public void SetToHands(bool inDominantHand, ItemBehavior item)
    {
        item.itemPhysicsController?.SetGravity(false);
        // Must come before Initialize, because some aligners judge whether they are active by the
        // weapon type in the animation block. On a proxy this writes nothing, and the owner's
        // block decides.
        animatorController.TakeUp(item);
        item.Object.SetParent(inventoryController.playerController.GetHandData(inDominantHand).handRoot.Object);
        itemPositionAdjuster.Initialize(item);
    }
}
