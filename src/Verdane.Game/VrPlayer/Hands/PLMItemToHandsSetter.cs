using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Puts an item into a physics hand.</summary>
public sealed class PLMItemToHandsSetter : Component, IItemToHandsSetter
{
    private const int FramesUntilReady = 2;

    [Wired] internal VRPlayerController playerController;

    /// <summary>The rig needs a moment before its hands can hold anything.</summary>
    public bool IsReadyToBeGrabbed { get; private set; }

    public ItemBehavior? GetItemInHand(bool isDominantHand) =>
        playerController.GetHandGrabber(isDominantHand).GrabbedTarget?.GetInParents<ItemBehavior>(includeInactive: true);

    public void SetToHands(bool inDominanthand, ItemBehavior itemBehavior) =>
        SetToHands(playerController.GetHandGrabber(inDominanthand), itemBehavior.Require<PLMGrabbable>());

    public void SetToHands(PLMHandGrabber grabber, PLMGrabbable grabbable) => StartRoutine(Hand(grabber, grabbable));

    public void StopSettingToHands() => StopRoutines();

    protected override void OnCreate()
    {
        playerController.Inventory.OnUnequip += () =>
        {
            LetGoOfHidden(playerController.GetHandGrabber(true));
            LetGoOfHidden(playerController.GetHandGrabber(false));
        };
    }

    protected override void OnEnable()
    {
        if (!IsReadyToBeGrabbed)
            StartRoutine(GetReady());
    }

    /// <summary>What has been put away would keep the hand closed.</summary>
    private static void LetGoOfHidden(PLMHandGrabber hand)
    {
        if (hand.GrabbedTarget.OrNull() is { Object.IsActiveInHierarchy: false })
            hand.ForceRelease();
    }

    private static HandHoldType HoldOf(ItemBehavior item) =>
        item.ItemData.Has(ItemAttribute.Droppable) ? HandHoldType.StickUntilRegrab : HandHoldType.StayInHand;

    private IEnumerator<Wait> GetReady()
    {
        for (var frame = 0; frame < FramesUntilReady; frame++)
            yield return Wait.Frame;
        IsReadyToBeGrabbed = true;
    }

    private IEnumerator<Wait> Hand(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        grabber.AllowGrabbing = false;
        try
        {
            while (!IsReadyToBeGrabbed || !grabbable.IsSetuped)
                yield return Wait.Frame;

            // No finger holds it yet, so it has to stay by itself; and what cannot be dropped stays for good.
            if (grabbable.Get<ItemBehavior>() is { } item)
                grabbable.Get<PLMItemGrabbableProperties>()?.SetItemHold(grabbable.Object, HoldOf(item));
            if (grabber.GrabbedTarget != grabbable)
            {
                // What it held was put away without its knowledge.
                grabber.ForceRelease();
                grabber.Grab(grabbable, PLMGrabTrigger.Active);
            }

            grabbable.GetInParents<PLMGunBase>()?.isLocalPlayerGun = playerController.IsMine;
            grabbable.Object.GetAll<ISettableToHands>().ForEach(static part => part.IsSetToHands = true);
        }
        finally
        {
            grabber.AllowGrabbing = true;
        }
    }
}
