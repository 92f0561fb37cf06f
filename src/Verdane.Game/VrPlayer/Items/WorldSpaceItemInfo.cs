/*
 * Shows the ammo counter of an item while the local player holds it, and hides it on release.
 * ShowInHand settles whether it is seen and on which side, then has Refresh fill in the count.
 * While this is enabled, uses of the item and changes of backpack capacity update the count as
 * well.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>Shows whoever holds an item how many are left, on the side of it that is not hidden by the hand.</summary>
public sealed class WorldSpaceItemInfo : Component
{
    [Wired] internal ItemBehavior item;
    [Wired] internal PLMGrabbable grabbable;
    [Wired] internal AmmoCounter ammoCounter;
    internal Vector3 inLefthandPosition;

    private Vector3 originalPosition;

    protected override void OnCreate()
    {
        // Has to be read before ShowInHand first moves the counter; it is the place for a hand
        // that is not the left.
        originalPosition = ammoCounter.Transform.LocalPosition;
        grabbable.HandGrabbed.Add((_, _) => ShowInHand());
        grabbable.HandFullReleased.Add((_, _) => ammoCounter.Object.SetActive(false));
    }

    protected override void OnEnable()
    {
        item.OnUseEvent += ammoCounter.AmmoChange;
        BackpackController.Current?.OnCapacityChanged += Refresh;
        ShowInHand();
    }

    protected override void OnDisable()
    {
        item.OnUseEvent -= ammoCounter.AmmoChange;
        BackpackController.Current?.OnCapacityChanged -= Refresh;
    }

    private void ShowInHand()
    {
        var isShown = grabbable.IsHandGrabbed && item.IsOwnedLocally;
        ammoCounter.Object.SetActive(isShown);
        if (!isShown)
            return;
        ammoCounter.Transform.LocalPosition =
            grabbable.HandGrabbers[0].HandSide == PLMHandSide.Left ? inLefthandPosition : originalPosition;
        // Has to follow SetActive, because Refresh skips a counter that is inactive.
        Refresh();
    }

    private void Refresh()
    {
        if (ammoCounter.Object.IsActive)
            ammoCounter.AmmoChange(item);
    }
}
