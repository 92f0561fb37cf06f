/*
 * Links one equipment slot of the save to a spot on the body, and moves its item between that spot
 * and the hands. HoldItem and Hang put an item there; a grab of it ends in OnTaken, which equips
 * it and clears the holster through ResetValues. HeldItem names the slot's item even while a hand
 * has it, whereas holstered is set by Hang and cleared by Forget. Trigger events fill the set of
 * hands that TakeOut and PutIn consult when the input is pressed or let go. OnEnable and OnDisable
 * must pair all subscriptions.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// A place on the player's body for the item of one equipment slot. A hand puts an item there by letting go of it, and takes it out again.
/// </summary>
public sealed class PlayerItemHolder : Component
{
    [Wired] internal InventoryController inventory;
    [Wired] internal HandsController handsController;
    [Wired] internal Transform itemDirection;
    [Wired] internal Transform itemsParent;
    [Wired] internal TriggerEvents triggerEvents;
    [Wired] internal SceneObject holderIndicator;
    [Wired] internal InputHandSideDependency itemInteractionInput;
    internal int holderNr = -1;
    /// <summary>
    /// Changes at run time: Hang may narrow it to OffHand for the item that it hangs, and
    /// ResetValues and OnDisable put the default back.
    /// </summary>
    internal HandType allowedHandTypeInteraction = HandType.Both;
    /// <summary>
    /// With Trigger, the input draws the item through TakeOut. With GrabPoint, the item itself may
    /// be grabbed, which UpdateGrabPermission allows or forbids.
    /// </summary>
    internal HolderGrabType grabType;
    internal List<ItemType> allowedTypes = [];
    internal float holderScaleMultiplierOnHover = 1;
    internal float hapticsAmplitude = 0.3f;
    internal float hapticsDuration = 0.05f;
    internal float hapticsCooldownOnEnter = 0.85f;
    internal float hapticsCooldownOnExit = 0.3f;
    internal ButtonSoundController.ButtonType holdItemSound = ButtonSoundController.ButtonType.DropItem;
    internal ButtonSoundController.ButtonType grabbedItemSound = ButtonSoundController.ButtonType.EquipWeapon;

    private readonly HandsInHolster hands = new();
    private HandType defaultAllowedHandTypeInteraction;
    private Vector3 defaultHolderIndicatorScale;
    /// <summary>
    /// Null while the slot's item is in a hand, although HeldItem still names it. PutIn relies on
    /// that difference to let the item come back.
    /// </summary>
    private HolsteredItem? holstered;
    /// <summary>
    /// Kept from OnEnable, so that Unsubscribe detaches from the same instance that Subscribe used,
    /// even if HUDManager.Current has changed since.
    /// </summary>
    private HUDManager? hud;

    /// <summary>Which hand its item was hidden from, until that can be given back.</summary>
    private bool? hiddenWeaponFromDominantHand;

    public event Action? OnItemTakenFromHolder;

    /// <summary>An item that is in a hand leaves its holster empty. One that got lost is back by the time that a hand comes for it.</summary>
    public bool IsHolderEmpty => holstered is null && !IsItemLost;

    public Transform ItemDirection => itemDirection;

    public int HolderNr => holderNr;

    /// <summary>The slot's item, wherever it is.</summary>
    public ItemBehavior? HeldItem
    {
        get => field.OrNull();
        set;
    }

    public int Pointer => HeldItem?.ItemSaveData?.Pointer ?? PlayerSaveController.None;

    /// <summary>Whether an item may hang here: one of the kinds for this place, or what the player has put into its slot in the backpack.</summary>
    public bool Suits(ItemBehavior item) => allowedTypes.Contains(item.ItemType) || item == HeldItem;

    /// <summary>
    /// A missing HUD counts as having no window open, but a missing or dead local player forbids
    /// grabbing.
    /// </summary>
    private static bool IsGrabbingAvailable =>
        HUDManager.Current is not { IsAnyWindowOpened: true } && PlayerIdentity.LocalPlayerInstance is { IsAlive: true };

    /// <summary>Whether what belongs here, by the save, neither hangs here nor is in a hand.</summary>
    private bool IsItemLost => PlayerSaveController.GetItemFromEquipmentSlot(holderNr) is { Amount: > 0, Pointer: var pointer }
        && (inventory.GetItemByPointer(pointer) is not { } item
            || (!inventory.IsItemEquipped(item) && (holstered?.Item != item || item.Object.Parent != itemsParent.Object)));

    public void HoldItem(ItemBehavior? item)
    {
        // The previous item is put away only if no hand holds it and no equipment slot lists it
        // any more. One that moved to another slot is left for the holster of that slot.
        if (HeldItem is { } previous && previous != item && !inventory.IsItemEquipped(previous)
            && !PlayerSaveController.IsItemInEquipmentSlot(Pointer))
        {
            ResetValues(true);
        }

        // Takes the grab handler off the old item before HeldItem changes. Holding the same item
        // again therefore doesn't leave two handlers on it.
        Forget();
        HeldItem = item;
        if (item?.Get<PLMGrabbable>() is { } grabbable)
            Hang(item, grabbable);
        RefreshIndicator();
    }

    /// <summary>
    /// Leaves HeldItem set, so that an item taken in hand still belongs here. Callers that want the
    /// place vacant set it to null themselves.
    /// </summary>
    public void ResetValues(bool shouldItemBeDisabled)
    {
        if (HeldItem is { } item && inventory.CachedItems.Contains(item))
        {
            // Putting away what a hand holds would tear it out of there.
            inventory.ReturnItemObjectToInventory(item, shouldItemBeDisabled && !inventory.IsItemEquipped(item));
            allowedHandTypeInteraction = defaultAllowedHandTypeInteraction;
        }

        // Has to come before Forget, which sets holstered to null.
        holstered?.Release();
        Forget();
        RefreshIndicator();
    }

    protected override void OnCreate()
    {
        // Attached once for the component's life. Subscribe and Unsubscribe switch the input
        // itself on and off through AssignInputEvents.
        itemInteractionInput.InputPerfomed += TakeOut;
        itemInteractionInput.InputCanceled += PutIn;
    }

    protected override void OnEnable()
    {
        (defaultHolderIndicatorScale, defaultAllowedHandTypeInteraction) = (holderIndicator.Transform.LocalScale, allowedHandTypeInteraction);
        hud = HUDManager.Current;
        Subscribe();
        var item = inventory.GetItemByPointer(PlayerSaveController.GetPointerFromEquipmentSlot(holderNr));
        // An item already in a hand is only noted. HoldItem would go on to Hang, which unequips it
        // and forces the hand to let go.
        if (item is not null && inventory.IsItemEquipped(item))
            HeldItem = item;
        else
            HoldItem(item);
        RefreshIndicator();
    }

    protected override void OnDisable()
    {
        Unsubscribe();
        if (!Object.IsBeingDestroyed)
            ResetValues(true);
        // ResetValues restores this only for an item that the inventory has cached, and is skipped
        // on destruction. The next OnEnable records the current value as the default, so a
        // leftover OffHand would become permanent.
        allowedHandTypeInteraction = defaultAllowedHandTypeInteraction;
        HeldItem = null;
        hands.Clear();
    }

    private static bool HasBit(PLMHandGrabber grabber, HandType hand) => (grabber.HandType & hand) != 0;

    private void Subscribe()
    {
        triggerEvents.onTriggerEnter += OnEntered;
        triggerEvents.onTriggerExit += OnLeft;
        itemInteractionInput.AssignInputEvents(true);
        handsController.OnItemLetGo += CatchFalling;
        inventory.OnItemReadyToGrab += OnItemReadyToGrab;
        inventory.OnItemHide += OnItemHide;
        inventory.OnWeaponsAllowed += ReturnHiddenWeapon;
        inventory.OnItemChange += OnHandsChanged;
        inventory.OnUnequip += OnUnequip;
        handsController.OnItemDropped += OnItemDropped;
        UiWindow.OnWindowActivityChange += OnWindowChanged;
        PlayerDeathController.OnPlayerDeath += OnDeath;
        PlayerDeathController.OnPlayerRespawn += UpdateGrabPermission;
        hud?.OnWheelOpened += UpdateGrabPermission;
        hud?.OnWheelClosed += ReturnHiddenWeapon;
        hud?.OnWheelEmptyHandsSelected += KeepHiddenWeapon;
    }

    /// <summary>
    /// Mirrors Subscribe line by line. A handler added there but not removed here would run twice
    /// after the next OnEnable, and the static events would keep hold of this component.
    /// </summary>
    private void Unsubscribe()
    {
        triggerEvents.onTriggerEnter -= OnEntered;
        triggerEvents.onTriggerExit -= OnLeft;
        itemInteractionInput.AssignInputEvents(false);
        handsController.OnItemLetGo -= CatchFalling;
        inventory.OnItemReadyToGrab -= OnItemReadyToGrab;
        inventory.OnItemHide -= OnItemHide;
        inventory.OnWeaponsAllowed -= ReturnHiddenWeapon;
        inventory.OnItemChange -= OnHandsChanged;
        inventory.OnUnequip -= OnUnequip;
        handsController.OnItemDropped -= OnItemDropped;
        UiWindow.OnWindowActivityChange -= OnWindowChanged;
        PlayerDeathController.OnPlayerDeath -= OnDeath;
        PlayerDeathController.OnPlayerRespawn -= UpdateGrabPermission;
        hud?.OnWheelOpened -= UpdateGrabPermission;
        hud?.OnWheelClosed -= ReturnHiddenWeapon;
        hud?.OnWheelEmptyHandsSelected -= KeepHiddenWeapon;
    }

    private void OnHandsChanged(ItemBehavior item) => UpdateGrabPermission();

    private void OnDeath(DamageInfo damage) => UpdateGrabPermission();

    /// <summary>
    /// Runs for opening as well as closing. While a window counts as open, ReturnHiddenWeapon only
    /// refreshes the permission and keeps its note of the hand.
    /// </summary>
    private void OnWindowChanged(UiWindow window, bool isOpen) => ReturnHiddenWeapon();

    /// <summary>
    /// With the note cleared, the next ReturnHiddenWeapon equips nothing, and the weapon stays in
    /// its holster.
    /// </summary>
    private void KeepHiddenWeapon() => hiddenWeaponFromDominantHand = null;

    private void OnItemReadyToGrab(ItemBehavior item)
    {
        if (item != HeldItem)
            return;
        item.Object.SetActive(true);
        holstered?.Fix();
    }

    /// <summary>A weapon that gave way to another in the hand goes back to where it can be reached.</summary>
    private void OnUnequip()
    {
        UpdateGrabPermission();
        // Hangs the item only if the save still gives this slot to it. The check of holstered also
        // stops a second round when the event comes from within Hang, which sets that field before
        // it unequips.
        if (holstered is null && HeldItem is { } item && !inventory.IsItemEquipped(item)
            && PlayerSaveController.GetPointerFromEquipmentSlot(holderNr) == Pointer)
        {
            HoldItem(item);
        }
    }

    /// <summary>What was thrown belongs to the world, and the next of its kind takes its place.</summary>
    private void OnItemDropped(ItemBehavior item, PLMGrabbable grabbable, bool fromRightHand, int amount)
    {
        if (item != HeldItem)
            return;
        Forget();
        HeldItem = null;
        // HangNext reads the slot afresh an update later: with an Amount of 2 it hangs another,
        // with 0 the place stays vacant.
        this.ExecuteNextUpdate(HangNext);
    }

    private void HangNext()
    {
        // Something may have been hung here since the call was scheduled, and that is kept.
        if (HeldItem is not null || PlayerSaveController.GetItemFromEquipmentSlot(holderNr) is not { Amount: > 0 } next)
            return;
        inventory.Carry(next);
        HoldItem(inventory.GetItemByPointer(next.Pointer));
    }

    private void FindLostItem()
    {
        if (!IsItemLost)
            return;
        ResetValues(true);
        // Needed because ResetValues leaves HeldItem set, and HangNext returns at once while it
        // is.
        HeldItem = null;
        HangNext();
    }

    private void OnItemHide(ItemBehavior item, bool inDominantHand)
    {
        // Compares pointers and not objects, and rejects a negative pointer even when both sides
        // match.
        if (!item.IsBeingHidden || item.ItemSaveData?.Pointer != Pointer || Pointer < 0)
            return;

        HoldItem(item);
        if (holstered is { Grabbable: var grabbable })
        {
            foreach (var bag in handsController.LeftHandGrabber.GrabBags.Concat(handsController.RightHandGrabber.GrabBags))
                bag.RemoveGrabbable(grabbable);
        }

        // Set last, because HoldItem runs Forget, which clears it. True stands for the dominant
        // hand, false for the other, and null for nothing to give back.
        hiddenWeaponFromDominantHand = inDominantHand;
    }

    private void ReturnHiddenWeapon()
    {
        UpdateGrabPermission();
        if (!IsGrabbingAvailable || hiddenWeaponFromDominantHand is not { } toDominantHand)
            return;

        // Cleared whether or not the weapon can be equipped. If the hand has taken something else
        // meanwhile, the weapon stays holstered and is not tried again.
        hiddenWeaponFromDominantHand = null;
        if (HeldItem is { } item && inventory.ItemIn(toDominantHand) is null)
            inventory.EquipItem(item, toDominantHand);
    }

    /// <summary>
    /// A hand passes if none of its HandType bits lie outside the allowed ones. An item with
    /// ShouldEquipToOtherHand passes with either hand while the place allows exactly DominantHand,
    /// since Hang then turns that into OffHand.
    /// </summary>
    private bool IsGrabberAllowedToInteract(PLMHandGrabber grabber, ItemBehavior item) =>
        (item.ShouldEquipToOtherHand && allowedHandTypeInteraction == HandType.DominantHand)
        || (grabber.HandType & ~allowedHandTypeInteraction) == 0;

    private ItemBehavior? ItemOf(PLMHandGrabber grabber) => inventory.ItemIn(HasBit(grabber, HandType.DominantHand));

    /// <summary>
    /// Asks whether holstered is null, not HeldItem, so the slot's own item can return from a hand.
    /// Suits accepts that item even if its type is not in allowedTypes.
    /// </summary>
    private bool CanPutIn(PLMHandGrabber grabber) =>
        holstered is null && ItemOf(grabber) is { } item && IsGrabberAllowedToInteract(grabber, item) && Suits(item);

    private bool CanTakeOut(PLMHandGrabber grabber) =>
        holstered is { Item: var item } && !grabber.IsGrabbing && IsGrabbingAvailable && IsGrabberAllowedToInteract(grabber, item);

    /// <summary>
    /// HasCloser compares these distances strictly. If a hand is 0.10 from one place and 0.15 from
    /// another, and could draw from both, the second finds a closer one and does nothing. At equal
    /// distances neither gives way.
    /// </summary>
    private float DistanceTo(PLMHandGrabber grabber) => Vector3.Distance(itemsParent.Position, grabber.Transform.Position);

    private void TakeOut(PLMHandSide side)
    {
        // CanTakeOut has made sure that holstered is not null. This only starts the grab;
        // equipping and clearing follow in OnTaken, once the grabbable reports the hand.
        if (grabType == HolderGrabType.Trigger && hands.Find(side) is { } grabber && CanTakeOut(grabber) && !HasCloser(grabber))
            grabber.TryGrab(holstered!.Grabbable);
    }

    /// <summary>A hand between two places means the one that it is closest to.</summary>
    private bool HasCloser(PLMHandGrabber grabber) => GetInParents<PlayerHoldersController>()?.itemHolders.Exists(other =>
        other.DistanceTo(grabber) < DistanceTo(grabber) && other.hands.Find(grabber.HandSide) is not null && other.CanTakeOut(grabber)) == true;

    /// <summary>Fingers open before their button counts as released, and food would be on the ground by then.</summary>
    private void CatchFalling(PLMHandGrabber grabber, ItemBehavior item)
    {
        // When the button's release calls PutIn afterwards, holstered is already set, so CanPutIn
        // refuses and the item isn't hung twice.
        if (item == ItemOf(grabber) && item.ItemData.Has(ItemAttribute.Droppable))
            PutIn(grabber.HandSide);
    }

    private void PutIn(PLMHandSide side)
    {
        // Unlike TakeOut, this doesn't look at grabType, so items are put into both kinds of place
        // in the same way.
        if (hands.Find(side) is not { } grabber || !CanPutIn(grabber))
            return;

        var item = ItemOf(grabber)!;
        // Without save data there is no pointer to write into the slot, so the item stays in the
        // hand.
        if (item.ItemSaveData is not { Pointer: var pointer })
            return;

        // From another slot it trades places with the item of this one, whose holster hears of it from the save.
        if (pointer != Pointer)
            PlayerSaveController.TrySetItemToEquipmentSlot(holderNr, pointer);
        // Follows the change to the save, because HoldItem checks there whether the previous item
        // still has a slot or must be put away.
        HoldItem(item);
    }

    private void Hang(ItemBehavior item, PLMGrabbable grabbable)
    {
        // The hand that may draw is swapped for as long as this item hangs here. It must happen
        // before HolsteredItem is made, which is given the resulting hand type.
        if (item.ShouldEquipToOtherHand && allowedHandTypeInteraction == HandType.DominantHand)
            allowedHandTypeInteraction = HandType.OffHand;

        // Known first, so that whoever hears of the empty hand finds the item here.
        holstered = new HolsteredItem(item, grabbable, allowedHandTypeInteraction);
        inventory.TryUnequipItem(item, true);

        // Before the hand lets go, which would count as a drop anywhere else, and give the item to the whole room.
        item.Object.SetParent(itemsParent.Object);
        grabbable.ForceRelease();
        // Keeps physics from pulling the item off the body while it hangs.
        grabbable.Rigidbody?.IsKinematic = true;
        item.Object.SetActive(true);
        if (item.Get<ItemHolderOffset>() is { } offset)
            offset.SetTransform(itemDirection);
        else
            item.Transform.SetLocal(Vector3.Zero, Quaternion.Identity);
        // Paired with the removal in Forget, which HoldItem runs before each Hang, so one grab
        // calls OnTaken once.
        grabbable.HandGrabbed.Add(OnTaken);
        UpdateGrabPermission();
        ButtonSoundController.Current?.PlayClickSound(holdItemSound);
    }

    private void OnTaken(PLMHandGrabber grabber, PLMGrabbable grabbable)
    {
        // A grab moves the object but may leave the inventory unaware of it, so the item is
        // equipped here to the hand that took it, unless it already counts as equipped.
        if (HeldItem is { ItemSaveData: { } record } item && !inventory.IsItemEquipped(item))
            inventory.playerController.EquipItem(record, HasBit(grabber, HandType.DominantHand));
        ButtonSoundController.Current?.PlayClickSound(grabbedItemSound);
        OnItemTakenFromHolder?.Invoke();
        // Last, as it clears holstered and removes this handler. False keeps the item active,
        // since it is now in the hand.
        ResetValues(false);
    }

    private void Forget()
    {
        // The grabbable may have been destroyed while it hung here, so its handler is removed only
        // if it still exists.
        if (holstered is { Grabbable: var grabbable } && grabbable.Exists())
            grabbable.HandGrabbed.Remove(OnTaken);
        holstered?.Forget();
        holstered = null;
        hiddenWeaponFromDominantHand = null;
    }

    /// <summary>
    /// Does nothing while the holster is empty, so Hang calls it for each new item. For the rest it
    /// is rerun whenever hands, windows, the wheel or the player's life change.
    /// </summary>
    private void UpdateGrabPermission() => holstered?.Grabbable.CanBeGrabbed = IsGrabbingAvailable && grabType == HolderGrabType.GrabPoint;

    private void OnEntered(Collider other)
    {
        // A friend's hand would have this player's draw and put away things here.
        if (other.Get<PLMHandGrabber>() is not { IsMine: true } grabber || !hands.Enter(grabber))
            return;

        // The pulse tells the hand that the input would do something here, so a hand that can
        // neither draw nor put in feels none.
        if (grabType == HolderGrabType.Trigger && (CanTakeOut(grabber) || CanPutIn(grabber)))
            hands.Pulse(grabber, hapticsAmplitude, hapticsDuration, hapticsCooldownOnEnter);
        this.ExecuteNextUpdate(FindLostItem);
        RefreshIndicator();
    }

    private void OnLeft(Collider other)
    {
        if (other.Get<PLMHandGrabber>() is { } grabber && hands.Leave(grabber, hapticsCooldownOnExit))
            RefreshIndicator();
    }

    private void RefreshIndicator()
    {
        // Goes by HeldItem, so a place whose item is in a hand is not vacant. With GrabPoint, its
        // indicator then stays hidden.
        var isVacant = HeldItem is null;
        holderIndicator.SetActive(hands.IsAny && (isVacant || grabType == HolderGrabType.Trigger));
        // Scales from the stored default and not the current size, so repeated calls don't add up:
        // a default of 0.5 and a multiplier of 1.2 give 0.6 each time.
        holderIndicator.Transform.LocalScale = defaultHolderIndicatorScale * (isVacant ? holderScaleMultiplierOnHover : 1);
    }
}
