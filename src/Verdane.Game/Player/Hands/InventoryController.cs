/*
 * Keeps the carried instances in CachedItems and moves them between there and the two hands of
 * PlayerHands. An item enters through AddItem, which either equips it or stows it a frame later,
 * and leaves through TakeOutItem or RemoveItem. EquipItem clears the hands involved, attaches the
 * item's events, activates it and lets Hold record it and tell the front-end through
 * itemToHandsSetter. Hiding is a separate state: the object goes inactive and the front-end
 * releases it, but the hand normally still refers to it.
 */
namespace Verdane.Game.Player;

/// <summary>The item instances that a player carries, and their way into the hands and out of them.</summary>
public sealed class InventoryController : PlayerHands
{
    /// <summary>
    /// When false, AddItem equips a new item at once if the dominant hand is empty, rather than
    /// stowing it.
    /// </summary>
    internal bool canDominantHandBeEmpty = true;

    /// <summary>The equipment slot whose item the dominant hand returns to.</summary>
    internal int defaultEquipmentSlot;

    /// <summary>How far ahead of the player the ground comes into view.</summary>
    internal float distanceInView = 1.5f;

    [Wired] internal PlayerController playerController;
    [Wired] internal IItemReleaser itemReleaser;
    [Wired] internal IItemToHandsSetter itemToHandsSetter;
    internal Transform? itemParentTransform;

    /// <summary>
    /// Hold raises this once the hand refers to the item but before the front-end has placed it;
    /// OnHandsUpdated follows after the placing.
    /// </summary>
    public event Action<ItemBehavior>? OnItemChange;

    public event Action<ItemBehavior>? OnHandsUpdated;

    public event Action? OnUnequip;

    public event Action<WeaponTypes>? OnItemTypeChange;

    /// <summary>An item was hidden or shown, and whether it is the dominant hand's.</summary>
    public event Action<ItemBehavior, bool>? OnItemHide;

    /// <summary>Nothing keeps weapons away any longer. Some may be in holsters by now.</summary>
    public event Action? OnWeaponsAllowed;

    /// <summary>
    /// Comes a frame after AddItem, and only for items that went to StowWhenReady, not for those
    /// equipped at once.
    /// </summary>
    public event Action<ItemBehavior>? OnItemReadyToGrab;

    public IItemReleaser ItemReleaser => itemReleaser;

    public IItemToHandsSetter ItemToHandsSetter => itemToHandsSetter;

    public Transform ItemParentTransform => itemParentTransform ?? Transform;

    public List<ItemBehavior> CachedItems { get; } = [];

    /// <summary>
    /// Any HideItem call clears this, even for an empty hand or when showing an item; TakeOutItem
    /// sets it again.
    /// </summary>
    public bool CanBeAutoEquipped { get; set; } = true;

    public void AddItem(ItemBehavior? item)
    {
        if (item is null)
        {
            Log.Error("Adding null item to inventory", this);
            return;
        }

        // A duplicate is logged but not listed twice. It still gets its owner and parent set and
        // goes on to be stowed or equipped.
        if (CachedItems.Contains(item))
            Log.Error($"Item is already in inventory: {item.ItemData.AssetName}", this);
        else
            CachedItems.Add(item);
        item.OwnersPlayerController = playerController;
        item.Object.SetParent(ItemParentTransform.Object);

        if (canDominantHandBeEmpty || DominantHandItem is not null)
            StartRoutine(StowWhenReady(item));
        else
            EquipItem(item, !item.shouldEquipToOtherHand);
    }

