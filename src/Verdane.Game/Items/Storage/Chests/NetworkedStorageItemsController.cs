namespace Verdane.Game.Items;

/// <summary>A chest that the whole room shares. Whoever is granted it takes its authority, and only they write its slots.</summary>
public sealed partial class NetworkedStorageItemsController : NetComponent, IItemsSetter, ILockableStorage, IOpenableContainer
{
    public const int SlotCount = 30;

    [Wired] internal NetworkedStorageDespawningController despawningController;
    [Wired] internal NetworkClaim claim;
    internal InteractableWindowType storageType = InteractableWindowType.Chest;

    /// <summary>What the local player has put into each slot, which itself says nothing of a weapon's skin and experience.</summary>
    private readonly ItemSaveData?[] ownItems = new ItemSaveData?[SlotCount];

    /// <summary>This peer was granted the chest and is waiting for the authority.</summary>
    private bool isOpenedWithoutAuthorityChanged;

    public static event Action? OnStorageFullEvent;

    public event Action<bool>? OnOpenStatusChanged;

    public event Action? OnItemsChanged;

    public event Action? Closed;

    public event Action<NetworkedStorageItemsController>? Despawned;

    public event Action? OnBeforeDespawn
    {
        add => despawningController.OnBeforeDespawn += value;
        remove => despawningController.OnBeforeDespawn -= value;
    }

    public event Action? OpeningRefused
    {
        add => claim.Refused += value;
        remove => claim.Refused -= value;
    }

    [Synced] public partial int SpawnPointIndex { get; set; }

    [Synced(OnChange = nameof(AnnounceOpenStatus))] public partial bool IsOpened { get; set; }

    [Synced] public partial Vector3 CachedPosition { get; set; }

    [Synced] public partial Quaternion CachedRotation { get; set; }

    /// <summary>Who took something out last.</summary>
    [Synced] public partial PlayerId LastTaker { get; private set; }

    public InteractableWindowType StorageType => storageType;

    public bool IsDespawning => despawningController.IsDespawning;

    public bool CanBeOpened => !IsOpened && !claim.IsAnothers && !IsDespawning;

    public NetId SharedId => NetObject.Id;

    public string? LastVisitor => IsSpawned && LastTaker != Runner.LocalPlayer && Runner.Players.Contains(LastTaker)
        ? PlayerCustomPropertiesController.GetProperties(LastTaker)?.Nickname
        : null;

    public bool IsEditable => IsSpawned && HasAuthority && IsOpened;

    [Synced(Capacity = SlotCount, OnChange = nameof(AnnounceItems))] private partial NetArray<NetworkItemData> ItemsNetworked { get; }

    /// <summary>Called before the spawn, so that this is the chest's first state. Entries beyond the last slot are dropped.</summary>
    public void InitNetworkState(List<NetworkItemData> networkItemDataSaves, int spawnPointIndex, Vector3 position, Quaternion rotation)
    {
        SpawnPointIndex = spawnPointIndex;
        for (var slot = 0; slot < SlotCount; slot++)
            ItemsNetworked[slot] = networkItemDataSaves.ElementAtOrDefault(slot);
        AnnounceItems();
        despawningController.InitNetworkState();
        (CachedPosition, CachedRotation) = (position, rotation);
    }

    /// <summary>Each record's pointer is the index of its slot.</summary>
    public List<ItemSaveData> GetItems() => IsSpawned ? [.. ItemsNetworked.Select(ReadSlot).OfType<ItemSaveData>()] : [];

    public bool GetIsEmpty() => ItemsNetworked.All(item => item.Id <= 0);

    /// <summary>A slot has no room for a weapon's rank and level, so the chest refuses what would lose them.</summary>
    public bool CanHold(ItemSaveData record) => record is { Rank: 0, Lvl: 0 };

