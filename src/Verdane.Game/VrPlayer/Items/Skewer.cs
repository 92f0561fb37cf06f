using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Takes up whatever its point touches that can be skewered, and carries it until a hand takes it off or the skewer is let go. If its player
/// puts the skewer away, that goes into the backpack.
/// </summary>
public sealed class Skewer : Component
{
    private static readonly LayerMask Items = LayersConverter.GetLayerMask(LayerType.Item);

    private readonly Collider[] touched = new Collider[8];

    [Wired] internal Transform attachPoint;
    [Wired] internal SphereCollider attachableTrigger;
    [Wired] internal TriggerEvents triggerEvents;
    [Wired] internal ItemBehavior itemBehavior;
    [Wired] internal PLMGrabbable plmGrabbable;

    private AttachableItemProperties? attachableInteraction;
    private NetworkItemController? attachedItemController;

    public AttachableItem? AttachedItem => attachableInteraction.OrNull()?.AttachableItem;

    public Transform AttachPoint => attachPoint;

    /// <summary>Whether a hand has the item, which may also be gone by now.</summary>
    private bool IsTaken => attachedItemController is { IsSpawned: true, IsGrabbed: true };

    /// <summary>Whether one of the two is a skewer, and the other can be put on it.</summary>
    public static bool IsPair(ItemBehavior one, ItemBehavior other) => Suits(one, other) || Suits(other, one);

    protected override void OnEnable()
    {
        triggerEvents.onTriggerEnter += TryAttach;
        plmGrabbable.HandFullReleased.Add(OnRelease);
    }

    protected override void OnDisable()
    {
        triggerEvents.onTriggerEnter -= TryAttach;
        plmGrabbable.HandFullReleased.Remove(OnRelease);
        LetGo();
    }

    protected override void OnLateFrame()
    {
        if (itemBehavior is { ItemNetworkOwner: { } owner, IsOwnedLocally: false })
            FollowFriend(owner);
        if (AttachedItem is { } item)
            item.Transform.Pose = attachPoint.Pose;
    }

    private static bool Suits(ItemBehavior skewer, ItemBehavior food) =>
        skewer.Get<Skewer>() is not null && food.Get<AttachableItem>() is not null;

    /// <summary>
    /// What a friend holds passes through everything, so their skewer doesn't notice when it touches food. It has some on it if there is
    /// food at its point that the friend moves without a hand.
    /// </summary>
    private void FollowFriend(NetObject friend)
    {
        if (attachedItemController is { } container)
        {
            if (!container.IsSpawned || IsTaken || container.Authority != friend.Authority)
                Detach(detachedByHand: IsTaken);
            return;
        }

        var count = Probe.OverlapSphere(attachableTrigger.Bounds.Center, attachableTrigger.Radius, touched, Items);
        for (var index = 0; index < count && AttachedItem is null; index++)
        {
            if (touched[index].GetInParents<NetworkItemController>() is { IsGrabbed: false } found && found.Authority == friend.Authority)
                TryAttach(touched[index]);
        }

        // A pooled skewer outlives the map, which these would keep in memory.
        Array.Clear(touched);
    }

    private void TryAttach(Collider other)
    {
        if (AttachedItem is not null || other.GetInParents<AttachableItemProperties>() is not { AttachableItem.CanBeAttached: true } found)
            return;

        var container = found.GetInParents<NetworkItemController>();
        if (!VerifyAuthority(found, container))
            return;

        (attachableInteraction, attachedItemController) = (found, container);
        if (found.GrabbableController.IsBeingHeld)
        {
            found.GrabbableController.GrabControl = PLMGrabControls.GripOnly;
            found.GrabbableController.ForceRelease();
        }

        if (itemBehavior.IsOwnedLocally)
            container?.RequestStateAuthority();
        Attach(found);
        container?.OnItemIdChange += ForceAttach;
    }

    /// <summary>Each peer takes up what its own player may touch, and what nobody holds.</summary>
    private bool VerifyAuthority(AttachableItemProperties found, NetworkItemController? container) =>
        itemBehavior.ItemNetworkOwner is not null
        && (found.CanBeGrabbed == itemBehavior.IsOwnedLocally || container is { IsGrabbed: false });

    private void Attach(AttachableItemProperties properties)
    {
        var item = properties.AttachableItem;
        plmGrabbable.IgnoreCollision(properties.GrabbableController, true);
        item.Attach();
        item.Get<EdibleItem>()?.Consumer = plmGrabbable.PrimaryGrabber?.Object;
        properties.GrabbableController.HandGrabbed.Add(DetachOnHandGrabbed);
        item.Get<ItemDestroyer>()?.OnItemDestroyEvent += OnAttachedItemDestroyed;
        attachPoint.Rotation = item.Transform.Rotation;
        item.Transform.Pose = attachPoint.Pose;
        properties.ItemOwner = itemBehavior.OwnersPlayerController;
        if (!itemBehavior.IsOwnedLocally)
            properties.SetCanBeGrabbed(false);
        attachableTrigger.Enabled = false;
        SetAttachedItemProtection(item, true);
    }

    private static void SetAttachedItemProtection(AttachableItem item, bool isProtected) =>
        item.Get<ItemAfterTimeDisappearer>()?.CanBeDespawned = !isProtected;

    /// <summary>The container's item has been replaced by another instance.</summary>
    private void ForceAttach(ItemBehavior item)
    {
        if (item.Get<AttachableItemProperties>() is not { } replacement || replacement == attachableInteraction)
            return;
        TakeOff(detachedByHand: false);
        attachableInteraction = replacement;
        Attach(replacement);
    }

    private void Detach(bool detachedByHand)
    {
        TakeOff(detachedByHand);
        attachedItemController?.OnItemIdChange -= ForceAttach;
        (attachableInteraction, attachedItemController) = (null, null);
        attachPoint.Rotation = Quaternion.Identity;
        attachableTrigger.Enabled = true;
    }

    private void LetGo()
    {
        // It is out of the hand, but still with its player.
        if (itemBehavior is { IsCarried: true, IsOwnedLocally: true })
            AttachedItem?.Get<CollectableBehavior>()?.Keep();
        Detach(detachedByHand: false);
    }

    private void TakeOff(bool detachedByHand)
    {
        if (attachableInteraction.OrNull() is not { } properties)
            return;

        var item = properties.AttachableItem;
        SetAttachedItemProtection(item, detachedByHand);
        item.Get<EdibleItem>()?.Consumer = null;
        properties.GrabbableController.HandGrabbed.Remove(DetachOnHandGrabbed);
        item.Get<ItemDestroyer>()?.OnItemDestroyEvent -= OnAttachedItemDestroyed;
        item.Detach();
        plmGrabbable.IgnoreCollision(properties.GrabbableController, false);
        (item.rigidbody.Velocity, item.rigidbody.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
        if (!detachedByHand)
            properties.ItemOwner = null;

        // Nobody takes it out of a friend's hand.
        properties.SetCanBeGrabbed(itemBehavior.IsOwnedLocally || !IsTaken);
    }

    private void DetachOnHandGrabbed(PLMHandGrabber hand, PLMGrabbable item) => Detach(detachedByHand: true);

    private void OnRelease(PLMHandGrabber hand, PLMGrabbable skewer) => LetGo();

    private void OnAttachedItemDestroyed(IDestroyableObject item) => Detach(detachedByHand: false);
}
