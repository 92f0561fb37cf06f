/*
 * Keeps a list of carried item instances and two references to those in the hands. Equipping,
 * unequipping, hiding and swapping all work on that pair, with SetHand as the common way to fill
 * or empty a hand. EquipItem clears the hand, subscribes to the item, activates it and lets Hold
 * announce and place it; UnequipItem undoes this. An item must be in CachedItems before it can be
 * equipped, and the component must be spawned. Remote players' items take a path of their own,
 * without event subscriptions.
 */
namespace Verdane.Game.Player;

/// <summary>The player's hands: the item instances it carries, which of them are held, and the events of what they do.</summary>
public sealed class InventoryController : NetComponent
{
    /// <summary>
    /// When false, AddItem puts a new item straight into use if the dominant hand is empty.
    /// </summary>
    internal bool canDominantHandBeEmpty = true;

    /// <summary>The equipment slot whose item the dominant hand returns to.</summary>
    internal int defaultEquipmentSlot;

    [Wired] internal PlayerController playerController;
    [Wired] internal IItemReleaser itemReleaser;
    [Wired] internal IItemToHandsSetter itemToHandsSetter;
    internal Transform? itemParentTransform;

    /// <summary>
    /// In Hold this comes before the item is placed in the hand; OnHandsUpdated follows afterwards.
    /// </summary>
    public event Action<ItemBehavior>? OnItemChange;

    public event Action<ItemBehavior>? OnHandsUpdated;

    /// <summary>
    /// Raised for a hidden item too, although the hand still keeps it, so listeners cannot take it
    /// to mean that the hand is empty.
    /// </summary>
    public event Action? OnUnequip;

    public event Action<WeaponTypes>? OnItemTypeChange;

    public event Action<ItemBehavior>? OnItemStateUpdate;

    public event Action<float>? ReloadSpeedChange;

    public event Action<ItemBehavior>? OnUseItem;

    /// <summary>The held firearm reloads.</summary>
    public event Action? onItemSecialEvent;

    public event Action? OnWeaponHit;

    /// <summary>An item was hidden or shown, and whether it is the dominant hand's.</summary>
    public event Action<ItemBehavior, bool>? OnItemHide;

    /// <summary>
    /// Comes one frame after AddItem, and not for an item that AddItem equips at once.
    /// </summary>
    public event Action<ItemBehavior>? OnItemReadyToGrab;

    public event Action? OnWeaponUseTrigger;

    public event Action<bool>? OnUseInputChanged;

    public IItemReleaser ItemReleaser => itemReleaser;

    public IItemToHandsSetter ItemToHandsSetter => itemToHandsSetter;

    public Transform ItemParentTransform => itemParentTransform ?? Transform;

    /// <summary>
    /// Includes the items in the hands, not just the stowed ones.
    /// </summary>
    public List<ItemBehavior> CachedItems { get; } = [];

    /// <summary>
    /// The setter moves the trigger listener from the old item to the new one. Removing first also
    /// keeps it single when the same item is set again. OffHandItem has no such listener, so
    /// OnWeaponUseTrigger speaks for the dominant hand.
    /// </summary>
    public ItemBehavior? DominantHandItem
    {
        get;
        set
        {
            field?.onUse.Remove(RaiseUseTrigger);
            field = value;
            value?.onUse.Add(RaiseUseTrigger);
        }
    }

    public ItemBehavior? OffHandItem { get; set; }

    /// <summary>
    /// HideItem clears this, when it brings an item back as well, and TakeOutItem sets it again.
    /// </summary>
    public bool CanBeAutoEquipped { get; set; } = true;

    public bool IsUseInput { get; private set; }