    public void EquipItem(ItemBehavior? item, bool toDominantHand = true, bool swapingHands = false)
    {
        // Null is accepted and ignored, which SwapItemBetweenHands relies on when a hand was
        // empty.
        if (!IsSpawned || !item.Exists())
            return;
        if (!CachedItems.Contains(item))
        {
            Log.Error($"There is no {item.ItemData.AssetName} in inventory", this);
            return;
        }

        // Read before any unequipping, because Hold compares its type with the new one to decide
        // on OnItemTypeChange.
        var previous = ItemIn(toDominantHand);
        // One instance must not be in both hands, so it leaves the other one first. A trade skips
        // this, as LetGo has already emptied both.
        if (!swapingHands && ItemIn(!toDominantHand) == item)
            UnequipItem(!toDominantHand, false);
        // Equipping what this hand already holds skips the unequip, which would reset the item and
        // raise OnUnequip.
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
        // GetItemFor skips an instance in the other hand. If that is the only one of its kind, the
        // fallback to GetCachedItem finds it after all, and the next check takes it out of that
        // hand.
        if (!IsSpawned || (this.GetItemFor(toDominantHand, itemId) ?? this.GetCachedItem(itemId, ItemIdentificationType.ID)) is not { } item)
            return;

        if (ItemIn(!toDominantHand) == item)
        {
            UnequipItem(!toDominantHand, false);
            Log.Error("dual wielding is not implemented unequip from other hand", this);
        }

        var previous = ItemIn(toDominantHand);
        if (previous != item && !swapingHands)
            UnequipItem(toDominantHand, false);
        Bring(item);
        item.Get<IItemGrabbableProperties>()?.SetCanBeGrabbed(false);
        Hold(item, toDominantHand, previous);
    }

    public void UnequipItem(bool inDominantHand, bool shouldBeVisable)
    {
        if (ItemIn(inDominantHand) is not { } item)
            return;

        // The hand is emptied before the item is reset. Should the reset raise a CantUse state,
        // TryUnequipItem no longer finds the item in a hand and does not run this a second time.
        SetHand(inDominantHand, null);
        item.IsBeingHidden = false;
        item.ResetItem();
        // An item that a container manages keeps its active state and gets no Unequip call.
        if (!item.IsManagedByContainer)
        {
            item.Object.SetActive(shouldBeVisable);
            item.Unequip();
        }

        OnUnequip?.Invoke();
        DetachEvents(item);
    }

    public void UnequipItem(Item item) => TryUnequipItem(this.GetEquippedItem(item.itemId), false);

    public override void TryUnequipItem(ItemBehavior? item, bool shouldBeVisable)
    {
        if (item is not null && this.IsItemEquipped(item))
            UnequipItem(item == DominantHandItem, shouldBeVisable);
    }

    /// <param name="toDominantHandOnly">Moves only the other hand's item into this one; without it the hands trade.</param>
    public void SwapItemBetweenHands(bool? toDominantHandOnly = null)
    {
        // True moves the off hand's item into the dominant hand, and EquipItem unequips what was
        // there. If the source hand is empty, EquipItem gets null and the target keeps its item.
        if (toDominantHandOnly is { } toDominant)
        {
            EquipItem(LetGo(!toDominant), toDominant);
            return;
        }

        // Both hands are emptied before either is filled, so neither EquipItem call finds an item
        // to put away.
        var (dominant, off) = (LetGo(true), LetGo(false));
        EquipItem(off, true, swapingHands: true);
        EquipItem(dominant, false, swapingHands: true);
    }

    /// <summary>Puts away what both hands hold. Whoever leaves may still open them, and what fell would be lost with the map.</summary>
    public void HideItem()
    {
        HideItem(true, isInDominantHand: true);
        HideItem(true, isInDominantHand: false);
    }

    public void UnhideItem(bool intoDominantHand) => HideItem(false, intoDominantHand);

    /// <summary>Puts a hand's item out of sight or brings it back. The hand keeps it either way.</summary>
    public void HideItem(bool hide, bool isInDominantHand)
    {
        CanBeAutoEquipped = false;
        if (ItemIn(isInDominantHand) is not { } item)
            return;

        // ReleaseItem below runs with the flag set and the object inactive.
        item.IsBeingHidden = hide;
        if (hide)
        {
            item.Object.SetActive(false);
            itemReleaser.ReleaseItem(isInDominantHand);
            OnUnequip?.Invoke();

            // A holster may have caught it.
            if (ItemIn(isInDominantHand) == item)
                item.Transform.Position = Vector3.Zero;
        }
        else
        {
            // Showing repeats an equip without SetHand, Equip or OnItemTypeChange, since the hand
            // never gave the item up.
            AttachEvents(item);
            Bring(item);
            OnItemChange?.Invoke(item);
            OnHandsUpdated?.Invoke(item);
            itemToHandsSetter.SetToHands(isInDominantHand, item);
        }

        OnItemHide?.Invoke(item, isInDominantHand);
    }

