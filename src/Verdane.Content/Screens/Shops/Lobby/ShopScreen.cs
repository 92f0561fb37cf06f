/*
 * Builds the lobby shop's page and returns its ShopController. Two list controllers, one for
 * weapons and one for outfits, share a single ItemsPanelController for what is owned and a single
 * SelectedItemUI for price and action buttons, while a WeaponShopController holds what is for
 * sale. The controllers are created before the layout, because its click handlers and out
 * arguments bind straight to them. Links that need finished components are made after it. The side
 * tabs and weapon tabs ask ShopController.OpenShopView for a view and a category, and the
 * OnShopChanged handler shows the parts that belong to the chosen side.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The main menu's shop: weapons on one side, outfits on the other.</summary>
internal static class ShopScreen
{
    private const int RareWeaponsOffered = 2;

    /// <summary>
    /// The SpriteChanger sits on the button itself and points at the icon inside it, so the picture
    /// of a button made from this template can be changed without searching its children.
    /// </summary>
    private static readonly Template CategoryButton = new("CategoryButton", root =>
    {
        root.Shows(Ui.IconButton(new SelectableButton(), null, ButtonStyle.Quiet).Width(52).IconAs(out var icon).As(out var button));
        button.With(new SpriteChanger { image = icon });
    });

    /// <summary>
    /// UpgradeWindows.Add reads weaponItemList and its weaponView from the result, so this has to
    /// run before it.
    /// </summary>
    public static ShopController Build(MainMenuManagerBase menu, NotificationNode badge)
    {
        var shop = new ShopController { defaultIcon = Icons.Shirt, buttonsController = new() { buttonPrefab = CategoryButton } };
        // Both lists and the visible "Owned" panel use this one object, so the same scroll list
        // shows weapons or outfits, depending on the side that is open.
        var owned = shop.itemsPanelController = new ItemsPanelController();
        // Comes before the two lists because each takes the result. The shop's own lists are still
        // unset here, which is enough as Actions only stores the shop.
        var actions = Actions(shop);
        var weapons = Weapons(owned, actions, WeaponCard.Build(menu));
        var outfits = Wardrobe(owned, actions);
        // This controller has a panel of its own, which Wares fills further down, and also knows
        // the panel of owned items. The two must stay separate objects, or the second call of
        // Wares would overwrite the scroll list of the first.
        var forSale = new WeaponShopController
        {
            listOfWeapons = GameItems.Weapons,
            inventoryList = weapons,
            shopController = shop,
            itemsPanelController = owned,
            rareWeaponsLimitInShop = RareWeaponsOffered,
        };
        (shop.weaponItemList, shop.outfitItemList, shop.weaponShopController) = (weapons, outfits, forSale);

        var noOutfit = Ui.EmptyNote(Icons.Shirt, "Shop_NothingTriedOn").Hidden();
        outfits.emptyNote = noOutfit.Object;
        // The second argument of OpenShopView is a category cast to int, and the view decides
        // which enum it came from: WeaponTypes for weapons, OutfitType for outfits. The side tabs
        // start at Pistol and at top.
        var page = Ui.Column(
            Ui.Row(
                Ui.Tabs(
                    Ui.Tab(new SelectableButton(), "Overview_Weapons", Icons.Pistol).Into(out weapons.buttonSelectionController)
                        .OnClick(() => shop.OpenShopView(MenuViewDescriptor.ShopWeaponsView, (int)WeaponTypes.Pistol)),
                    Ui.Tab(new SelectableButton(), "Outfits", Icons.Shirt).Into(out outfits.buttonSelectionController)
                        .OnClick(() => shop.OpenShopView(MenuViewDescriptor.ShopOutfitsView, (int)OutfitType.top))),
                Ui.Spacer(),
                WeaponTabs(shop, badge).As(out var weaponTabs),
                Ui.Tabs().Named("OutfitTabs").With(shop.buttonsController),
                Ui.Button("Shop_Done", Icons.Check).OnClick(shop.OnCloceButton)),
            Ui.Row(
                Ui.Column(
                    Ui.Row(Ui.Icon(size: 24).Colored(Theme.Accent).As(out shop.icon), Ui.Heading().Grow().As(out shop.header))
                        .As(out var title),
                    Ui.Section("Shop_Yours").As(out var ownedTitle),
                    Wares(owned, "Shop_NoneOwned").Named("Owned").As(out var possessions),
                    Ui.Column(Ui.Section("Shop_ForSale"), Wares(forSale, default).Named("ForSale")).Grow(1.3f).As(out var sale))
                        .Grow().MinWidth(340).Aligned(Align.Fill),
                Ui.Stage(Ui.WeaponPicture()).Grow(1.5f).With(new RotateWeaponController()).As(out var weaponStage)
                    .Holding(Ui.EmptyNote(Icons.Lock, "Shop_NoWeaponsYet").As(out var noWeapon)),
                OutfitScreens.CharacterStage().Width(370).Hidden().As(out var characterStage),
                Ui.Side(weapons.weaponView, OutfitName(outfits), noOutfit, actions).Along(Align.End)).Gap(16).Grow()).Named("Shop");

        // The weapon card was built before the stage that holds this note, so the two can only be
        // joined once the page exists.
        weapons.weaponView.emptyNote = noWeapon.Object;
        // Relies on Wares having set emptyText while the page was built. That label got no text
        // key, and is handed over here as the place for the reason.
        forSale.emptyReason = forSale.emptyText!.Require<Label>();
        outfits.avatarPanel = characterStage.Object;
        var turntable = characterStage.Require<MenuModelsRotator>();
        outfits.OnActivityChanged += turntable.OnOutfitsActivityChanged;
        // The category arrives as a number and is cast back to OutfitType. Wardrobe takes its
        // camera settings from the same CameraFor, so a type has one setting in both places.
        outfits.OnCategoryChanged += category => turntable.ChangeRotation(OutfitLook.CameraFor((OutfitType)category));
        shop.categoryButtonsPanel = shop.buttonsController.Object;
        // Four parts belong to the weapons' side alone and follow isWeapons, while the title does
        // the opposite. A new part that only one side needs has to be switched here too.
        shop.OnShopChanged += side =>
        {
            var isWeapons = side == MenuViewDescriptor.ShopWeaponsView;
            foreach (var part in new Component[] { weaponTabs, ownedTitle, sale, weaponStage })
                part.Object.SetActive(isWeapons);

            // The weapons' tabs name the category, and what is for sale needs the room more than the few that one owns.
            title.Object.SetActive(!isWeapons);
            // Stays after the loop, since hiding the sale column can fire the note's onDisable
            // below, which sets a weapons' share. With outfits the final value must be 1. With
            // weapons, the sale column's weight is 1.3, so the owned list weighs 0.5 against 1.3
            // while there are offers, and 4 against 1.3 while the empty note shows.
            possessions.Grow(isWeapons ? ShareOfOwned() : 1);
        };
        // The offers can run out or return without a change of side, so the empty note itself
        // reports when it appears or goes, and the share is worked out anew from its state.
        var news = forSale.emptyText!.Add(new ActivationEvents());
        news.onEnable += () => possessions.Grow(ShareOfOwned());
        news.onDisable += () => possessions.Grow(ShareOfOwned());

        // The controllers and their helpers all go on the page's object. The shop comes last
        // because Add returns what it added, which is the result of this method.
        return page.With(weapons).With(outfits).With(weapons.buySoundSource).With(weapons.tutorialFromRemoteSetter)
            .With(new CustomizationModelRotation { outfitsListController = outfits }).Object.Add(shop);

        // With nothing on offer, that side needs but a line.
        float ShareOfOwned() => forSale.emptyText!.IsActive ? 4 : 0.5f;
    }

    /// <summary>
    /// Fills in the list's scrollList and emptyText and attaches the list to the layers, so each
    /// controller should pass through here once. The note lies over the list and starts hidden.
    /// </summary>
    private static LayerLayout Wares(ItemsPanelController list, Caption emptyKey)
    {
        var layers =
            Ui.Layers(Ui.List(DisplayCells.Ware).As(out list.scrollList), Ui.Small(emptyKey).Centered().Hidden().As(out var empty));
        list.emptyText = empty.Object;
        return layers.With(list);
    }

    /// <summary>
    /// The sound source and the tutorial setter are only created here. Build attaches them to the
    /// page, and another component added here would need the same.
    /// </summary>
    private static InventoryListController Weapons(ItemsPanelController list, SelectedItemUI actions, ShopWeaponView card) => new()
    {
        itemsPanelController = list,
        weaponList = GameItems.Weapons,
        weaponView = card,
        selectedItemUI = actions,
        categoryIcons = [.. WeaponStall.Kinds.Select(kind => (kind, OutfitLook.IconOf(kind)))],
        buySoundSource = new SoundSource { Clip = UiSounds.Buy },
        tutorialFromRemoteSetter = new TutorialFromRemoteSetter(),
    };

    /// <summary>
    /// The categories come from the enum, so a new OutfitType appears here by itself, but
    /// OutfitLook must then have an icon and a camera for it.
    /// </summary>
    private static OutfitsListController Wardrobe(ItemsPanelController list, SelectedItemUI actions) => new()
    {
        itemsPanelController = list,
        outfitsListForModelsController = Outfits.Catalogues,
        pricesContainer = GameBalance.Prices,
        outfitUI = actions,
        iconCategories =
        [
            .. Enum.GetValues<OutfitType>().Select(type =>
                new OutfitsListController.CategoryIcon(type, OutfitLook.IconOf(type), OutfitLook.CameraFor(type))),
        ],
    };

    private static StackLayout WeaponTabs(ShopController shop, NotificationNode badge)
    {
        // Keyed by kind so that the marking and the badges below reach the same tabs. ToDictionary
        // throws on a repeated key, so WeaponStall.Kinds must hold no kind twice.
        var tabs = WeaponStall.Kinds.ToDictionary(kind => kind, kind =>
            Ui.Tab($"{kind}").OnClick(() => shop.OpenShopView(MenuViewDescriptor.ShopWeaponsView, (int)kind)));
        shop.OnCategorySelected += category =>
        {
            // Sets every tab, not just the new one, which clears the earlier mark. A category that
            // matches no kind leaves all of them unmarked.
            foreach (var (kind, tab) in tabs)
                tab.IsMarked = (int)kind == category;
        };

        // Beside the badge, which is there before the shop is first opened.
        badge.Object.Add(new WeaponNotificationsController
        {
            listOfWeapons = GameItems.Weapons,
            notificationsByCategory =
                [.. tabs.Select(tab => new WeaponNotificationsController.CategoryNotification(Badges.On(tab.Value, badge), tab.Key))],
        });
        return Ui.Tabs([.. tabs.Values]).Named("WeaponTabs");
    }

    private static StackLayout OutfitName(OutfitsListController outfits)
    {
        var card = outfits.outfitDisplay = new ItemDisplayPanel();
        // The two small lines stand in for each other: the first is disabled for the gamepad, the
        // second for the keyboard. The column starts hidden.
        var column = Ui.Column(
            Ui.Heading().Into(out card.itemNameText),
            Ui.Showcase(out var picture, 200),
            Ui.Small("Shop_TryingOn").With(new DisableForSpecificController { controller = ControllerType.Gamepad }),
            Ui.Small("Shop_TryingOnIsFree").With(new DisableForSpecificController { controller = ControllerType.Keyboard }))
            .Grow().With(card).Hidden();
        card.itemIcon = picture;
        return column;
    }

    /// <summary>
    /// Lays out every possible action side by side and hands each one's object to SelectedItemUI,
    /// so that it can switch them separately. A new button needs both a place in the panel and a
    /// field assigned below.
    /// </summary>
    private static SelectedItemUI Actions(ShopController shop)
    {
        var ui = new SelectedItemUI { shopController = shop };
        var panel = Ui.Column(
            Ui.Stat("Shop_Price", Ui.Row(
                Ui.Icon(Icons.Coin, 22).Colored(Theme.Gold).As(out var coin),
                Ui.Icon(Icons.Gem, 22).Colored(Theme.Premium).As(out var gem),
                Ui.Heading().Named("Price").As(out ui.costText),
                Ui.IconButton(Icons.Plus, size: 28).Named("MoreCurrency").OnClick(ShopController.SwitchToCurrencyPanel))
                .Gap(6)).As(out var price),
            Ui.Actions(
                Ui.Primary("Shop_Buy", Icons.Cart).OnClick(ui.OnBuyButton).As(out var buy),
                Ui.PricedButton("Shop_BuyForGems", Icons.Gem, out ui.secondCostText, ButtonStyle.Normal)
                    .OnClick(ui.OnBuyForPremiumCurrencyButton).As(out var buyForGems),
                Ui.Primary("Shop_Equip").Sounding(ButtonType.EquipItem).OnClick(ui.OnEquipButton).As(out var equip),
                Ui.Button("Outfits_TakeOff").Sounding(ButtonType.ClothesEquip).OnClick(ui.OnUnequipButton).As(out var unequip),
                Ui.Chip("Shop_Equipped", Theme.Good, Icons.Check).Height(Theme.ControlHeight).Rounded(Theme.Radius).As(out var equipped),
                Locked("Shop_WhyNotForSale").Part(out ui.insufficientLevelText).As(out var tooLow),
                Locked("Shop_WhyNotEquipped").Part(out ui.insufficientLevelEquipText).As(out var tooLowToEquip))).Gap(8)
                    .Hidden();

        (ui.selectedItemPanel, ui.pricePanel, ui.currencyIconBasic, ui.currencyIconPremium) =
            (panel.Object, price.Object, coin.Object, gem.Object);
        (ui.buttonBuy, ui.secondCurrencyOption, ui.buttonEquip, ui.buttonUnequip) =
            (buy.Object, buyForGems.Object, equip.Object, unequip.Object);
        (ui.equippedText, ui.buttonLevelRequired, ui.buttonLevelEquipRequired) = (equipped.Object, tooLow.Object, tooLowToEquip.Object);
        // The component lives on the very panel it knows as selectedItemPanel, and that panel
        // starts hidden.
        return panel.Object.Add(ui);
    }

    /// <summary>
    /// The key serves twice, as the object's name and as the message shown on a click. The button
    /// has no caption of its own; callers take its text with Part, to be filled with the level.
    /// </summary>
    private static Button Locked(string reasonKey) =>
        Ui.Button(default, Icons.Lock, ButtonStyle.Danger).Named(reasonKey).OnClick(() => ShopController.DisplayMessageBox(reasonKey));
}