    public void AddItem(ItemBehavior? item)
    {
        if (item is null)
        {
            Log.Error("Adding null item to inventory", this);
            return;
        }

        // A duplicate is logged and not listed twice, but its owner and parent are still set and
        // it may still be equipped.
        if (CachedItems.Contains(item))
            Log.Error($"Item is already in inventory: {item.ItemData.AssetName}", this);
        else
            CachedItems.Add(item);
        item.OwnersPlayerController = playerController;
        item.Object.SetParent(ItemParentTransform.Object);

        // The item is stowed if an empty hand is allowed or the dominant hand is busy. Otherwise
        // it is equipped, in the off hand if the item asks for that.
        if (canDominantHandBeEmpty || DominantHandItem is not null)
            StartRoutine(StowWhenReady(item));
        else
            EquipItem(item, !item.shouldEquipToOtherHand);
    }

    public void EquipItem(ItemBehavior? item, bool toDominantHand = true, bool swapingHands = false)
    {
        if (!IsSpawned || !item.Exists())
            return;
        if (!CachedItems.Contains(item))
        {
            Log.Error($"There is no {item.ItemData.AssetName} in inventory", this);
            return;
        }

        // Remembered before the hand is cleared, because Hold compares the old type with the new
        // one.
        var previous = this.ItemIn(toDominantHand);
        // An item held in the other hand leaves it first, so that one instance is never in both.
        // In a trade SwapItemBetweenHands has already emptied the hands.
        if (!swapingHands && this.ItemIn(!toDominantHand) == item)
            UnequipItem(!toDominantHand, false);
        // The old item stays untouched if it is the same one, if the hands are trading, or if the
        // setter already has the new item in this hand.
        if (previous != item && !swapingHands && itemToHandsSetter.GetItemInHand(toDominantHand) != item)
            UnequipItem(toDominantHand, false);

        AttachEvents(item);
        Bring(item);
        item.Equip();
        Hold(item, toDominantHand, previous);
    }

    /// <summary>Shows an item in a remote player's hand. It gets no events: its uses arrive as messages.</summary>
    public void EquipNonLocalPlayerItem(int itemId, bool toDominantHand = true, bool swapingHands = false)
    {
        // Does nothing before spawning or when no carried item has this ID.
        if (!IsSpawned || this.GetCachedItem(itemId, ItemIdentificationType.ID) is not { } item)
            return;

        if (this.ItemIn(!toDominantHand) == item)
        {
            UnequipItem(!toDominantHand, false);
            Log.Error("dual wielding is not implemented unequip from other hand", this);
        }

        var previous = this.ItemIn(toDominantHand);
        if (previous != item && !swapingHands)
            UnequipItem(toDominantHand, false);
        Bring(item);
        // Keeps the local player from grabbing an item out of someone else's hand.
        item.Get<IItemGrabbableProperties>()?.SetCanBeGrabbed(false);
        Hold(item, toDominantHand, previous);
    }

    public void UnequipItem(bool inDominantHand, bool shouldBeVisable)
    {
        if (this.ItemIn(inDominantHand) is not { } item)
            return;

        // The hand is emptied before the item is reset. Should the reset report a state change
        // that leads back to TryUnequipItem, the item no longer counts as held and the call ends
        // there.
        SetHand(inDominantHand, null);
        item.IsBeingHidden = false;
        item.ResetItem();
        // For an item that a container manages, visibility and the Unequip call are left alone.
        if (!item.IsManagedByContainer)
        {
            item.Object.SetActive(shouldBeVisable);
            item.Unequip();
        }
        OnUnequip?.Invoke();
        DetachEvents(item);
    }

    public void UnequipItem(Item item) => TryUnequipItem(this.GetEquippedItem(item.itemId), false);

    public void TryUnequipItem(ItemBehavior? item, bool shouldBeVisable)
    {
        if (item is not null && this.IsItemEquipped(item))
            UnequipItem(item == DominantHandItem, shouldBeVisable);
    }

