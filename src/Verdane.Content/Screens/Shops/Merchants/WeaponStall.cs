/*
 * Builds the gunsmith's window with pages to buy, sell and upgrade weapons. Buy, Sell and Upgrade
 * each create a view and a details column, then pass both to the common Page, which adds the
 * weapon list, rarities, category tabs and shelves. All three views share one ItemInShopLocker.
 * Kinds and StatRows are also used by the main menu's shop, so a change to either shows up there
 * too.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The window of the gunsmith, who sells, buys and upgrades weapons.</summary>
internal static class WeaponStall
{
    /// <summary>
    /// The weapon card in the main menu's shop uses the same number, which keeps its stat list as
    /// long as the ones here.
    /// </summary>
    public const int StatRows = 1;

    private const int LevelsShownAhead = 5;

    /// <summary>
    /// The order is that of the category tabs below, and ShopScreen makes its weapon tabs and icons
    /// from the same array. It must hold no kind twice, since ShopScreen uses the kinds as
    /// dictionary keys. Readonly protects only the reference, so treat the contents as fixed.
    /// </summary>
    public static readonly WeaponTypes[] Kinds =
        [WeaponTypes.Melee, WeaponTypes.Pistol, WeaponTypes.Shotgun, WeaponTypes.Rifle, WeaponTypes.SniperRifle, WeaponTypes.Bow];

    public static void Add(SceneDraft scene)
    {
        // One locker for the whole window, handed to every page, so that the pages work with the
        // same state.
        var locker = scene.Add(new ItemInShopLocker());
        StallWindow.Add(scene, InteractableWindowType.WeaponShop, "Shop_Gunsmith", Icons.Pistol,
            new("Shop_Buy", Icons.Cart, Buy(locker)),
            new("Shop_Sell", Icons.Coin, Sell(locker)),
            new("Shop_Upgrade", Icons.Upgrade, Upgrade(locker)));
    }

    private static WeaponShopView Buy(ItemInShopLocker locker)
    {
        var details = new WeaponShopDescription
        {
            itemsCollection = GameItems.Catalogue,
            itemInShopLocker = locker,
            defaultRequiredFontMaterialId = GameFonts.Good,
            lockedRequiredFontMaterialId = GameFonts.Danger,
        };
        var view = new WeaponShopBuyView { itemsDescription = details, levelAbovePlayerLevelToDisplay = LevelsShownAhead };
        // The level and skill rows give out their fonts as well as their texts, so that the
        // description can switch between the two font materials set above. Containers are
        // registered whole, which lets a caption vanish together with its value.
        var column = Ui.Column(
            Ui.WeaponTitle(out details.itemName, out details.rarityInfo, out details.rarityTextFontController),
            Ui.Showcase(out details.itemRender, 120),
            Ui.Text().Muted().As(out details.descriptionText),
            Ui.Column(Ui.StatList(StatRows).As(out details.damageValue), Ui.WeaponFacts().As(out details.facts)).Gap(Theme.Tight),
            Ui.Spacer(),
            Ui.Text("Shop_HowToEquip").As(out details.equipHint),
            Ui.Divider(),
            Ui.Stat("Shop_NeedsLevel", Ui.Strong().WithFont(out var levelFont).As(out details.requiredLevelTextValue)).As(out var level),
            Ui.Stat("Shop_NeedsSkill", Ui.Strong().WithFont(out var skillFont).As(out details.requiredSkillTextValue)).As(out var skill),
            Ui.Stat("Shop_Rounds", Ui.Row(
                Ui.Strong().As(out details.ammoTextValue),
                Ui.Strong().Muted().As(out details.ammoLimitText)).Gap(4)).As(out var ammo),
            Ui.PriceLine("Shop_Price", out details.costText).As(out var price),
            Ui.Refusal().As(out details.refusalText),
            Ui.Primary("Shop_Buy", Icons.Cart).Sounding(ButtonType.Buy).OnClick(view.OnWeaponBuy).As(out details.buyButton),
            Ui.Button(icon: Icons.Ammo, style: ButtonStyle.Primary).Named("Shop_BuyAmmo").Part(out details.ammoButtonText)
                .Sounding(ButtonType.Buy).OnClick(view.OnAmmoBuy).As(out details.ammoButton));

        (details.requiredLevelFonts, details.requiredSkillFonts) = ([levelFont], [skillFont]);
        (details.requiredLevelContainer, details.requiredSkillContainer) = (level.Object, skill.Object);
        (details.ammoContainer, details.priceContainer) = (ammo.Object, price.Object);
        // Only this page passes false, which leaves out epic and legendary weapons and marks its
        // categories as not limited to what is owned.
        return Page(view, locker, column.With(details), onlyOwned: false, "Shop_NoWeaponsYet");
    }

    private static WeaponShopView Sell(ItemInShopLocker locker)
    {
        var details = new WeaponShopSellDesription { materialsCostView = new MaterialsCostView() };
        // The default item in common rarity is listed as restricted on this page alone.
        var view = new WeaponShopSellView
        {
            itemsDescription = details,
            restrictedItems = [new(GameItems.Catalogue.DefaultItem, RarityType.Common)],
            categoryLocalizationString = "CategoryName_Weapon",
        };
        // The same object is stored in the details and filled by the layout, which gives it the
        // level text and the stars.
        var rank = details.rankWithLevel = new RankIconWithLevelController { levelLocalizationKey = "Shop_Level" };
        var column = Ui.Column(
            Ui.WeaponTitle(out details.itemName, out details.rarityInfo, out details.rarityTextFontController),
            Ui.Showcase(out details.itemRender, 150),
            Ui.Row(Ui.Strong().Grow().As(out rank.levelText), Ui.RankStars(rank)),
            Ui.StatList(StatRows).As(out details.damageValue),
            Ui.Spacer(),
            Ui.Divider(),
            Ui.Stat("Shop_MaterialsBack", Ui.Row(
                Ui.Icon(size: 28).As(out details.materialsCostView.icon),
                Ui.Strong().As(out details.materialsCostView.amountText)).Gap(6)).With(details.materialsCostView),
            Ui.PriceLine("Shop_Offer", out details.costText),
            Ui.Primary("Shop_Sell", Icons.Coin).OnClick(view.OnWeaponSell).As(out var sell));

        // The view's handler is bound already, so the details need only the button's object.
        details.sellButton = sell.Object;
        return Page(view, locker, column.With(details), onlyOwned: true, "Shop_NothingToSell");
    }

    /// <summary>
    /// Shows the weapon with its ammunition over the picture, and leaves the upgrade itself to the
    /// controller from Workbench.Build.
    /// </summary>
    private static WeaponShopView Upgrade(ItemInShopLocker locker)
    {
        var card = new WeaponDataDisplayer();
        var view = new WeaponShopUpgradeView { weaponDescription = card };
        var column = Ui.Column(
            Ui.WeaponTitle(out card.itemName, out card.rarityInfo, out card.rarityTextFontController),
            Ui.Showcase(out card.itemRender, 190)
                .Holding(Ui.Amount(Icons.Ammo, Theme.Muted).Part(out card.ammoCount).Docked(Dock.BottomRight, 8).As(out var ammo)),
            Ui.Spacer(),
            Workbench.Build().As(out view.weaponUpgradeViewController));

        card.ammoContainer = ammo.Object;
        // The workbench sits in the side column, which is given 450 here instead of the usual
        // ShopWidgets.SideWidth.
        return Page(view, locker, column.With(card), onlyOwned: true, "Shop_NoneOwned", sideWidth: 450);
    }

    /// <summary>
    /// Completes a view that already has its own description. Here onlyOwned decides both the
    /// rarities shown and the flag on each category.
    /// </summary>
    private static WeaponShopView Page(
        WeaponShopView view, ItemInShopLocker locker, StackLayout details, bool onlyOwned, string emptyKey,
        float sideWidth = ShopWidgets.SideWidth)
    {
        view.listOfItems = GameItems.Weapons;
        view.itemInShopLocker = locker;
        view.descriptionObject = details.Gap(Theme.IsTall ? 8 : 5).Grow().Object;

        // The rarest weapons are only ever found, but the gunsmith buys them all.
        view.rarityToDisplay = onlyOwned
            ? [RarityType.Common, RarityType.Rare, RarityType.Epic, RarityType.Legendary]
            : [RarityType.Common, RarityType.Rare];
        // Sniper rifles get no tab of their own but appear under Rifle. The six kinds thus give
        // six tabs: one for all, then Melee, Pistol, Shotgun, Rifle and Bow. Leaving out that
        // widening of Rifle would make sniper rifles reachable only through the first tab.
        view.categories =
        [
            Tab("Category_All", onlyOwned, [.. Kinds]),
            .. Kinds.Where(kind => kind != WeaponTypes.SniperRifle).Select(kind =>
                Tab($"{kind}", onlyOwned, kind == WeaponTypes.Rifle ? [kind, WeaponTypes.SniperRifle] : [kind])),
        ];

        // The number of tabs is read from view.categories, so the categories must be set before
        // this.
        var page = Ui.Row(
            Ui.Shelves(Ui.CategoryTabs(view.categories.Length).As(out view.categoriesController), Icons.Pistol, emptyKey,
                out view.itemListContainter, out view.emptyText),
            Ui.Side(details).Width(sideWidth)).Gap(16);
        // Shelves assigns the container while the page is built, so its object can be read only
        // now.
        view.itemsListObject = view.itemListContainter.Object;
        return page.Object.Add(view);
    }

    /// <summary>
    /// The key becomes the category's name, so for single kinds it is the name of the enum member,
    /// such as "Pistol".
    /// </summary>
    private static WeaponCategory Tab(string key, bool onlyOwned, List<WeaponTypes> types) =>
        new() { categoryName = key, onlyOwned = onlyOwned, categoryTypes = types };
}
