/*
 * Reacts to two inventory events: a change in the hands poses the fingers and, for a firearm,
 * readies the recoil of the dominant hand; a weapon use then kicks that hand.
 */
namespace Verdane.Game.Player;

/// <summary>Closes the player's fingers round what it holds, and passes a firearm's shots on to the hand as recoil.</summary>
public sealed class ItemHoldingHandsIKController : Component
{
    [Wired] internal InventoryController inventoryController;
    [Wired] internal PlayerController playerController;

    private HandRecoilController? handRecoilController;

    /// <summary>
    /// The hand named first is the one that changes; it takes the world positions of the second.
    /// </summary>
    public static void SetFingers(HandFingersIKHolder from, HandFingersIKHolder to) =>
        from.SetFingersTransformsPositionsRotations(to, false);

    public void SetFingersPositions(ItemBehavior item)
    {
        if (playerController.GetHandData(item.inDominantHand).handFingersIKHolder is { } fingers && item.handFingersIKHolder is { } grip)
            SetFingers(fingers, grip);
        if (!item.isUsingBothHands)
            playerController.GetHandData(!item.inDominantHand).handFingersIKHolder?.ClearIK();
        if (item is not FirearmBehavior firearm)
            return;
        handRecoilController = playerController.DominantHand.GetComponent<HandRecoilController>();
        handRecoilController?.SetupTargetTransform(firearm.Get<FirearmRecoilData>());
    }

    public void MakeRecoil()
    {
        // The recoil controller is kept after a firearm is put away, so the held item is checked
        // again here.
        if (inventoryController.DominantHandItem is FirearmBehavior firearm)
            handRecoilController?.MakeRecoil(firearm.useTime);
    }

    public void ResetRecoil() => handRecoilController?.ResetPattern();

    protected override void OnCreate()
    {
        inventoryController.OnHandsUpdated += SetFingersPositions;
        inventoryController.OnWeaponUseTrigger += MakeRecoil;
        // An item already held before the subscription would otherwise get no grip until the next
        // update.
        if (inventoryController.DominantHandItem is { } item)
            SetFingersPositions(item);
    }
}