    public void SwapItem(ItemSaveData itemData, bool intoDominantHand = true)
    {
        // An unknown pointer gives null, which EquipItem ignores, so the hand keeps what it had. A
        // found item gets its saved data before it is shown.
        var item = this.GetItemByPointer(itemData.Pointer);
        item?.SetupItemData(itemData);
        EquipItem(item, intoDominantHand);
    }

    public void SwapItem(WeaponTypes itemType, bool intoDominantHand = true) =>
        EquipItem(this.GetCachedNotEquippedItem(itemType), intoDominantHand);

    public void SwapItemToDefaultType()
    {
        // An empty default slot leaves the dominant hand empty.
        if (PlayerSaveController.GetItemFromEquipmentSlot(defaultEquipmentSlot) is { } item)
            SwapItem(item);
        else
            UnequipItem(true, false);
    }

    /// <param name="toDominantHandOnly">Moves only the other hand's item into this one; without it the hands trade.</param>
    public void SwapItemBetweenHands(bool? toDominantHandOnly = null)
    {
        if (toDominantHandOnly is { } toDominant)
        {
            // True moves the off hand's item into the dominant hand, and false the other way. If
            // the giving hand is empty, EquipItem gets null and the receiving hand keeps its item.
            EquipItem(LetGo(!toDominant), toDominant);
            return;
        }

        // Both items must be out before either goes in, or the second would be lost to the first.
        // If one hand was empty, the other ends up empty.
        var (dominant, off) = (LetGo(true), LetGo(false));
        EquipItem(off, true, swapingHands: true);
        EquipItem(dominant, false, swapingHands: true);
    }

    /// <summary>
    /// Takes no arguments so that it can serve as the listener for leaving a session. It hides the
    /// dominant hand's item.
    /// </summary>
    public void HideItem() => HideItem(true, true);

    public void UnhideItem(bool intoDominantHand) => HideItem(false, intoDominantHand);

    /// <summary>Puts a hand's item out of sight or brings it back. The hand keeps it either way.</summary>
    public void HideItem(bool hide, bool isInDominantHand)
    {
        // Cleared before the check, so this holds even when the hand is empty.
        CanBeAutoEquipped = false;
        if (this.ItemIn(isInDominantHand) is not { } item)
            return;

        item.IsBeingHidden = hide;
        if (hide)
        {
            item.Object.SetActive(false);
            itemReleaser.ReleaseItem(isInDominantHand);
            OnUnequip?.Invoke();
            item.Transform.Position = Vector3.Zero;
        }
        else
        {
            // Subscribing again is harmless, since AttachEvents detaches first.
            AttachEvents(item);
            Bring(item);
            OnItemChange?.Invoke(item);
            OnHandsUpdated?.Invoke(item);
            itemToHandsSetter.SetToHands(isInDominantHand, item);
        }
        OnItemHide?.Invoke(item, isInDominantHand);
    }

    public void HideWeapons(bool hide)
    {
        foreach (var isDominant in (ReadOnlySpan<bool>)[true, false])
        {
            // Throwables stay as they are, as do items that are not weapons and empty hands.
            if (this.ItemIn(isDominant) is { ItemType: ItemType.Weapon, AdditionalType: not WeaponTypes.Throwable })
                HideItem(hide, isDominant);
        }
    }

    /// <summary>Hands an instance over to the caller; the inventory no longer knows it.</summary>
    public ItemBehavior TakeOutItem(ItemBehavior item, bool releaseItem)
    {
        if (this.IsItemEquipped(item))
        {
            var isDominant = item == DominantHandItem;
            // The hand is cleared directly and not through UnequipItem, so the object stays active
            // and OnUnequip is not raised.
            SetHand(isDominant, null);
            if (releaseItem)
                itemReleaser.ReleaseItem(isDominant);
        }
        else if (item.ItemSaveData is { } saveData)
        {
            // For an item not in a hand, the carried instance with the same pointer takes its
            // place. The result may thus differ from the argument, and callers must go on with the
            // returned one.
            item = this.GetItemByPointer(saveData.Pointer) ?? item;
        }

        DetachEvents(item);
        item.IsBeingHidden = false;
        CachedItems.Remove(item);
        item.Unequip();
        CanBeAutoEquipped = true;
        return item;
    }

