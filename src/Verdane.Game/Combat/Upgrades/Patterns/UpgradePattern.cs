namespace Verdane.Game.Combat;

/// <summary>Every number of a weapon's progression at one rarity.</summary>
public abstract class UpgradePattern : DataAsset
{
    internal RarityType rarity;

    public RarityType Rarity => rarity;

    public abstract int MaxRank { get; }

    public abstract float AmmoPriceMultiplier { get; }

    public abstract int MaxLevelByRank(int rank);

    public abstract int ExpForLevelByRank(int rank, int weaponRequiredLevel);

    public abstract List<Item>? GetRequiredItems(ItemSaveData itemSave);

    public abstract List<Item> GetPossibleToUtilizedItems(ItemSaveData itemSave);

    public abstract WeaponUpgradeRequiredItems GetRequiredItemsForUpgrade(ItemSaveData itemSave);

    public abstract WeaponUpgradeRequiredItems GetRequiredItemsForLevelUp(ItemSaveData itemSave);

    public WeaponUpgradeData CalculateTotalUpgradeBonus(ItemSaveData itemSave) => CalculateTotalUpgradeBonus(itemSave.Rank, itemSave.Lvl);

    public abstract WeaponUpgradeData CalculateTotalUpgradeBonus(int rank, int currentLvl);

    public int UpgradeCost(ItemSaveData itemSave, Item itemData) => UpgradeCost(itemData, itemSave.Rank, itemSave.Lvl);

    /// <summary>The gold for the next step: a level, or the next rank at a rank's last level.</summary>
    public abstract int UpgradeCost(Item itemData, int rank, int level);

    public abstract float GetItemPrice(Item itemData);
}
