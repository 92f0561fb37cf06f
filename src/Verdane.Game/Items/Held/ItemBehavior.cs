namespace Verdane.Game.Items;

/// <summary>An item as an object in the world: its definition, its owner, and the timing of its use.</summary>
public abstract class ItemBehavior : Component
{
    public readonly WiredEvent onUse = new();
    public readonly WiredEvent OnOwnerSet = new();

    [Wired] internal Item defaultItemForPrefab;
    [Wired] internal ItemPhysicsController itemPhysicsController;
    internal float useTime;

    /// <summary>A held trigger fires again after every cooldown.</summary>
    internal bool continuousUse;

    internal AmountType amountType;
    internal bool shouldDisableIsKinematicOnGrab;
    internal bool shouldDisableIsKinematicOnRelease = true;
    internal IUsageCounter usageCounter = new UsageCounterInfinite();
    internal Transform? modelRootTransform;
    internal WeaponSkinsEquipper? weaponSkinsEquipper;
    internal bool shouldEquipToOtherHand;
    internal HandFingersIKHolder? handFingersIKHolder;
    internal ItemIKController? itemIKController;
    internal bool isHoldInTrackedHands;
    internal bool isUsingBothHands;
    internal Vector3 rotationOffset;
    internal bool inDominantHand;

    private protected bool canUse = true;
    private protected bool canUseFromAnimation;
    private protected float timeToUse;

    private static readonly GenericAmmoUsageCounter PvpCounter = new();

    private Item? itemData;
    private ItemSaveData? itemSave;
    private bool awaitsTriggerRelease;
    private bool isPulledAnew;

    public event Action<ItemBehavior>? ItemActionChange;

    public event Action<Vector3>? OnUseAt;

    /// <summary>Loses its listeners whenever the item is switched off.</summary>
    public event Action<ItemBehavior>? OnUseEvent;

    public event Action? OnInit;

    public Item ItemData => itemData ?? defaultItemForPrefab;

    public int ItemId => ItemData.itemId;

    public ItemType ItemType => ItemData.itemType;

    public WeaponTypes AdditionalType => ItemData.additionalType;

    public float UseTime => useTime;

    public AmountType AmountType => amountType;

    public Vector3 RotationOffset => rotationOffset;

    public HandFingersIKHolder? HandFingersIKHolder => handFingersIKHolder;

    public ItemIKController? ItemIKController => itemIKController;

    public Transform? ModelRootTransform => modelRootTransform;

    public WeaponSkinsEquipper? SkinsEquipper => weaponSkinsEquipper;

    public ItemPhysicsController ItemPhysics => itemPhysicsController;

    public bool IsHoldInTrackedHands => isHoldInTrackedHands;

    public bool IsHoldInDominantHand => inDominantHand;

    public bool IsUsingBothHands => isUsingBothHands;

    public bool ShouldEquipToOtherHand => shouldEquipToOtherHand;

    public bool ShouldDisableIsKinematicOnGrab => shouldDisableIsKinematicOnGrab;

    public bool ShouldDisableIsKinematicOnRelease => shouldDisableIsKinematicOnRelease;

    public AnimationUseType AnimationUseType { get; set; }

    public Vector3 UseDirection { get; set; }

    /// <summary>The template whose pool this instance goes back to.</summary>
    public Template? Prefab { get; set; }

    public bool IsEquipped { get; private set; }

    /// <summary>Whether a player has it on them, if only on the belt.</summary>
    public bool IsCarried => IsEquipped || OwnersPlayerController.OrNull()?.Inventory.CachedItems.Contains(this) == true;

    public bool ItemWornOut { get; set; }

    public bool IsThrown { get; set; }

    public bool IsSwappedBetweenHands { get; set; }

    public bool IsReadyToUse { get; set; } = true;

    public bool IsManagedByContainer { get; set; }

    public virtual bool IsBeingHidden { get; set; }

    public virtual Transform? ItemOwner { get; set; }

    public NetObject? ItemNetworkOwner { get; private set; }

    /// <summary>Whether the player who owns the item plays on this peer.</summary>
    public bool IsOwnedLocally => ItemNetworkOwner.Exists() && ItemNetworkOwner.HasAuthority;

