/*
 * Borrows an item instance from the shared pool when constructed, hidden at first, and owns it
 * until ReturnToPool. ShowInHand may run several times in between, for it sets the parent and the
 * pose anew.
 */
namespace Verdane.Game.TopDown;

/// <summary>A pooled item that is shown in a hand while baking, without being equipped.</summary>
internal sealed class BakingProp
{
    private readonly HandData hand;
    private readonly Quaternion turnInHand;

    public BakingProp(Item item, PlayerController cook, bool inDominantHand, Vector3 anglesInHand)
    {
        hand = cook.GetHandData(inDominantHand);
        turnInHand = Quaternion.FromEuler(anglesInHand);
        Instance = ItemPrefabsCollection.Instance.GetItemInstance(item.Id, cook.Transform);
        Instance.Object.SetActive(false);
        Instance.OwnersPlayerController = cook;
    }

    public ItemBehavior Instance { get; }

    private IHighlightableObject? Highlighter => Instance.GetInChildren<IHighlightableObject>(includeInactive: true);

    public void ShowInHand()
    {
        Instance.Object.SetParent(hand.handRoot.Object);
        // Without this the item would fall out of the hand, and could be highlighted like one
        // lying about.
        SetLoose(false);
        Instance.Object.SetActive(true);
        Instance.Get<IItemGrabbableProperties>()?.SetCanBeGrabbed(false);
        Instance.GetInChildren<TopDownItemGrabPoints>()?.AlignToHands(hand, hand.handTransform.Forward, isAimingOrUsing: true);
        // Multiplied on the right, so it turns the item about its own axes, on top of the
        // alignment to the hands.
        Instance.Transform.Rotation *= turnInHand;
    }

    public void ReturnToPool()
    {
        Instance.Object.SetActive(false);
        // Gravity and highlighting come back before the pool takes the instance, or its next user
        // would get it weightless.
        SetLoose(true);
        ItemPrefabsCollection.Instance.ReturnItemInstance(Instance);
        Instance.OwnersPlayerController = null;
    }

    private void SetLoose(bool isLoose)
    {
        Highlighter?.SetHighlightBlocked(!isLoose);
        Instance.ItemPhysics.SetGravity(isLoose);
    }
}
