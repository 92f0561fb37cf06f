using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>Has this peer's copy of a friend's hand hold what the friend's own hand is said to.</summary>
internal sealed class HandImitation(HandSynchronizer hand)
{
    private const float LongestTimeToAppear = 5;

    private Routine? reaching;

    /// <summary>What the hand loads a gun with. Only this peer has it.</summary>
    private PLMMagazineController? shownAmmo;

    private PLMHandGrabber Grabber => hand.handGrabber;

    private InventoryController Inventory => hand.inventoryController;

    /// <summary>Breaks off what the hand was about to do and empties it, before it is told what to take.</summary>
    public void Begin()
    {
        reaching?.Stop();
        LetGo();
        Inventory.UnequipItem(hand.IsDominant, false);
    }

    public void LetGo()
    {
        Grabber.ForceRelease();
        HideAmmo();
    }

    /// <summary>No longer waits for the weapon that the hand is to help with.</summary>
    public void StopWaiting() => Inventory.OnHandsUpdated -= HoldPartOfItemInOtherHand;

    /// <summary>Takes an item that all peers share.</summary>
    public void ItemInHandChanged(NetworkItemController container) => reaching = hand.StartRoutine(TakeItemIn(container));

    /// <summary>Takes a copy of an item that the friend has brought along.</summary>
    public void ItemIdInHandChanged(int id)
    {
        var inDominantHand = hand.IsDominant;
        if (hand.HelpsOtherHand)
        {
            GrabWeaponWithSecondHand();
            return;
        }

        if (Inventory.GetItemFor(inDominantHand, id) is null)
        {
            var item = ItemPrefabsCollection.Instance.GetItemInstance(id, Inventory.ItemParentTransform);
            item.Get<PLMItemGrabbableProperties>()?.SetCanBeGrabbed(false);
            Inventory.AddItem(item);
        }

        Inventory.EquipNonLocalPlayerItem(id, inDominantHand, false);
    }

    public void GrabbedObjectChanged(NetObject held)
    {
        var grabbable = hand.HelpsOtherHand ? HandSynchronizer.StringOf(held) : held.GetInChildren<PLMGrabbable>();
        if (grabbable is not null && IsForFriendToHold(held, grabbable))
            reaching = hand.StartRoutine(TakeHold(grabbable));
    }

    /// <summary>Whoever comes late may see the friend before the item.</summary>
    private IEnumerator<Wait> TakeItemIn(NetworkItemController container)
    {
        for (var end = Time.Now + LongestTimeToAppear; container.InstantiatedItem is null && Time.Now < end;)
            yield return Wait.Frame;
        if (container.InstantiatedItem?.Get<PLMGrabbable>() is not { } grabbable)
            Log.Error($"Item cant be set to hand {hand.ItemIdInHand}", hand);
        else if (IsForFriendToHold(container.NetObject, grabbable))
            hand.itemToHandsSetter.SetToHands(Grabber, grabbable);
    }

    private void GrabWeaponWithSecondHand()
    {
        if (TryHoldPartOf(Inventory.ItemIn(!hand.IsDominant) ?? hand.itemToHandsSetter.GetItemInHand(!hand.IsDominant)))
            return;

        // The weapon may reach the other hand only after this message.
        StopWaiting();
        Inventory.OnHandsUpdated += HoldPartOfItemInOtherHand;
    }

    private void HoldPartOfItemInOtherHand(ItemBehavior item)
    {
        if (TryHoldPartOf(item))
            StopWaiting();
    }

    private bool TryHoldPartOf(ItemBehavior? weapon)
    {
        if (weapon is null || weapon.ItemId != hand.ItemIdInHand)
            return false;

        if (hand.GrabbedWeaponPart is WeaponPart.Magazine or WeaponPart.Round)
            HoldAmmoFor(weapon);
        else if (PartOf(weapon) is { } held)
            reaching = hand.StartRoutine(TakeHold(held, of: weapon.Get<PLMGrabbable>()));
        return true;
    }

    private void HoldAmmoFor(ItemBehavior gun)
    {
        var isRound = hand.GrabbedWeaponPart == WeaponPart.Round;
        if (gun.Get<PLMMagazineSlotController>()?.ShowAmmo(isRound, hand.RoundsInHand) is not { } ammo)
            return;
        shownAmmo = ammo;
        reaching = hand.StartRoutine(TakeHold(ammo.Grabbable));
    }

    private void HideAmmo()
    {
        if (shownAmmo.OrNull() is not { } ammo)
            return;
        shownAmmo = null;
        ammo.Grabbable.ForceRelease();
        ammo.DestroyMagazine();
    }

    /// <summary>A bat has no second grip but its first.</summary>
    private PLMGrabbable? PartOf(ItemBehavior weapon)
    {
        foreach (var part in weapon.Get<WeaponPartsToGrab>()?.WeaponPartDataList ?? [])
        {
            if (part.WeaponPart == hand.GrabbedWeaponPart)
                return part.Grabbable;
        }

        return hand.GrabbedWeaponPart == WeaponPart.Stabilizer ? weapon.Get<PLMGrabbable>() : null;
    }

    /// <summary>
    /// A friend who says that they hold another player, or what is in this player's own hand, must not get it. If both reached for it
    /// at once, it is theirs who moves it for everybody, or is about to.
    /// </summary>
    private bool IsForFriendToHold(NetObject held, PLMGrabbable grabbable) =>
        held.Get<PlayerController>() is null
        && ((held.Authority == hand.Authority && !held.IsRequestingAuthority)
            || !grabbable.Grabbers.Exists(static grabber => grabber is { IsMine: true, IsSocket: false }));

    /// <summary>What a friend has been holding for a while is known before their hands are there to hold it.</summary>
    private IEnumerator<Wait> TakeHold(PLMGrabbable held, PLMGrabbable? of = null)
    {
        while (!hand.itemToHandsSetter.IsReadyToBeGrabbed || !held.IsSetuped || of is { IsHandGrabbed: false })
            yield return Wait.Frame;
        Grabber.TryGrab(held, force: true);
    }
}
