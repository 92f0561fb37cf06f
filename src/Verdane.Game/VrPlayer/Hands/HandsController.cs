using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Knows which hand is which, and what becomes of an item when its player's hands let go of it or pass it on.
/// </summary>
public sealed class HandsController : Component, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;
    [Wired] internal HandData handDataRight;
    [Wired] internal HandData handDataLeft;
    [Wired] internal Transform rightHandController;
    [Wired] internal Transform leftHandController;

    /// <summary>Items outlive the player in their pools, so those that this listens to have to be let go of.</summary>
    private readonly HashSet<PLMGrabbable> followed = [];

    public event DroppedItemData? OnItemDropped;

    /// <summary>A hand lets go of an item, which falls unless it is caught now.</summary>
    public event Action<PLMHandGrabber, ItemBehavior>? OnItemLetGo;

    /// <summary>The item, and whether the hand that let go was the right one.</summary>
    public event Action<ItemBehavior, bool>? OnItemReleased;

    public event Action? OnSwapBetweenHands;

    [Wired] public PLMHandGrabber RightHandGrabber { get; set; }

    [Wired] public PLMHandGrabber LeftHandGrabber { get; set; }

    public Transform RightHand => rightHandController;

    public Transform LeftHand => leftHandController;

    public HandData DominantHand => GetHand(true);

    public HandData Offhand => GetHand(false);

    private InventoryController Inventory => playerController.Inventory;

    public HandData GetHand(bool isDominantHand) => IsRight(isDominantHand) ? handDataRight : handDataLeft;

    public PLMHandGrabber GetHandGrabber(bool isDominantHand) => IsRight(isDominantHand) ? RightHandGrabber : LeftHandGrabber;

    public void AutorityChange(bool hasAutority)
    {
        Unhook();
        if (!hasAutority)
            return;

        foreach (var grabber in new[] { RightHandGrabber, LeftHandGrabber })
        {
            grabber.BeforeGrabbed.Add(BeforeHandGrabbedItem);
            grabber.Released.Add(HandReleaseItem);
            grabber.BreakDistanceReached.Add(KeepGear);
            grabber.ForceGrabber?.BeforeGrabbed.Add(WakeItem);
        }
    }

    protected override void OnDisable() => Unhook();

    private static int GetDropAmount(Item item) =>
        Math.Clamp(BackpackController.Instance.GetAmountOfItem(item.Id), 1, Math.Max(1, item.MaxAmountToDrop));

    private static bool IsRightHand(PLMGrabberBase grabber) => grabber is PLMHandGrabber { HandSide: PLMHandSide.Right };

    private bool IsRight(bool isDominantHand) => isDominantHand == playerController.IsRightHandDominant;

    private bool IsDominant(PLMGrabberBase grabber) => IsRightHand(grabber) == playerController.IsRightHandDominant;

    private void Unhook()
    {
        foreach (var grabber in new[] { RightHandGrabber, LeftHandGrabber })
        {
            grabber.BeforeGrabbed.Remove(BeforeHandGrabbedItem);
            grabber.Released.Remove(HandReleaseItem);
            grabber.BreakDistanceReached.Remove(KeepGear);
            grabber.ForceGrabber?.BeforeGrabbed.Remove(WakeItem);
        }

        foreach (var grabbable in followed)
        {
            grabbable.Grabbed.Remove(GrabGrabbedItem);
            grabbable.HandFullReleased.Remove(OnRelease);
        }

        followed.Clear();
    }

    private static void WakeItem(PLMGrabberBase grabber, PLMGrabbable grabbable) => grabbable.Get<PLMItemGrabbableProperties>()?.WakeUp();

    private void BeforeHandGrabbedItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (followed.Add(grabbable))
            grabbable.HandFullReleased.Add(OnRelease);
        grabbable.Get<PLMItemGrabbableProperties>()?.OnBeforeHandGrabbed();
    }

    /// <summary>Nobody can do without their own weapons and tools, so one that is caught on something comes free of it.</summary>
    private void KeepGear(PLMHandGrabber grabber, PLMGrabbable torn)
    {
        if (torn.Get<ItemBehavior>() is { } item && !item.ItemData.Has(ItemAttribute.Droppable)
            && item == Inventory.ItemIn(IsDominant(grabber)))
        {
            grabber.Recover();
        }
    }

    /// <summary>Whoever takes the item next may be the other hand.</summary>
    private void HandReleaseItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        grabbable.Grabbed.Remove(GrabGrabbedItem);
        if (grabbable.Get<ItemBehavior>() is not null)
            grabbable.Grabbed.Add(GrabGrabbedItem);
    }

    private void GrabGrabbedItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        // Hands that trade because the better one has changed are each known to have it already.
        if (grabber is PLMHandGrabber && Inventory.ItemIn(IsDominant(grabber)) != grabbable.Get<ItemBehavior>())
            Inventory.SwapItemBetweenHands(IsDominant(grabber));
        OnSwapBetweenHands?.Invoke();
    }

    private void OnRelease(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        // The other hand still has the tin whose lid this one lets go of.
        var item = grabbable.GetInParents<ItemBehavior>(includeInactive: true);
        if (Inventory.ItemIn(!IsDominant(grabber)) == item || grabbable.Get<VRItemInteractionPart>() is not null)
            return;

        grabbable.Grabbed.Remove(GrabGrabbedItem);
        grabbable.HandFullReleased.Remove(OnRelease);
        followed.Remove(grabbable);
        if (item is null)
            return;

        OnItemLetGo?.Invoke(grabber, item);
        if (item.GetInParents<PlayerItemHolder>(includeInactive: true) is null)
            TryDropItem(item, grabber, grabbable);
        OnItemReleased?.Invoke(item, IsRightHand(grabber));
    }

    private void TryDropItem(ItemBehavior item, PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        if (!item.Object.IsActive || !item.ItemData.Has(ItemAttribute.Droppable))
            return;

        // What is thrown at somebody still counts as its thrower's.
        if (item.AdditionalType != WeaponTypes.Throwable)
            item.OwnersPlayerController = null;

        var listeners = item.Object.GetAll<IDroppableItem>();
        if (listeners.Exists(static listener => !listener.CanBeDropped()))
            return;

        var fromInventory = Inventory.IsItemEquipped(item);
        if (fromInventory)
            item = Inventory.TakeOutItem(item, releaseItem: true);

        // What was only picked up is as much as it was.
        var amount = fromInventory ? GetDropAmount(item.ItemData) : item.Get<ItemGatherer>()?.Units ?? 1;
        RoomExchange.Make(() =>
        {
            listeners.ForEach(listener => listener.OnItemDrop(fromInventory, amount));
            OnItemDropped?.Invoke(item, grabbable, IsRightHand(grabber), amount);
            return item.GetInParents<NetworkItemController>()?.NetObject.Id ?? NetId.None;
        });
    }
}
