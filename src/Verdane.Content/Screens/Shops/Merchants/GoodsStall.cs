/*
 * Builds the supplies merchant's window with a page to buy and a page to sell. Both come from
 * Page, which gives a view its categories, shelves and description panel; they differ in the
 * groups, the texts and the handler of the trade button. A stock setter on the window refers to
 * the buying view only.
 */
namespace Verdane.Content.Screens;

/// <summary>The window of the merchant who deals in supplies.</summary>
internal static class GoodsStall
{
    /// <summary>
    /// Each entry is one category and may join several item types. The list is made anew on each
    /// read, so the two views do not share one.
    /// </summary>
    private static List<ItemShopBuyView.ItemCategoryList> Groups =>
    [
        new(ItemType.Food),
        new(ItemType.Potion, ItemType.FoodNotEdible),
        new(ItemType.Usable),
        new(ItemType.Ammo),
        new(ItemType.Material, ItemType.Schematic),
    ];

    /// <summary>Improvements are sold back in the main menu, where they come off first.</summary>
    private static List<ItemShopBuyView.ItemCategoryList> Wares => [.. Groups, new(ItemType.Improvement)];

    public static void Add(SceneDraft scene)
    {
        // Both views must exist before the window, because the trade buttons bind to their
        // methods.
        var (buy, sell) = (new ItemShopBuyView(), new ItemShopSellView());
        var window = StallWindow.Add(scene, InteractableWindowType.MerchantShop, "Shop_Goods", Icons.Shop,
            new("Shop_Buy", Icons.Cart,
                Page(buy, Wares, "Shop_SoldOut", "Shop_Price", Ui.Primary("Shop_Buy", Icons.Cart).OnClick(buy.OnBuyButton))),
            new("Shop_Sell", Icons.Coin,
                Page(sell, Groups, "Shop_NothingToSell", "Shop_Offer", Ui.Primary("Shop_Sell", Icons.Coin).OnClick(sell.OnSellButton))));

        window.Object.Add(new MerchantShopStockSetter
        {
            balancePredefinedData = GameBalance.Data,
            itemsShopView = buy,
            merchantShopLocation = MerchantShopLocation.Camp,
        });
    }

    /// <summary>
    /// Takes the trade button ready-made, since only the caller knows the handler, and gives it the
    /// same sound for buying and selling.
    /// </summary>
    private static Component Page(
        ItemsContainerView<ItemType, MerchantMaterialDescription> view, List<ItemShopBuyView.ItemCategoryList> groups,
        string emptyKey, string priceKey, Button trade)
    {
        var description = new MerchantMaterialDescription { tradeButton = trade.Sounding(ButtonSoundController.ButtonType.Buy) };
        (view.categoryTypes, view.itemDescription) = (groups, description);
        // There is one tab more than there are groups: seven for the six groups of Wares, six for
        // the five of Groups.
        return Ui.Row(
            Ui.Shelves(Ui.CategoryTabs(groups.Count + 1)
                .As(out view.categoriesController), Icons.Crate, emptyKey, out view.itemList, out view.emptyText),
            Ui.Side(Ui.Column(
                Ui.ItemDetails().Grow().As(out description.materialDescription),
                Ui.Small("Shop_FitImprovement").Hidden().Do(text => description.improvementNote = text.Object),
                Ui.Divider(),
                Ui.Stat("Shop_Owned", Ui.Strong().As(out description.ownedText)),
                Ui.PriceLine(priceKey, out description.costText),
                Ui.Refusal().As(out description.refusalText),
                trade).Grow().With(description))).Gap(16).Object.Add(view);
    }
}
