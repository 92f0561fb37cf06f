/*
 * Holds price tables and turns an unlock cost into a price by rarity. The gem price is built on
 * the gold price, which takes its multiplier from the table that the MultiplierType selects. The
 * sell loss multipliers are only handed out, for callers to apply.
 */
namespace Verdane.Game.Application;

/// <summary>Prices, and how rarity and selling change them.</summary>
public sealed class PricesContainer : DataAsset
{
    internal List<RarityToValues> materialDataRarityValueMultipliers = [];
    internal List<RarityToValues> weaponRarityValueMultipliers = [];
    internal List<int> goldTiers = [];
    internal List<CurrencyTypeWithPrice> curencyTypeWithPrices = [];

    public float SellLossMultiplier { get; init; }

    public float WeaponSellLossMultiplier { get; init; }

    public float WeaponSellMaterialsLossMultiplier { get; init; }

    public int RespawnHerePrice { get; init; }

    /// <summary>-1 past the last tier.</summary>
    public int GoldTier(int index) => index < goldTiers.Count ? goldTiers[index] : -1;

    /// <summary>
    /// Throws for a tier outside the list, unlike GoldTier, which gives -1 past the end.
    /// </summary>
    public CurrencyTypeWithPrice GetCurrencyTypeWithPrice(int tier) => curencyTypeWithPrices[tier];

    /// <summary>
    /// An undefined kind gives -1. A rarity without a row gives 1, which leaves the cost as it is.
    /// </summary>
    public float GetMultiplierToRarity(RarityType rarity, MultiplierType kind)
    {
        if (!Enum.IsDefined(kind))
            return -1;
        var multipliers = kind == MultiplierType.Weapon ? weaponRarityValueMultipliers : materialDataRarityValueMultipliers;
        return multipliers.Find(row => row.Type == rarity)?.Multiplier ?? 1;
    }

    /// <summary>
    /// The cast drops the fraction: a cost of 25 at 1.5 is 37.5 and becomes 37.
    /// </summary>
    public int GetPriceInGold(RarityType rarity, int unlockCost, MultiplierType kind) =>
        (int)(GetMultiplierToRarity(rarity, kind) * unlockCost);

    /// <summary>
    /// Starts from the gold price with its fraction already dropped, then rounds: 37 gold at 0.1
    /// gems each is 3.7 and becomes 4.
    /// </summary>
    public int GetPriceInGems(RarityType rarity, int unlockCost, MultiplierType kind) =>
        Scalar.Round(GetPriceInGold(rarity, unlockCost, kind) * ProjectPredefinedValuesController.Instance.Data.premiumCurrencyPerBasic);

    public float GetSellLossMultiplier(ItemType type) => type == ItemType.Weapon ? WeaponSellLossMultiplier : SellLossMultiplier;
}
