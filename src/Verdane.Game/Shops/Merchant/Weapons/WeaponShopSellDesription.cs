/*
 * Fills the sell panel for one offer with its name, picture, stats, rank and the gold and
 * materials that it brings. The sell view calls UpdateDescription for each selected row. An offer
 * without an owned weapon is shown at rank and level 0, with no sell button.
 */
namespace Verdane.Game.Shops;

/// <summary>Describes a weapon and what the merchant gives for it.</summary>
public sealed class WeaponShopSellDesription : Component
{
    [Wired] internal Label itemName;
    [Wired] internal Label costText;
    [Wired] internal MaterialsCostView materialsCostView;
    [Wired] internal Image itemRender;
    [Wired] internal Label rarityInfo;
    [Wired] internal FontController rarityTextFontController;
    [Wired] internal SceneObject sellButton;
    [Wired] internal StatsView damageValue;
    [Wired] internal RankIconWithLevelController rankWithLevel;

    public void UpdateDescription(WeaponOffer offer)
    {
        var (item, rarity, owned) = offer;
        var (rank, level) = (owned?.Rank ?? 0, owned?.Lvl ?? 0);
        itemName.Text = item.GetName();
        itemRender.Sprite = item.GetImage(owned);
        SetRarityLevel(rarity);
        damageValue.DisplayStats(item.WeaponData, rank, level, rarity);
        rankWithLevel.SetRankAndLevel(rank, item.PatternFor(rarity).MaxRank, level);
        costText.Text = $"{item.SellPrice.value}";
        sellButton.SetActive(owned is not null);
        // Hidden first, as the panel is reused: otherwise a weapon that returns no material would
        // still show the amount of the row before it. Show turns it on again when the count is
        // above zero.
        materialsCostView.Object.SetActive(false);
        if (owned is not null && item.WeaponData.GetMaterialsOnSell(owned) is (var material, > 0 and var count))
            materialsCostView.Show(material.GetIcon(), count);
    }

    private void SetRarityLevel(RarityType rarity) => rarityInfo.ShowRarity(rarity, rarityTextFontController);
}
