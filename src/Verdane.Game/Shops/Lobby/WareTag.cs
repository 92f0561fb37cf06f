namespace Verdane.Game.Shops;

/// <summary>The end of a shop's row: the price of what is for sale, or a mark on what the player has.</summary>
public sealed class WareTag : Component
{
    [Wired] internal ItemDisplayPanel itemPanel;
    [Wired] internal PricesContainer pricesContainer;
    [Wired] internal ButtonWithCost price;

    /// <summary>Only for outfits, since owned weapons have a list of their own.</summary>
    [Wired] internal SceneObject ownedMark;

    [Wired] internal SceneObject equippedMark;

    protected override void OnCreate() => itemPanel.OnItemShown += Refresh;

    protected override void OnEnable() => Refresh();

    private void Refresh()
    {
        switch (itemPanel.ItemData)
        {
            case Outfit outfit:
                var package = pricesContainer.GetCurrencyTypeWithPrice(outfit.tier);
                price.SetCost(package.price, package.currencyType);
                Show(UserSaveManager.CurrentPlayerSaveSlot.StatusOf(outfit));
                break;
            case Item forSale:
                price.SetCost(forSale.Price.value, forSale.Price.currencyType);
                Show(ItemStatus.NotOwned);
                break;
            case IPointerableItem owned:
                Show(PlayerSaveController.IsItemInEquipmentSlot(owned.Pointer) ? ItemStatus.Equipped : ItemStatus.NotEquipped);
                break;
        }
    }

    private void Show(ItemStatus status)
    {
        price.Object.SetActive(status == ItemStatus.NotOwned);
        ownedMark.SetActive(status == ItemStatus.NotEquipped && itemPanel.ItemData is Outfit);
        equippedMark.SetActive(status == ItemStatus.Equipped);
    }
}