    public bool AddItem(ObjectAmountStruct<ItemSaveData> itemSaveData)
    {
        var record = itemSaveData.obj;
        var stack = ItemPrefabsCollection.Instance.GetItemData(record.Id) is { Stackable: true }
            ? FindSlot(item => item.Id == record.Id)
            : -1;
        if (stack >= 0)
        {
            ChangeAmount(stack, itemSaveData.amount);
            return true;
        }

        var empty = FindSlot(item => item.Id <= 0);
        if (empty < 0)
            return false;
        ItemsNetworked[empty] = new NetworkItemData(record, itemSaveData.amount);
        ownItems[empty] = record;
        return true;
    }

    public void RemoveItem(ObjectAmountStruct<ItemSaveData> itemSaveData)
    {
        ChangeAmount(itemSaveData.obj.Pointer, -itemSaveData.amount);
        LastTaker = Runner.LocalPlayer;
    }

    public StorageCapacity GetFreeCapacity(int itemsThatDontTakeSpaceMaxCount, ItemSaveData itemToMove, int itemsToRemoveCount) =>
        new(
            ItemsNetworked.Count(item => item.Id <= 0),
            StorageCapacity.Unlimited,
            itemsThatDontTakeSpaceMaxCount,
            StorageCapacity.Unlimited);

    public void OnStorageFull() => OnStorageFullEvent?.Invoke();

    public void OnStorageOpened(bool isOpened)
    {
        if (!IsSpawned)
            return;
        if (isOpened)
        {
            claim.Request();
            return;
        }

        // Without the authority, closing only withdraws the request.
        isOpenedWithoutAuthorityChanged = false;
        if (IsEditable)
        {
            IsOpened = false;
            Closed?.Invoke();
        }

        claim.Release();
    }

    protected override void OnCreate() => claim.Granted += Open;

    protected override void OnSpawned() => Transform.Pose = new Pose(CachedPosition, CachedRotation);

    protected override void OnDespawned()
    {
        isOpenedWithoutAuthorityChanged = false;
        Array.Clear(ownItems);
        Despawned?.Invoke(this);
    }

    /// <summary>A peer that takes the chest over without having asked to open it closes it.</summary>
    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
        {
            IsOpened = isOpenedWithoutAuthorityChanged;
            isOpenedWithoutAuthorityChanged = false;
        }
        else if (isOpenedWithoutAuthorityChanged || claim.IsInUse)
        {
            // Whoever has just taken over the map has the authority too, but the chest belongs to the player who was granted it. The same
            // goes for one whose game hung with the chest open.
            Open();
        }
    }

    private ItemSaveData? ReadSlot(NetworkItemData slot, int index)
    {
        if (ItemPrefabsCollection.Instance.GetItemData(slot.Id) is not { } item)
            return null;

        var record = new ItemSaveData(slot.MadePlausible(item), index);
        if (ownItems[index] is { } own)
            (record.Exp, record.SkinId) = (own.Exp, own.SkinId);
        return record;
    }

    private void Open()
    {
        isOpenedWithoutAuthorityChanged = !HasAuthority;
        if (HasAuthority)
            IsOpened = true;
        else
            NetObject.RequestAuthority();
    }

    private int FindSlot(Predicate<NetworkItemData> match) => ItemsNetworked.ToList().FindIndex(match);

    private void ChangeAmount(int slot, int change)
    {
        var item = ItemsNetworked[slot];
        ItemsNetworked[slot] = item.Amount + change > 0 ? item with { Amount = item.Amount + change } : default;
    }

    private void AnnounceItems()
    {
        for (var slot = 0; slot < SlotCount; slot++)
        {
            if (ownItems[slot] is { } own && (own.Id, own.Rarity) != (ItemsNetworked[slot].Id, ItemsNetworked[slot].Rarity))
                ownItems[slot] = null;
        }

        OnItemsChanged?.Invoke();
    }

    private void AnnounceOpenStatus() => OnOpenStatusChanged?.Invoke(IsOpened);
}
