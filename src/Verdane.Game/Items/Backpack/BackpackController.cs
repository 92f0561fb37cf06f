using System.Diagnostics.CodeAnalysis;

namespace Verdane.Game.Items;

/// <summary>The player's inventory: an index by type over the records of the character's save, and the rule of how much fits.</summary>
public sealed class BackpackController : SceneSingleton<BackpackController>
{
    private const string NothingToRemove = "Null refrence to item to remove";

    [Wired] internal ItemsCollection itemList;
    internal int backpackCapacity = 250;

    /// <summary>What each tier of the skill for it adds, starting with the first.</summary>
    internal int[] roomBySkillTier = [];

    private readonly Dictionary<ItemType, List<(ItemSaveData itemSave, Item itemData)>> itemsByType = EmptyIndex();
    private bool isBackpackLoadded;
    private int? cachedTakenSpace;

    public event Action<Item, int, RarityType, RewardModifiers>? OnItemAdd;

    public event Action<(ItemSaveData itemSave, Item itemData), int>? OnItemRemove;

    /// <summary>The contents changed, and with them perhaps the taken space.</summary>
    public event Action? OnCapacityChanged;

    public event Action? OnSlotsCountChanged;

    public event Action? OnBackpackFull;

    /// <summary>False between a change of character and the rebuilding of the index.</summary>
    public static bool IsBackpackLoaded
    {
        get => Current is { isBackpackLoadded: true };
        set => Current?.isBackpackLoadded = value;
    }

    public bool IsBackpackLimitOn { get; set; } = true;

    /// <summary>With the room that the character's skill adds, which is theirs in the menu too, where no skills run.</summary>
    public int BackpackCapacity
    {
        get => backpackCapacity + RoomOfSkill;
        set
        {
            backpackCapacity = value - RoomOfSkill;
            RefreshRoom();
        }
    }

    /// <summary>Negative when the backpack is overfull.</summary>
    public int FreeSpace => BackpackCapacity - GetTakenSpaceInBackpack();

    internal static List<ItemType> TypesThatTakeSpace =>
        ProjectPredefinedValuesController.Instance.Data.TypesThatTakesUpSpaceInInventory;

    protected override bool DontDestroySingletonOnLoad => true;

    private int RoomOfSkill => PlayerSaveController.HasPlayerCharacterLoaded
        ? RoomOfTier(PlayerSaveController.CurrentPlayerSave.Skills[PlayerSkillType.HeavierBackpack])
        : 0;

    public bool AddItem(
        int id, int amount = 1, RewardModifiers modifiers = RewardModifiers.None, RarityType rarity = RarityType.Undefined) =>
        AddItem(itemList.GetItem(id), out _, amount, modifiers, rarity);

    public bool AddItem(
        Item? item, int amount = 1, RewardModifiers modifiers = RewardModifiers.None, RarityType rarity = RarityType.Undefined) =>
        AddItem(item, out _, amount, modifiers, rarity);

    /// <summary>Refused only when the backpack is full already. An accepted amount is never cut down, so it may end up overfull.</summary>
    public bool AddItem(
        Item? item,
        [NotNullWhen(true)] out ItemSaveData? itemSave,
        int amount = 1,
        RewardModifiers modifiers = RewardModifiers.None,
        RarityType rarity = RarityType.Undefined)
    {
        itemSave = null;
        if (item is null)
        {
            Log.Error("Null refrence to item to add", this);
            return false;
        }

        if (amount < 1 || (!modifiers.HasFlag(RewardModifiers.IgnoreLimit) && !RequestRoomFor(item)))
            return false;

        if (rarity == RarityType.Undefined)
            rarity = item.Rarity;
        itemSave = item.Stackable ? AddToStack(item, rarity, amount) : AddSingly(item, rarity, amount);
        cachedTakenSpace = null;
        OnCapacityChanged?.Invoke();
        itemSave.AmountOfNewItems += amount;
        OnItemAdd?.Invoke(item, amount, rarity, modifiers);
        return true;
    }

    /// <summary>Adds what has been somebody's before: a weapon comes back as it went. The backpack may end up overfull.</summary>
    public bool PutBack(ItemSaveData former, int amount)
    {
        if (!AddItem(itemList.GetItem(former.Id), out var record, amount, RewardModifiers.IgnoreLimit, former.Rarity))
            return false;

        (record.Rank, record.Lvl, record.Exp, record.SkinId) = (former.Rank, former.Lvl, former.Exp, former.SkinId);
        return true;
    }