    public PlayerController? OwnersPlayerController
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ItemOwner = value?.Transform;
            ItemNetworkOwner = value?.GetInParents<NetObject>(includeInactive: true);
            itemPhysicsController.EnableCollision(true);
            OnOwnerSet.Raise();
        }
    }

    /// <summary>Every write is announced, also one that changes nothing.</summary>
    public ItemAction ActionType
    {
        get;
        set
        {
            field = value;
            ItemActionChange?.Invoke(this);
        }
    }

    /// <summary>Whether this instance was given a record of its own, as the local player's carried items are.</summary>
    public bool HasItemSaveData => itemSave is not null;

    /// <summary>
    /// The owned record. Without one, the character's first record of this item stands in, a slotted one if there is any.
    /// </summary>
    public ItemSaveData? ItemSaveData
    {
        get => itemSave ?? FindRecord();
        set
        {
            if (value is not null && value.Id != ItemId)
            {
                Log.Error($"ItemData is set to wrong item {value.Id} to {ItemId}", this);
                return;
            }

            itemSave = value;
            UpdateValues();
        }
    }

    /// <summary>The uses, or the ammunition, left.</summary>
    public int ItemUsageCount => itemSave is null ? ItemData.usageCountPerItem : CurrentModeCounter.GetItemUsageCount(itemSave);

    /// <summary>A PVP character's weapons all draw on the backpack's stock for their category.</summary>
    public IUsageCounter CurrentModeCounter =>
        ItemData.WeaponData.HasAmmo && PlayerSaveController.CurrentPlayerSave is { IsPvp: true } ? PvpCounter : usageCounter;

    private protected bool CanFire => canUseFromAnimation && canUse;

    /// <summary>Starts a new use of a pooled instance, which forgets the record it last stood for, and that this was used up.</summary>
    public virtual void Init(Item itemData)
    {
        this.itemData = itemData;
        itemSave = null;
        ItemWornOut = false;
        OnInit?.Invoke();
    }

    public virtual void SetupItemData(ItemSaveData itemSaveData) => ItemSaveData = itemSaveData;

    public virtual void Equip()
    {
        ActionType = ItemAction.Idle;
        IsEquipped = true;
        IsBeingHidden = false;
    }

    public virtual void Unequip() => IsEquipped = false;

    /// <summary>Takes the state of the trigger; called for as long as it is held, and on its release.</summary>
    public virtual void Use(Vector3 at, bool use)
    {
        if (use && CanFire)
        {
            (canUse, isPulledAnew) = (false, false);
            timeToUse = 0;
            UseDirection = at;
            onUse.Raise();
            OnUseAt?.Invoke(at);
            OnUseEvent?.Invoke(this);
        }

        if (awaitsTriggerRelease && !use)
        {
            canUse = true;
            awaitsTriggerRelease = false;
        }
    }

    /// <summary>Notes that the trigger was let go in between, for a holder whose last pull still counts as held.</summary>
    public void PullAnew()
    {
        if (awaitsTriggerRelease)
            (canUse, awaitsTriggerRelease) = (true, false);
        else
            isPulledAnew = !canUse;
    }

    /// <summary>Replays a use without its timing, for the copies of the holder on other peers.</summary>
    public virtual void RunUseEvents(Vector3 point)
    {
        onUse.Raise();
        OnUseEvent?.Invoke(this);
        OnUseAt?.Invoke(point);
    }

    public virtual void SetWeaponVisible(bool show) => Object.SetActive(show);

    public virtual void DecreaseUsage()
    {
        if (ItemSaveData is { } record)
            CurrentModeCounter.DecreaseItemUsage(record);
    }

    public virtual void StopUsageEffects()
    {
    }

    public void ResetItem()
    {
        ItemWornOut = false;
        ActionType = ItemAction.Idle;
        OnResetItem();
    }

    public bool ShouldBeEquippedToOtherHand(bool toDominantHand) => shouldEquipToOtherHand ^ toDominantHand;

    public void DebugPointer() => Log.Info($"{Object.Name} has pointer {itemSave?.Pointer}", this);

    /// <summary>Raises the events of a use that every peer sees for itself, so that the others are not told.</summary>
    protected void ShowUse(Vector3 point)
    {
        onUse.Raise();
        OnUseAt?.Invoke(point);
    }

    /// <summary>Reads again whatever depends on the owned record.</summary>
    protected virtual void UpdateValues()
    {
    }

    protected virtual void EndUse()
    {
    }

    protected virtual void OnResetItem()
    {
    }

    protected override void OnEnable()
    {
        PlayerSaveController.OnItemUpgrade += TryUpdateValues;
        UpdateValues();
    }

    protected override void OnDisable()
    {
        PlayerSaveController.OnItemUpgrade -= TryUpdateValues;
        OnUseEvent = null;
    }

    protected override void OnPhysicsStep()
    {
        if (canUse || ActionType == ItemAction.Reload)
            return;
        timeToUse += Time.Delta;
        if (timeToUse < useTime)
            return;

        if (continuousUse || isPulledAnew)
        {
            canUse = true;
            ActionType = ItemAction.Idle;
        }
        else if (!awaitsTriggerRelease)
        {
            awaitsTriggerRelease = true;
            ActionType = ItemAction.Idle;
        }

        EndUse();
    }

    private ItemSaveData? FindRecord()
    {
        Log.Info("Weapons data from save is not set", this);
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            return null;
        return PlayerSaveController.GetAllItemsInEquipmentSlots().FirstOrDefault(record => record.Id == ItemId)
            ?? PlayerSaveController.GetFirstItemSaveDataById(ItemId);
    }

    private void TryUpdateValues(ItemSaveData upgraded)
    {
        if (itemSave?.Pointer == upgraded.Pointer)
            UpdateValues();
    }
}