    /// <summary>Puts weapons out of sight, or shows again whatever is.</summary>
    public void HideWeapons(bool hide)
    {
        foreach (var isDominant in (ReadOnlySpan<bool>)[true, false])
        {
            // Items already in the wanted state are skipped, so OnItemHide is not raised twice.
            // Hiding spares throwables and everything that is not a weapon; showing brings back
            // whatever is hidden.
            if (ItemIn(isDominant) is { } item && item.IsBeingHidden != hide
                && (!hide || item is { ItemType: ItemType.Weapon, AdditionalType: not WeaponTypes.Throwable }))
            {
                HideItem(hide, isDominant);
            }
        }

        if (!hide)
            OnWeaponsAllowed?.Invoke();
    }

    /// <summary>Hands an instance over to the caller; the inventory no longer knows it.</summary>
    public ItemBehavior TakeOutItem(ItemBehavior item, bool releaseItem)
    {
        if (this.IsItemEquipped(item))
        {
            var isDominant = item == DominantHandItem;
            // The hand is cleared before the release, so whatever the release sets off finds it
            // empty. UnequipItem is not used here: the object stays active and OnUnequip is not
            // raised.
            SetHand(isDominant, null);
            if (releaseItem)
                itemReleaser.ReleaseItem(isDominant);
        }
        else if (item.ItemSaveData is { } saveData)
        {
            // The caller may hold another instance of the same owned item. The cached one with
            // that pointer is taken out instead, so use the returned item, not the argument.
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
        // The hand must let go before the instance returns to the collection, or it would go on
        // referring to it.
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
        // A held item stays active even when the caller asks for it to be disabled.
        if (!this.IsItemEquipped(item))
            item.Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        // Items that are already children are listed directly. They skip AddItem, so they are
        // neither equipped nor stowed, and OnItemReadyToGrab is not raised for them.
        foreach (var item in Object.GetAllInChildren<ItemBehavior>(includeInactive: true))
        {
            CachedItems.Add(item);
            item.OwnersPlayerController = playerController;
        }
    }

    protected override void OnEnable()
    {
        playerController.OnDominantHandChanged += OnDominantHandChanged;
        LobbyManager.Current?.OnLeaveSession += HideItem;
    }

    protected override void OnDisable()
    {
        playerController.OnDominantHandChanged -= OnDominantHandChanged;
        LobbyManager.Current?.OnLeaveSession -= HideItem;
    }

    protected override void OnSpawned()
    {
        UnequipItem(true, false);
        UnequipItem(false, false);
    }

    private IEnumerator<Wait> StowWhenReady(ItemBehavior item)
    {
        // During this frame the item may be destroyed, taken out or equipped, so all three are
        // checked afterwards. One equipped meanwhile stays active but is still announced.
        yield return Wait.Frame;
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

    /// <summary>
    /// The order matters to listeners: the hand is set first, then the change events, then the
    /// front-end places the item, and OnHandsUpdated comes last. An empty hand has no previous
    /// type, so filling it raises OnItemTypeChange as well.
    /// </summary>
    private void Hold(ItemBehavior item, bool inDominantHand, ItemBehavior? previous)
    {
        SetHand(inDominantHand, item);
        OnItemChange?.Invoke(item);
        if (previous?.AdditionalType != item.AdditionalType)
            OnItemTypeChange?.Invoke(item.AdditionalType);
        itemToHandsSetter.SetToHands(inDominantHand, item);
        OnHandsUpdated?.Invoke(item);
    }

    private void OnDominantHandChanged()
    {
        // Hidden items are left alone here; HideItem places them when they are shown again.
        if (OffHandItem is { IsBeingHidden: false } off)
            itemToHandsSetter.SetToHands(false, off);
        if (DominantHandItem is not { IsBeingHidden: false } dominant)
            return;
        itemToHandsSetter.SetToHands(true, dominant);
        OnHandsUpdated?.Invoke(dominant);
    }
}
