namespace Verdane.Game.Items;

/// <summary>The weapon part of an item definition: damage, ammunition and one upgrade pattern for each rarity.</summary>
public sealed class WeaponData : IItemStatDisplayable
{
    internal int baseDamage = 10;
    internal float damageToDpsMultiplier;
    internal float reloadTime;
    internal bool hasAmmo;
    internal int bulletsPerMag = 1;
    internal int ammoCost;

    /// <summary>The weapon's price is divided by this to price one magazine.</summary>
    internal int baseMagazinesAmount;

    internal int ammoMagazinesPerPurchase = 1;
    internal int magazinesOnUnlock = 1;
    internal List<UpgradePattern> upgradePatterns = [];

    /// <summary>Set when the ammunition is an item of the backpack, as arrows are.</summary>
    internal Item? customAmmo;

    public int BaseDamage => baseDamage;

    public int BaseDps => (int)(damageToDpsMultiplier * baseDamage);

    public float DamageToDpsMultiplier => damageToDpsMultiplier;

    public float ReloadTime => reloadTime;

    public bool HasAmmo => hasAmmo;

    public int BulletsPerMag => bulletsPerMag;

    public int AmmoCost => ammoCost;

    public int BaseMagazinesAmount => baseMagazinesAmount;

    public int AmmoMagazinesPerPurchase => ammoMagazinesPerPurchase;

    public int MagazinOnUnlock => magazinesOnUnlock;

    public Item? CustomAmmo => customAmmo;

    /// <summary>The first pattern stands in for a rarity that has none.</summary>
    public UpgradePattern GetUpgradePatern(RarityType rarity) =>
        upgradePatterns.Find(pattern => pattern.Rarity == rarity) ?? upgradePatterns[0];

    public float CalculateDamage(int rank, int level, RarityType rarity) =>
        BaseDps * GetUpgradePatern(rarity).CalculateTotalUpgradeBonus(rank, level).damageUpgrade;

    public List<(string Title, float Value)> GetStatTitlesAndValues(int rank, int level, RarityType rarity) =>
        [("DPS", Scalar.Round(CalculateDamage(rank, level, rarity)))];

    public WeaponUpgradeData GetUpgradeData(ItemSaveData itemSave) =>
        GetUpgradePatern(itemSave.Rarity).CalculateTotalUpgradeBonus(itemSave);

    public (WeaponUpgradeRequiredItems RankUp, WeaponUpgradeRequiredItems LevelUp) GetItemsToUpgrade(ItemSaveData itemSave)
    {
        var pattern = GetUpgradePatern(itemSave.Rarity);
        return (pattern.GetRequiredItemsForUpgrade(itemSave), pattern.GetRequiredItemsForLevelUp(itemSave));
    }

    /// <summary>The price of one purchase of ammunition.</summary>
    public int GetAmmoPrice(int weaponPrice, float weaponCategoryAmmoMultiplier)
    {
        var perMagazine = baseMagazinesAmount == 0 ? 0 : weaponPrice / baseMagazinesAmount;
        var everywhere = ProjectPredefinedValuesController.Instance.Data.globalAdditionalAmmoPriceMultiplier;
        var price = everywhere * (perMagazine * weaponCategoryAmmoMultiplier) * ammoMagazinesPerPurchase;
        return price >= 0.5f ? Scalar.Ceiling(price) : Scalar.Floor(price);
    }

    public (Item Material, int Amount) GetMaterialsSpentOnUpgrade(ItemSaveData itemSave)
    {
        var required = GetItemsToUpgrade(itemSave).LevelUp;
        var pattern = GetUpgradePatern(itemSave.Rarity);
        var total = 0;
        for (var rank = 0; rank <= itemSave.Rank; rank++)
            total += (rank < itemSave.Rank ? pattern.MaxLevelByRank(rank) : itemSave.Lvl) * FirstRequired(rank).amount;
        return (FirstRequired(0).obj, total);

        AmountToAsset<Item> FirstRequired(int rank) => required.GetRequiredItemsToUpgrade(rank)![0];
    }

    public (Item Material, int Amount) GetMaterialsOnSell(ItemSaveData itemSave)
    {
        var (material, spent) = GetMaterialsSpentOnUpgrade(itemSave);
        return (material, (int)(GlobalSettings.pricesContainer.WeaponSellMaterialsLossMultiplier * spent));
    }
}
