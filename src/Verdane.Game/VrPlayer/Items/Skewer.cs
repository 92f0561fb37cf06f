using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Takes up whatever its point touches that can be skewered, and carries it until a hand takes it off or the skewer is let go.</summary>
public sealed class Skewer : Component
{
    [Wired] internal Transform attachPoint;
    [Wired] internal SphereCollider attachableTrigger;
    [Wired] internal TriggerEvents triggerEvents;
    [Wired] internal ItemBehavior itemBehavior;
    [Wired] internal PLMGrabbable plmGrabbable;

    private AttachableItemProperties? attachableInteraction;
    private NetworkItemController? attachedItemController;

    public AttachableItem? AttachedItem => attachableInteraction.OrNull()?.AttachableItem;

    public Transform AttachPoint => attachPoint;

    /// <summary>Whether one thing is a skewer, and the other can be put on it.</summary>
    public static bool Suits(ItemBehavior skewer, ItemBehavior food) =>
        skewer.Get<Skewer>() is not null && food.Get<AttachableItem>() is not null;

    protected override void OnEnable()
    {
        triggerEvents.onTriggerEnter += TryAttach;
        plmGrabbable.HandFullReleased.Add(OnRelease);
    }

    protected override void OnDisable()
    {
        triggerEvents.onTriggerEnter -= TryAttach;
        plmGrabbable.HandFullReleased.Remove(OnRelease);
        Detach(detachedByHand: false);
    }

    protected override void OnLateFrame()
    {
        if (AttachedItem is { } item)
            item.Transform.Pose = attachPoint.Pose;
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
        attachableInteraction = replacement;
        Attach(replacement);
    }

    private void Detach(bool detachedByHand)
    {
        if (attachableInteraction.OrNull() is { } properties)
        {
            var item = properties.AttachableItem;
            SetAttachedItemProtection(item, false);
            properties.GrabbableController.HandGrabbed.Remove(DetachOnHandGrabbed);
            item.Get<ItemDestroyer>()?.OnItemDestroyEvent -= OnAttachedItemDestroyed;
            item.Detach();
            plmGrabbable.IgnoreCollision(properties.GrabbableController, false);
            (item.rigidbody.Velocity, item.rigidbody.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
            if (!detachedByHand)
                properties.ItemOwner = null;
            properties.SetCanBeGrabbed(true);
        }

        attachedItemController?.OnItemIdChange -= ForceAttach;
        (attachableInteraction, attachedItemController) = (null, null);
        attachPoint.Rotation = Quaternion.Identity;
        attachableTrigger.Enabled = true;
    }

    private void DetachOnHandGrabbed(PLMHandGrabber hand, PLMGrabbable item) => Detach(detachedByHand: true);

    private void OnRelease(PLMHandGrabber hand, PLMGrabbable skewer) => Detach(detachedByHand: false);

    private void OnAttachedItemDestroyed(IDestroyableObject item) => Detach(detachedByHand: false);
}