    /// <summary>As <see cref="CanFitItem"/>, but a refusal is announced to the player.</summary>
    public bool RequestRoomFor(Item item)
    {
        if (CanFitItem(item))
            return true;
        OnBackpackFull?.Invoke();
        return false;
    }

    public bool RemoveItem(int id, int amount = 1) => RemoveItem(itemList.GetItem(id), amount);

    /// <summary>Takes from the item's first record, whatever its rarity.</summary>
    public bool RemoveItem(Item? item, int amount = 1)
    {
        if (item is null)
        {
            Log.Error(NothingToRemove, this);
            return false;
        }

        var owned = itemsByType[item.Type].Find(pair => pair.itemSave.Id == item.Id);
        return owned.itemData is not null && RemoveItem(owned, amount);
    }

    public bool RemoveItem(ItemSaveData? item, int amount = 1)
    {
        if (item is null)
        {
            Log.Error(NothingToRemove, this);
            return false;
        }

        var owned = itemList.GetItem(item.Id, out var definition)
            ? itemsByType[definition.Type].Find(pair => pair.itemSave.Pointer == item.Pointer)
            : default;
        return RemoveItem(owned, amount);
    }

    /// <summary>A stack gives the whole amount or nothing; any other record goes whole.</summary>
    public bool RemoveItem((ItemSaveData itemSave, Item itemData) item, int amount)
    {
        var (record, definition) = item;
        if (definition is null)
        {
            Log.Error("Can't remove item, because item.itemData is null", this);
            return false;
        }

        if (definition.Stackable)
        {
            if (record.Amount < amount)
                return false;
            record.Amount -= amount;
        }

        cachedTakenSpace = null;
        var goesWhole = (amount > 0 && !definition.Stackable) || record.Amount < 1;
        if (goesWhole && !PlayerSaveController.RemoveUsableItem(record.Pointer))
            return false;

        OnCapacityChanged?.Invoke();
        OnItemRemove?.Invoke(item, amount);
        return true;
    }