    public void RemoveItem(ItemBehavior item)
    {
        // Must come first, or a hand would keep an instance that has gone back to the collection.
        TryUnequipItem(item, false);
        CachedItems.Remove(item);
        ItemPrefabsCollection.Instance.ReturnItemInstance(item);
    }

    public void ReturnItemObjectToInventory(ItemBehavior item, bool shouldItemBeDisabled)
    {
        if (!CachedItems.Contains(item))
        {
            Log.Error($"Item ({item.Object.Name}) shouldn't be returned to parent, because it isn't on cachedItems List", item);
            return;
        }

        item.Object.SetParent(ItemParentTransform.Object);
        if (!shouldItemBeDisabled)
            return;
        item.Transform.Position = Vector3.Zero;
        // A held item is moved but stays active.
        if (!this.IsItemEquipped(item))
            item.Object.SetActive(false);
    }

    /// <summary>Drops items that the backpack holds into the world.</summary>
    public ItemBehavior? DropItem(Item itemToDrop, int amountToDrop)
    {
        var owned = BackpackController.Instance.GetAmountOfItem(itemToDrop.itemId);
        if (owned < 1)
            return null;
        // With two owned and one in each hand, any drop takes one that is held, so the dominant
        // hand is emptied first.
        if (owned == 2 && this.IsItemEquipped(true, itemToDrop.itemId) && this.IsItemEquipped(false, itemToDrop.itemId))
            UnequipItem(true, false);

        // Never drops more than is owned: asking for 5 with 3 in the backpack drops 3.
        return ItemDrops.Drop(itemToDrop, Math.Min(amountToDrop, owned), playerController);
    }

    /// <summary>
    /// Affects the first carried firearm with this ID; for any other item it does nothing.
    /// </summary>
    public void UpdateItemFromSave(int itemId) =>
        (CachedItems.Find(item => item.ItemId == itemId && item is FirearmBehavior) as FirearmBehavior)?.ReadReserve();

    public void UseItem(Vector3 at, bool use, bool inDominantHand)
    {
        // The flag is shared by both hands and the event fires on changes, so two calls with true
        // raise it once. The item's Use still runs on each call.
        if (use != IsUseInput)
        {
            IsUseInput = use;
            OnUseInputChanged?.Invoke(use);
        }
        this.ItemIn(inDominantHand)?.Use(at, use);
    }

    public void StartOnUseEvents(Vector3 usedAtPoint) => DominantHandItem?.RunUseEvents(usedAtPoint);

    /// <summary>
    /// Raises the reload event on the firearm itself, and RaiseReload then passes it on if the item
    /// was equipped with events.
    /// </summary>
    public void StartOnItemSpecialEvent() => (DominantHandItem as FirearmBehavior)?.onReload.Raise();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Items already placed under the player are taken in here, inactive ones too, without
        // passing through AddItem.
        foreach (var item in Object.GetAllInChildren<ItemBehavior>(includeInactive: true))
        {
            CachedItems.Add(item);
            item.OwnersPlayerController = playerController;
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        playerController.OnDominantHandChanged += OnDominantHandChanged;
        LobbyManager.Current?.OnLeaveSession += HideItem;
    }

    protected override void OnDisable()
    {
        playerController.OnDominantHandChanged -= OnDominantHandChanged;
        LobbyManager.Current?.OnLeaveSession -= HideItem;
        base.OnDisable();
    }

    protected override void OnSpawned()
    {
        base.OnSpawned();
        // A freshly spawned player starts with both hands empty.
        UnequipItem(true, false);
        UnequipItem(false, false);
    }

