namespace Verdane.Game.Shops;

/// <summary>The merchant buys weapons for gold and a share of the materials that went into them.</summary>
public sealed class WeaponShopSellView : WeaponShopView
{
    [Wired] internal WeaponShopSellDesription itemsDescription;
    internal List<RestrictedItem> restrictedItems = [];
    internal string categoryLocalizationString = "";

    /// <summary>Asks first: a weapon is hard to replace, and the next one comes to lie under the pointer.</summary>
    public void OnWeaponSell()
    {
        if (Selected?.Item is not { } weapon || GetItemSave() is not { } owned)
            return;

        var category = LocalizationController.Text(categoryLocalizationString);
        var offer = new SellWindowData(weapon.NameForSale(owned.Rarity), (int)weapon.SellPrice.value, category);
        PopupWindowsManager.Instance.ShowPopup(offer, result =>
        {
            if (result == PopupResult.Accept)
                Sell(weapon, owned);
        });
    }

    protected override IEnumerable<WeaponOffer> GetOffers(Item weapon, bool onlyOwned) =>
        OffersByRarity(weapon, onlyOwned).Where(offer => weapon.IsSellable && !restrictedItems.Contains(new(weapon, offer.Rarity)));

    protected override void UpdateViewDescription(WeaponOffer offer) => itemsDescription.UpdateDescription(offer);

    private ItemSaveData? GetItemSave() => Selected?.Owned;

    private void Sell(Item weapon, ItemSaveData owned)
    {
        var (material, count) = weapon.WeaponData.GetMaterialsOnSell(owned);
        if (!BackpackController.Instance.RemoveItem(owned, 1))
            return;

        Save.GiveCurrency(weapon.SellPrice.value, CurrencyType.Basic, false);
        if (count > 0)
            BackpackController.Instance.AddItem(material.itemId, count, RewardModifiers.IgnoreLimit);

        RefreshView();
    }

    /// <summary>A weapon that the merchant never buys.</summary>
    public sealed record RestrictedItem(Item Item, RarityType Rarity);
}