    /// <summary>
    /// Removes what may come back. Rounds and water are kept for a kind of thing rather than in it, and stay with the character meanwhile.
    /// </summary>
    public bool RemoveItemButKeepUses(ItemSaveData item, int amount)
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        var uses = save.GetUseQuantityOfUsableItem(item.Id, item.Rarity);
        var isRemoved = RemoveItem(item, amount);
        if (uses > 0)
            save.SetUseQuantityOfUsableItem(item.Id, item.Rarity, uses);
        return isRemoved;
    }

    /// <summary>Takes the whole amount from as many records as it needs, the plainest first, or nothing when too few are owned.</summary>
    public bool RemoveAcrossRecords(Item item, int amount)
    {
        if (GetAmountOfItem(item.Id) < amount)
            return false;
        foreach (var owned in GetOwnedItems(candidate => candidate.Id == item.Id).OrderBy(owned => owned.itemSave.Rarity))
        {
            var taken = Math.Min(amount, owned.itemSave.Amount);
            if (taken > 0 && RemoveItem(owned, taken))
                amount -= taken;
        }

        return true;
    }

    /// <summary>The index's own list, which changes with the contents.</summary>
    public List<(ItemSaveData itemSave, Item itemData)> GetOwnedItems(ItemType type) => itemsByType[type];

    public List<(ItemSaveData itemSave, Item itemData)> GetOwnedItems(Predicate<Item> match) =>
        [.. Enum.GetValues<ItemType>().SelectMany(type => itemsByType[type])
            .Where(pair => pair.itemSave.Amount >= 1 && match(pair.itemData))];

    /// <summary>One entry for each unit.</summary>
    public List<Item> GetOwnedItemsSinglyByType(ItemType type) =>
        [.. itemsByType[type].SelectMany(pair => Enumerable.Repeat(pair.itemData, pair.itemSave.Amount))];

    public bool HasItemOfType(ItemType type) => itemsByType[type].Count > 0;

    public bool HasItem(int id) => PlayerSaveController.HasPlayerCharacterLoaded && PlayerSaveController.HasUsableItem(id);

    public bool HasItems(List<Item> items) => items.TrueForAll(item => HasItem(item.Id));

    public bool HasAmountOfItems(List<AmountToAsset<Item>> items) =>
        items.TrueForAll(entry => GetAmountOfItem(entry.obj.Id) >= entry.amount);

    /// <summary>Over all rarities.</summary>
    public int GetAmountOfItem(int id)
    {
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            return 0;
        var records = PlayerSaveController.GetAllUsableItems();
        var amount = 0;
        for (var index = 0; index < records.Count; index++)
            amount += records[index].Id == id ? records[index].Amount : 0;
        return amount;
    }

    public int GetTakenSpaceInBackpack() => cachedTakenSpace ??= CountTakenSpace();

    public float GetRatioOfTakenSpace() => (float)GetTakenSpaceInBackpack() / BackpackCapacity;

    public bool IsItemTakingCapacity(Item item) => TypesThatTakeSpace.Contains(item.Type);

    public bool IsBackpackFull() => IsBackpackLimitOn && GetTakenSpaceInBackpack() >= BackpackCapacity;

    public bool CanFitItem(Item item) => !IsItemTakingCapacity(item) || !IsBackpackFull();

    /// <summary>Whether an exchange leaves the backpack within its capacity. Each entry counts as one unit.</summary>
    public bool CanFitItems(List<Item> itemsToAdd, List<Item> itemsToRemove) =>
        !IsBackpackLimitOn || itemsToAdd.Count(IsItemTakingCapacity) - itemsToRemove.Count(IsItemTakingCapacity) <= FreeSpace;

    /// <summary>What a tier of the skill for it adds to the capacity.</summary>
    public int RoomOfTier(int tier) => tier > 0 ? roomBySkillTier.ElementAtOrDefault(Math.Min(tier, roomBySkillTier.Length) - 1) : 0;

    public void RefreshRoom() => OnSlotsCountChanged?.Invoke();

    public void LoadBackpackData()
    {
        foreach (var type in Enum.GetValues<ItemType>())
            itemsByType[type] = [];
        cachedTakenSpace = null;
        if (!PlayerSaveController.HasPlayerCharacterLoaded)
            return;

        foreach (var record in PlayerSaveController.GetAllUsableItems())
            Index(record);
        LimitStoredUses();
        isBackpackLoadded = true;
    }

    protected override void OnEnable()
    {
        LoadBackpackData();
        PlayerSaveController.PlayerCharacterChanged += LoadBackpackData;

        // Items also arrive before the backpack is loaded, so the index follows the save rather than its own operations.
        PlayerSaveController.OnNewUsableItem += Index;
        PlayerSaveController.OnRemovedUsableItem += Forget;
    }

    protected override void OnDisable()
    {
        PlayerSaveController.PlayerCharacterChanged -= LoadBackpackData;
        PlayerSaveController.OnNewUsableItem -= Index;
        PlayerSaveController.OnRemovedUsableItem -= Forget;
    }

    private static Dictionary<ItemType, List<(ItemSaveData, Item)>> EmptyIndex() =>
        Enum.GetValues<ItemType>().ToDictionary(type => type, _ => new List<(ItemSaveData, Item)>());

    private void Index(ItemSaveData record)
    {
        cachedTakenSpace = null;
        if (itemList.GetItem(record.Id, out var item))
            itemsByType[item.Type].Add((record, item));
        else
            Log.Error($"Item {record.Id} doesn't exits in items collection", this);
    }

    /// <summary>Some saves hold more in a canteen than fits into it.</summary>
    private void LimitStoredUses()
    {
        var save = PlayerSaveController.CurrentPlayerSave;
        foreach (var (record, item) in GetOwnedItems(item => item.HasUseQuantity))
        {
            if (save.GetUseQuantityOfUsableItem(record.Id, record.Rarity) > item.UsageCountPerItem)
                save.SetUseQuantityOfUsableItem(record.Id, record.Rarity, item.UsageCountPerItem);
        }
    }

    private void Forget(ItemSaveData record)
    {
        cachedTakenSpace = null;
        if (itemList.GetItem(record.Id, out var item))
            itemsByType[item.Type].Remove((record, item));
    }

    private int CountTakenSpace() => TypesThatTakeSpace.Sum(type => itemsByType[type].Sum(pair => pair.itemSave.Amount));

    private ItemSaveData AddToStack(Item item, RarityType rarity, int amount)
    {
        var (stack, _) = itemsByType[item.Type].Find(pair => pair.itemSave.Id == item.Id && pair.itemSave.Rarity == rarity);
        if (stack is null)
            return CreateRecord(item, rarity, amount);
        stack.Amount += amount;
        stack.IsNew = true;
        return stack;
    }

    private static ItemSaveData AddSingly(Item item, RarityType rarity, int amount)
    {
        for (var unit = 1; unit < amount; unit++)
            CreateRecord(item, rarity, 1);
        return CreateRecord(item, rarity, 1);
    }

    private static ItemSaveData CreateRecord(Item item, RarityType rarity, int amount) =>
        PlayerSaveController.AddUsableItem(item.Id, 0, rarity, false, amount);
}
