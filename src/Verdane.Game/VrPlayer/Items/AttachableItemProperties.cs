using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>What a skewer has to know and change about the owner and the grip of an item on it.</summary>
public sealed class AttachableItemProperties : Component
{
    [Wired] internal CollectableBehavior collectableBehavior;
    [Wired] internal PLMItemGrabbableProperties grabbableProperties;
    [Wired] internal AttachableItem attachableItem;

    public AttachableItem AttachableItem => attachableItem;

    public PLMGrabbable GrabbableController => grabbableProperties.PLMGrabbable;

    public bool CanBeGrabbed => grabbableProperties.CanBeGrabbed();

    public PlayerController? ItemOwner
    {
        get => collectableBehavior.OwnersPlayerController;
        set => collectableBehavior.OwnersPlayerController = value;
    }

    public void SetCanBeGrabbed(bool canBeGrabbed) => grabbableProperties.SetCanBeGrabbed(canBeGrabbed);

    protected override void OnCreate()
    {
        // A hand has to go to it as long as it is on a skewer.
        attachableItem.OnAttach += () => GrabbableController.ForceGrabbable = false;
        attachableItem.OnDetach += () => GrabbableController.ForceGrabbable = true;
    }
}