    private IEnumerator<Wait> StowWhenReady(ItemBehavior item)
    {
        yield return Wait.Frame;
        // During the frame's wait the item may have been destroyed, taken out or equipped, so all
        // three are checked again.
        if (!item.Exists() || !CachedItems.Contains(item))
            yield break;
        if (!this.IsItemEquipped(item))
            item.Object.SetActive(false);
        OnItemReadyToGrab?.Invoke(item);
    }

    private void Bring(ItemBehavior item)
    {
        item.OwnersPlayerController = playerController;
        item.Object.SetActive(true);
    }

    private void Hold(ItemBehavior item, bool inDominantHand, ItemBehavior? previous)
    {
        SetHand(inDominantHand, item);
        OnItemChange?.Invoke(item);
        // Coming from an empty hand, null differs from any type, so the event is raised then too.
        if (previous?.AdditionalType != item.AdditionalType)
            OnItemTypeChange?.Invoke(item.AdditionalType);
        itemToHandsSetter.SetToHands(inDominantHand, item);
        OnHandsUpdated?.Invoke(item);
    }

    /// <summary>
    /// Empties a hand without hiding the item, resetting it or raising OnUnequip, because the item
    /// is about to enter the other hand.
    /// </summary>
    private ItemBehavior? LetGo(bool dominantHand)
    {
        var item = this.ItemIn(dominantHand);
        SetHand(dominantHand, null);
        if (item is not null)
            DetachEvents(item);
        return item;
    }

    private void SetHand(bool dominantHand, ItemBehavior? item)
    {
        // With null there is no item to mark, and the hand is just emptied.
        item?.inDominantHand = dominantHand;
        if (dominantHand)
            DominantHandItem = item;
        else
            OffHandItem = item;
    }

    private void AttachEvents(ItemBehavior item)
    {
        // Detaching first keeps each listener single, however often an item is equipped or shown
        // again.
        DetachEvents(item);
        item.ItemActionChange += ItemStateChange;
        item.OnUseEvent += RaiseUse;
        (item as WeaponBehavior)?.OnHitDamagable += RaiseWeaponHit;
        (item as FirearmBehavior)?.onReload.Add(RaiseReload);
    }

    private void DetachEvents(ItemBehavior item)
    {
        item.ItemActionChange -= ItemStateChange;
        item.OnUseEvent -= RaiseUse;
        (item as WeaponBehavior)?.OnHitDamagable -= RaiseWeaponHit;
        (item as FirearmBehavior)?.onReload.Remove(RaiseReload);
    }

    private void ItemStateChange(ItemBehavior item)
    {
        // An item that can no longer be used leaves the hand before OnItemStateUpdate is raised,
        // so its listeners already see the hand empty.
        if (item.ActionType == ItemAction.CantUse)
            TryUnequipItem(item, false);
        if (item is FirearmBehavior firearm)
            ReloadSpeedChange?.Invoke(firearm.ReloadTime);
        OnItemStateUpdate?.Invoke(item);
    }

    private void OnDominantHandChanged()
    {
        // Hidden items are passed over, as HideItem places them when they are shown again.
        if (OffHandItem is { IsBeingHidden: false } off)
            itemToHandsSetter.SetToHands(false, off);
        if (DominantHandItem is not { IsBeingHidden: false } dominant)
            return;
        itemToHandsSetter.SetToHands(true, dominant);
        OnHandsUpdated?.Invoke(dominant);
    }

    /// <summary>
    /// A named method and not a lambda, as are the three below, so that DetachEvents and the
    /// DominantHandItem setter can remove the same listener.
    /// </summary>
    private void RaiseUse(ItemBehavior item) => OnUseItem?.Invoke(item);

    private void RaiseUseTrigger() => OnWeaponUseTrigger?.Invoke();

    private void RaiseWeaponHit() => OnWeaponHit?.Invoke();

    private void RaiseReload() => onItemSecialEvent?.Invoke();
}
