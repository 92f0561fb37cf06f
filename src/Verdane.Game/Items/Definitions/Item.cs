/*
 * Defines an item as shared, read-mostly data, with accessors over its fields. The parts that
 * calculate are the prices, the level requirement and the choice of picture. Price and SellPrice
 * both build on GetPrice with the default rarity, so a copy made by ShallowCopy and given another
 * rarity by ChangeRarity can be priced differently from the definition.
 */
namespace Verdane.Game.Items;

/// <summary>One kind of thing that a player can own. Saves, messages and quests refer to it by its id.</summary>
public sealed class Item : DataAsset, IIdentifiable, IItemValue, IListItemDisplayable, IInGameItemDisplayable
{
    internal int itemId = -1;
    internal string itemName = "";
    internal string description = "";
    internal Sprite? image;
    internal Sprite? icon;
    internal Sprite? resourceIcon;

    /// <summary>A weapon's picture in each of its finishes, by their ids.</summary>
    internal List<Sprite> finishedImages = [];

    internal ItemType itemType = ItemType.Material;
    internal RarityType defaultRarity = RarityType.Undefined;
    [Wired] internal Template itemPrefab;
    internal float uiOffset = 0.2f;
    internal bool stackable;
    internal ItemAttribute attributes = ItemAttribute.Grabbable | ItemAttribute.Droppable | ItemAttribute.UseByOwnerOnly;
    /// <summary>
    /// When set, crafting counts the uses left instead of units, and usageCountPerItem is what
    /// makes 100 percent, so that must stay above 0.
    /// </summary>
    internal bool hasUseQuantity;
    internal int usageCountPerItem = 1;
    internal int useQuantityToRemovePerConsume = 1;
    internal int maxAmountToDrop = 1;
    internal WeaponTypes additionalType = WeaponTypes.NotWeapon;

    /// <summary>Never null: what is not a weapon keeps the defaults.</summary>
    internal WeaponData weaponData = new();

    internal List<ItemEffectsData> itemEffects = [];
    internal ConsumableItem? consumableData;
    /// <summary>
    /// Indexed by the number of the rarity, lowest first.
    /// </summary>
    internal List<int> levelRequirementPerRarity = [];
    internal bool isSellable;
    internal bool isBuyable;
    /// <summary>
    /// When set, GetPrice takes the figure from the weapon data's upgrade pattern, and only the
    /// currency of the price below still counts.
    /// </summary>
    internal bool useUpgradePaternPrice;
    internal Price price = new(0, CurrencyType.Basic);
    internal bool useGlobalSellLoss = true;
    internal Price sellPrice = new(0, CurrencyType.Basic);
    internal int orderIsShop;
    internal ItemRenderIconData iconRenderData = new();
    internal int poolInitialCount;
    internal int poolMaxCount;
    internal List<ItemPoolData> additionalPrefabsPoolData = [];

    public int Id => itemId;

    public IdType IdType => IdType.Item;

    public ItemType Type => itemType;

    public RarityType Rarity => defaultRarity;

    public Template Prefab => itemPrefab;

    public float UIOffset => uiOffset;

    public bool Stackable => stackable;

    public ItemAttribute Attributes => attributes;

    public bool HasUseQuantity => hasUseQuantity;

    public int UsageCountPerItem => usageCountPerItem;

    public int UsageToRemovePerConsume => useQuantityToRemovePerConsume;

    public int MaxAmountToDrop => maxAmountToDrop;

    public WeaponTypes AdditionalType => additionalType;

    public WeaponData WeaponData => weaponData;

    public List<ItemEffectsData> ItemEffects => itemEffects;

    public ConsumableItem? ConsumableData => consumableData;

    public bool IsSellable => isSellable;

    public bool IsBuyable => isBuyable;

    public int OrderIsShop => orderIsShop;

    public ItemRenderIconData IconRenderData => iconRenderData;

    public int PoolInitialCount => poolInitialCount;

    public int PoolMaxCount => poolMaxCount;

    public List<ItemPoolData> AdditionalPrefabsPoolData => additionalPrefabsPoolData;

    /// <summary>
    /// The stored figure as it stands, untouched by rarity or the upgrade pattern.
    /// </summary>
    public int Value => price.value;

    public InteractionType InteractionType => InteractionType.PickUp;

    /// <summary>
    /// Asks for the common rarity, whatever the item's default rarity is.
    /// </summary>
    public int LevelRequirement => GetLevelRequirement(RarityType.Common);

    public Price Price => GetPrice(defaultRarity);

    public Price SellPrice
    {
        get
        {
            // An item that opts out of the global loss sells at its own fixed price, with that
            // price's currency.
            if (!useGlobalSellLoss)
                return sellPrice;
            var buying = Price;
            // The cast drops the fraction: a multiplier of 0.25 on a price of 90 gives 22.5 and
            // sells for 22. The currency is that of the buying price.
            return new Price((int)(GlobalSettings.pricesContainer.GetSellLossMultiplier(itemType) * buying.value), buying.currencyType);
        }
    }

    /// <summary>
    /// With several flags combined, every one of them has to be set, not just one.
    /// </summary>
    public bool Has(ItemAttribute attribute) => (attributes & attribute) == attribute;

    public string GetName() => LocalizationController.Text(itemName);

    public string GetDescription() => LocalizationController.Text(description);

    public Sprite? GetImage() => image;

    public Sprite? GetIcon() => icon;

    /// <summary>Its picture in the finish that the player has given it.</summary>
    public Sprite? GetImage(ItemSaveData? owned) => owned is null ? image : finishedImages.ElementAtOrDefault(owned.SkinId) ?? image;

    public Sprite? GetResourceIcon() => resourceIcon;

    public float? GetOffset() => uiOffset;

    /// <summary>
    /// A rarity below zero reads the first entry, and one past the end of the list gives 0. With
    /// levels 1, 5 and 10, rarity 2 needs level 10 and rarity 3 needs level 0.
    /// </summary>
    public int GetLevelRequirement(RarityType rarity) => levelRequirementPerRarity.ElementAtOrDefault(Math.Max(0, (int)rarity));

    /// <summary>
    /// The pattern's figure is cut down to a whole number, not rounded.
    /// </summary>
    public Price GetPrice(RarityType rarity) =>
        useUpgradePaternPrice ? new Price((int)weaponData.GetUpgradePatern(rarity).GetItemPrice(this), price.currencyType) : price;

    /// <summary>For copies only: the catalogue's own definitions never change.</summary>
    public void ChangeRarity(RarityType rarity) => defaultRarity = rarity;

    /// <summary>
    /// Only the fields are copied; lists and weapon data stay shared with the source. Setting a
    /// field on the copy leaves the source alone, but adding to one of its lists would change both.
    /// </summary>
    public Item ShallowCopy() => (Item)MemberwiseClone();

    /// <summary>
    /// By id, and for equal ids the rarer first, so copies of one item in different rarities still
    /// have a fixed order.
    /// </summary>
    public int CompareTo(IListItemDisplayable? other) => IListItemDisplayable.Compare(this, other);
}
